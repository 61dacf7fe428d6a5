#include "base/json.h"

#include <algorithm>
#include <boost/json.hpp>
#include <charconv>
#include <cmath>

#include "base/text.h"

namespace ZQ {
namespace json = boost::json;
namespace {

template <class T>
bool ReadWhole(const json::value& value, void* object) {
    if (value.is_double()) {  // 3.0 is a whole number too
        const double number = value.get_double();
        if (number != std::trunc(number) || std::abs(number) >= 9007199254740992.0) return false;
        return ReadWhole<T>(json::value(static_cast<std::int64_t>(number)), object);
    }
    if (value.is_int64() && std::in_range<T>(value.get_int64()))
        return *static_cast<T*>(object) = static_cast<T>(value.get_int64()), true;
    if (value.is_uint64() && std::in_range<T>(value.get_uint64()))
        return *static_cast<T*>(object) = static_cast<T>(value.get_uint64()), true;
    return false;
}

bool ReadEnum(const json::value& value, const Type& type, void* object) {
    if (!value.is_string()) return ReadWhole<int>(value, object);
    for (const Enumerator& member : type.enumerators)
        if (member.name == std::string_view(value.get_string()))
            return *static_cast<int*>(object) = static_cast<int>(member.value), true;
    return false;
}

bool Read(const json::value& value, const Type& type, void* object, std::string& error);

struct ReadContext {
    const json::value& value;
    const Type& type;
    std::string& error;
};

std::string_view Joint(std::string_view rest) { return rest.empty() || rest[0] == '[' ? "" : "."; }

bool ReadList(const json::value& value, const Type& type, void* object, std::string& error) {
    if (!value.is_array()) return false;
    type.reset(object, true);
    const Type& element = type.element();
    std::size_t index = 0;
    for (const json::value& item : value.get_array()) {
        void* slot = type.add(object);
        if (!item.is_null() && !Read(item, element, slot, error)) {
            error = Str("[", index, "]", Joint(error), error);
            return false;
        }
        ++index;
    }
    return true;
}

// A key that is no text stands in its member's name as JSON: {"12": …}.
bool ReadMap(const json::value& value, const Type& type, void* object, std::string& error) {
    if (!value.is_object()) return false;
    type.reset(object, true);
    for (const auto& member : value.get_object()) {
        std::pair<const Type&, std::string_view> key{type.key(), member.key()};
        const auto fill = [](void* context, void* place) {
            const auto& [keyType, name] = *static_cast<decltype(key)*>(context);
            if (keyType.kind == Type::Kind::Text) return *static_cast<std::string*>(place) = name, true;
            std::string ignored;
            return FromJson(name, keyType, place, ignored);
        };
        void* slot = type.put(object, fill, &key);
        if (!slot || (!member.value().is_null() && !Read(member.value(), type.element(), slot, error))) {
            error = Str(key.second, Joint(error), error);
            return false;
        }
    }
    return true;
}

bool ReadRecord(const json::value& value, const Type& type, void* object, std::string& error) {
    if (!value.is_object()) return false;
    const json::object& members = value.get_object();
    for (const Field& field : type.fields) {
        const json::value* member = members.if_contains(field.name);
        if (!member || member->is_null()) continue;
        if (!Read(*member, field.type(), field.in(object), error)) {
            error = Str(field.name, Joint(error), error);
            return false;
        }
    }
    return true;
}

bool Read(const json::value& value, const Type& type, void* object, std::string& error) {
    using Kind = Type::Kind;
    switch (type.kind) {
        case Kind::Bool:
            if (!value.is_bool()) return false;
            return *static_cast<bool*>(object) = value.get_bool(), true;
        case Kind::Int:
            return ReadWhole<std::int32_t>(value, object);
        case Kind::UInt:
            return ReadWhole<std::uint32_t>(value, object);
        case Kind::Long:
            return ReadWhole<std::int64_t>(value, object);
        case Kind::ULong:
            return ReadWhole<std::uint64_t>(value, object);
        case Kind::Float:
            if (!value.is_number()) return false;
            return *static_cast<float*>(object) = value.to_number<float>(), true;
        case Kind::Double:
            if (!value.is_number()) return false;
            return *static_cast<double*>(object) = value.to_number<double>(), true;
        case Kind::Text:
            if (!value.is_string()) return false;
            return *static_cast<std::string*>(object) = std::string_view(value.get_string()), true;
        case Kind::Enum:
            return ReadEnum(value, type, object);
        case Kind::List:
            return ReadList(value, type, object, error);
        case Kind::Optional:
            type.reset(object, true);
            return Read(value, type.element(), type.add(object), error);
        case Kind::Map:
            return ReadMap(value, type, object, error);
        case Kind::Record:
            return ReadRecord(value, type, object, error);
        case Kind::Converted: {
            ReadContext context{value, type.element(), error};
            return type.convert(
                object, true,
                [](void* data, void* form) {
                    auto& c = *static_cast<ReadContext*>(data);
                    return Read(c.value, c.type, form, c.error);
                },
                &context);
        }
        case Kind::Other:
            return true;
    }
    return false;
}

json::value Write(const Type& type, const void* object) {
    using Kind = Type::Kind;
    void* source = const_cast<void*>(object);
    switch (type.kind) {
        case Kind::Bool:
            return *static_cast<const bool*>(object);
        case Kind::Int:
        case Kind::Enum:
            return *static_cast<const std::int32_t*>(object);
        case Kind::UInt:
            return *static_cast<const std::uint32_t*>(object);
        case Kind::Long:
            return *static_cast<const std::int64_t*>(object);
        case Kind::ULong:
            return *static_cast<const std::uint64_t*>(object);
        case Kind::Float:
            return *static_cast<const float*>(object);
        case Kind::Double:
            return *static_cast<const double*>(object);
        case Kind::Text:
            return json::string(*static_cast<const std::string*>(object));
        case Kind::List: {
            if (!type.present(object)) return nullptr;
            json::array items;
            for (std::size_t i = 0, count = type.size(object); i < count; ++i)
                items.push_back(Write(type.element(), type.at(source, i)));
            return items;
        }
        case Kind::Optional:
            return type.present(object) ? Write(type.element(), type.at(source, 0)) : json::value(nullptr);
        case Kind::Map: {
            json::object members;
            for (const auto& [key, value] : type.entries(object)) {
                const bool isText = type.key().kind == Kind::Text;
                members[isText ? *static_cast<const std::string*>(key) : ToJson(type.key(), key)] =
                    Write(type.element(), value);
            }
            return members;
        }
        case Kind::Record: {
            json::object members;
            for (const Field& field : type.fields)
                if (field.type().kind != Kind::Other) members[field.name] = Write(field.type(), field.in(source));
            return members;
        }
        case Kind::Converted: {
            std::pair<const Type&, json::value> context{type.element(), nullptr};
            type.convert(
                source, false,
                [](void* data, void* form) {
                    auto& c = *static_cast<std::pair<const Type&, json::value>*>(data);
                    c.second = Write(c.first, form);
                    return true;
                },
                &context);
            return context.second;
        }
        case Kind::Other:
            break;
    }
    return nullptr;
}

void Print(const json::value& value, std::string& out) {
    switch (value.kind()) {
        case json::kind::double_: {
            const double number = value.get_double();
            char digits[40];
            // Floats are kept in their own precision: 0.1f prints as 0.1.
            const float single = static_cast<float>(number);
            const auto end = static_cast<double>(single) == number
                                 ? std::to_chars(digits, digits + sizeof digits, single)
                                 : std::to_chars(digits, digits + sizeof digits, number);
            if (std::isfinite(number))
                out.append(digits, end.ptr);
            else
                out += "0";
            break;
        }
        case json::kind::array: {
            out += '[';
            bool first = true;
            for (const json::value& item : value.get_array()) {
                if (!std::exchange(first, false)) out += ',';
                Print(item, out);
            }
            out += ']';
            break;
        }
        case json::kind::object: {
            out += '{';
            bool first = true;
            for (const auto& member : value.get_object()) {
                if (!std::exchange(first, false)) out += ',';
                out += json::serialize(member.key());
                out += ':';
                Print(member.value(), out);
            }
            out += '}';
            break;
        }
        default:
            out += json::serialize(value);
    }
}

bool Parse(std::string_view text, json::value& value, std::string& error) {
    json::error_code code;
    value = json::parse(text, code);
    if (code) error = code.message();
    return !code;
}

void NameError(std::string& error) { error = error.empty() ? "wrong type" : Str("wrong type in member ", error); }

}  // namespace

bool FromJson(std::string_view text, const Type& type, void* object, std::string& error) {
    json::value value;
    return Parse(text, value, error) && FromJson(value, type, object, error);
}

bool FromJson(const json::value& value, const Type& type, void* object, std::string& error) {
    error.clear();
    if (Read(value, type, object, error)) return true;
    NameError(error);
    return false;
}

std::string ToJson(const Type& type, const void* object) { return JsonText(Write(type, object)); }

void ToJson(const Type& type, const void* object, json::value& value) { value = Write(type, object); }

bool IsWritable(const Type& type) {
    if (type.kind == Type::Kind::Other) return false;
    if ((type.key && !IsWritable(type.key())) || (type.element && !IsWritable(type.element()))) return false;
    return std::ranges::all_of(type.fields, [](const Field& field) { return IsWritable(field.type()); });
}

std::string JsonText(const json::value& value) {
    std::string out;
    Print(value, out);
    return out;
}

bool FromJsonRows(std::string_view text, const Type& row, const std::function<void*()>& make,
                  const std::function<void(const std::string&)>& done, std::string& error) {
    json::value value;
    if (!Parse(text, value, error)) return false;
    if (!value.is_array()) return error = "no array", false;
    for (const json::value& item : value.get_array()) {
        std::string reason;
        FromJson(item, row, make(), reason);
        done(reason);
    }
    return true;
}

}  // namespace ZQ
