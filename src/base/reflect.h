#pragma once
// A run-time description of types, read off their BOOST_DESCRIBE_… lists: tables, messages, local files and layouts all
// go through it, so that a field is written down once and the code that reads and writes it is compiled once.

#include <array>
#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>
#include <boost/describe/enumerators.hpp>
#include <boost/describe/members.hpp>
#include <boost/mp11/algorithm.hpp>
#include <cstdint>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "base/list.h"

namespace ZQ {

struct Type;
using TypeFunction = const Type& (*)();

struct Field {
    std::string_view name;
    TypeFunction type;
    void* (*in)(void* object);
};

struct Enumerator {
    std::string_view name;
    long long value;
};

// A member function that a layout or a clip's mark can call: with no argument or with one text.
struct Operation {
    std::string_view name;
    bool takesText;
    void (*run)(void* object, const std::string& text);
};

struct Type {
    enum class Kind {
        Bool,
        Int,
        UInt,
        Long,
        ULong,
        Float,
        Double,
        Text,
        Enum,
        List,
        Optional,
        Map,
        Record,
        Converted,
        Other
    };

    Kind kind = Kind::Other;
    std::string_view name = {};          // of records: the name that the description uses, without namespace
    std::span<const Field> fields = {};  // inherited ones first, then in the order of their list
    std::span<const Operation> operations = {};
    std::span<const Enumerator> enumerators = {};
    TypeFunction element = nullptr;  // of a list, an optional, a map, a converted type, a reference

    // Lists and optionals (a list of none or one).
    std::size_t (*size)(const void* list) = nullptr;
    void* (*at)(void* list, std::size_t index) = nullptr;
    void* (*add)(void* list) = nullptr;
    void (*reset)(void* list, bool present) = nullptr;  // emptied; present says whether it then counts as "there"
    bool (*present)(const void* list) = nullptr;

    // Maps, which `reset` empties. `put` answers the value of the key that `fill` wrote, or none when that failed.
    TypeFunction key = nullptr;
    std::vector<std::pair<const void*, const void*>> (*entries)(const void* map) = nullptr;
    void* (*put)(void* map, bool (*fill)(void* context, void* key), void* context) = nullptr;

    // Converted types: visit gets a value of the element type that stands for the object. With `read` the object takes
    // over what visit left there, unless visit answers false.
    bool (*convert)(void* object, bool read, bool (*visit)(void* context, void* form), void* context) = nullptr;

    void (*copy)(void* to, const void* from) = nullptr;  // of maps, converted types, and others that can be copied

    const void* extra = nullptr;  // for kinds that the engine adds

    const Field* FindField(std::string_view fieldName) const;
    const Operation* FindOperation(std::string_view operationName) const;
};

template <class T>
const Type& TypeOf();

// A type that is written as another one brings a specialisation:
//   using Form = …; static Form To(const T&); static T From(const Form&), or std::optional<T> where a form may be wrong
template <class T>
struct JsonForm;

// Sets and arrays are written as lists.
template <class Set>
requires std::is_same_v<typename Set::key_type, typename Set::value_type>
struct JsonForm<Set> {
    using Form = std::vector<typename Set::value_type>;
    static Form To(const Set& set) { return {set.begin(), set.end()}; }
    static Set From(const Form& list) { return {list.begin(), list.end()}; }
};

template <class T, std::size_t count>
struct JsonForm<std::array<T, count>> {
    using Form = std::vector<T>;
    static Form To(const std::array<T, count>& array) { return {array.begin(), array.end()}; }
    static std::optional<std::array<T, count>> From(const Form& list) {
        if (list.size() != count) return std::nullopt;
        std::array<T, count> array;
        for (std::size_t i = 0; i < count; ++i) array[i] = list[i];
        return array;
    }
};

// A kind of field that base does not know (a reference to a scene's object, say) brings a specialisation with
//   static Type Describe();
template <class T>
struct TypeHook;

// Copies a value by its description; fields of kind Other without `copy` keep what they hold.
void CopyValue(const Type& type, void* to, const void* from);

namespace reflect {

template <class T>
concept Hooked = requires {
    TypeHook<T>::Describe();
};

template <class T>
concept Converted = requires {
    typename JsonForm<T>::Form;
};

template <class T>
struct IsList : std::false_type {};
template <class T, class A>
struct IsList<std::vector<T, A>> : std::true_type {};
template <class T>
struct IsList<List<T>> : std::true_type {};
template <class T>
struct IsOptional : std::false_type {};
template <class T>
struct IsOptional<std::optional<T>> : std::true_type {};

template <class T>
struct IsShared : std::false_type {};
template <class T>
struct IsShared<std::shared_ptr<T>> : std::true_type {};

template <class T>
Type ListType() {
    static_assert(!std::is_same_v<typename T::value_type, bool>, "a vector of bool has no addresses: use int");
    Type type{.kind = Type::Kind::List, .element = &TypeOf<typename T::value_type>};
    type.size = [](const void* list) { return static_cast<const T*>(list)->size(); };
    type.at = [](void* list, std::size_t index) -> void* { return &(*static_cast<T*>(list))[index]; };
    type.add = [](void* list) -> void* { return &static_cast<T*>(list)->emplace_back(); };
    type.reset = [](void* list, bool present) {
        static_cast<T*>(list)->clear();
        if constexpr (requires(T & t) { t.present(true); }) static_cast<T*>(list)->present(present);
        (void)present;
    };
    type.present = [](const void* list) {
        if constexpr (requires(const T& t) { t.present(); }) return static_cast<const T*>(list)->present();
        (void)list;
        return true;
    };
    return type;
}

template <class T>
Type OptionalType() {
    Type type{.kind = Type::Kind::Optional, .element = &TypeOf<typename T::value_type>};
    type.size = [](const void* value) -> std::size_t { return static_cast<const T*>(value)->has_value(); };
    type.at = [](void* value, std::size_t) -> void* { return &**static_cast<T*>(value); };
    type.add = [](void* value) -> void* { return &static_cast<T*>(value)->emplace(); };
    type.reset = [](void* value, bool) { static_cast<T*>(value)->reset(); };
    type.present = [](const void* value) { return static_cast<const T*>(value)->has_value(); };
    return type;
}

template <class T>
concept IsMap = requires {
    typename T::mapped_type;
};

template <class T>
Type MapType() {
    Type type{.kind = Type::Kind::Map, .element = &TypeOf<typename T::mapped_type>};
    type.key = &TypeOf<typename T::key_type>;
    type.reset = [](void* map, bool) { static_cast<T*>(map)->clear(); };
    type.entries = [](const void* map) {
        std::vector<std::pair<const void*, const void*>> entries;
        for (const auto& [key, value] : *static_cast<const T*>(map)) entries.emplace_back(&key, &value);
        return entries;
    };
    type.put = [](void* map, bool (*fill)(void*, void*), void* context) -> void* {
        typename T::key_type key{};
        return fill(context, &key) ? &(*static_cast<T*>(map))[key] : nullptr;
    };
    type.copy = [](void* to, const void* from) { *static_cast<T*>(to) = *static_cast<const T*>(from); };
    return type;
}

template <class T>
Type ConvertedType() {
    using Form = typename JsonForm<T>::Form;
    Type type{.kind = Type::Kind::Converted, .element = &TypeOf<Form>};
    type.copy = [](void* to, const void* from) { *static_cast<T*>(to) = *static_cast<const T*>(from); };
    type.convert = [](void* object, bool read, bool (*visit)(void*, void*), void* context) {
        Form form{};
        if (!read) form = JsonForm<T>::To(*static_cast<const T*>(object));
        if (!visit(context, &form)) return false;
        if (!read) return true;
        const std::optional<T> value = JsonForm<T>::From(form);
        if (value) *static_cast<T*>(object) = *value;
        return value.has_value();
    };
    return type;
}

template <class T>
Type EnumType() {
    static_assert(sizeof(T) == sizeof(int), "values are read and written as an int");
    Type type{.kind = Type::Kind::Enum};
    if constexpr (boost::describe::has_describe_enumerators<T>::value) {
        using Members = boost::describe::describe_enumerators<T>;
        static const auto members = []<template <class...> class L, class... D>(L<D...>) {
            return std::array<Enumerator, sizeof...(D)>{Enumerator{D::name, static_cast<long long>(D::value)}...};
        }(Members{});
        type.enumerators = members;
    }
    return type;
}

template <class T, class D>
Field FieldOf() {
    using Value = std::remove_cvref_t<decltype(std::declval<T&>().*D::pointer)>;
    return {D::name, &TypeOf<Value>, [](void* object) -> void* { return &(static_cast<T*>(object)->*D::pointer); }};
}

template <class T, class D>
void AddOperation(std::vector<Operation>& operations) {
    using F = std::remove_cv_t<decltype(D::pointer)>;
    if constexpr (std::is_invocable_v<F, T&>) {
        operations.push_back(
            {D::name, false, [](void* object, const std::string&) { (void)(static_cast<T*>(object)->*D::pointer)(); }});
    } else if constexpr (std::is_invocable_v<F, T&, const std::string&>) {
        operations.push_back({D::name, true, [](void* object, const std::string& text) {
                                  (void)(static_cast<T*>(object)->*D::pointer)(text);
                              }});
    }
}

template <class T>
Type RecordType() {
    using namespace boost::describe;
    Type type{.kind = Type::Kind::Record};
    using Fields = describe_members<T, mod_any_access | mod_inherited>;
    static const auto fields = []<template <class...> class L, class... D>(L<D...>) {
        return std::array<Field, sizeof...(D)>{FieldOf<T, D>()...};
    }(Fields{});
    type.fields = fields;
    if constexpr (!std::is_aggregate_v<T>) {
        using Functions = describe_members<T, mod_any_access | mod_inherited | mod_function>;
        static const auto operations = []<template <class...> class L, class... D>(L<D...>) {
            std::vector<Operation> found;
            (AddOperation<T, D>(found), ...);
            return found;
        }(Functions{});
        type.operations = operations;
    }
    return type;
}

template <class T>
Type Describe() {
    using Kind = Type::Kind;
    if constexpr (Hooked<T>)
        return TypeHook<T>::Describe();
    else if constexpr (Converted<T>)
        return ConvertedType<T>();
    else if constexpr (std::is_same_v<T, bool>)
        return {.kind = Kind::Bool};
    else if constexpr (std::is_enum_v<T>)
        return EnumType<T>();
    else if constexpr (std::is_integral_v<T> && std::is_signed_v<T> && sizeof(T) == 4)
        return {.kind = Kind::Int};
    else if constexpr (std::is_integral_v<T> && std::is_unsigned_v<T> && sizeof(T) == 4)
        return {.kind = Kind::UInt};
    else if constexpr (std::is_integral_v<T> && std::is_signed_v<T> && sizeof(T) == 8)
        return {.kind = Kind::Long};
    else if constexpr (std::is_integral_v<T> && std::is_unsigned_v<T> && sizeof(T) == 8)
        return {.kind = Kind::ULong};
    else if constexpr (std::is_same_v<T, float>)
        return {.kind = Kind::Float};
    else if constexpr (std::is_same_v<T, double>)
        return {.kind = Kind::Double};
    else if constexpr (std::is_same_v<T, std::string>)
        return {.kind = Kind::Text};
    else if constexpr (IsList<T>::value)
        return ListType<T>();
    else if constexpr (IsOptional<T>::value)
        return OptionalType<T>();
    else if constexpr (IsMap<T>)
        return MapType<T>();
    else if constexpr (boost::describe::has_describe_members<T>::value)
        return RecordType<T>();
    else if constexpr (IsShared<T>::value)  // a copy shares it
        return {.copy = [](void* to, const void* from) { *static_cast<T*>(to) = *static_cast<const T*>(from); }};
    else
        return {};  // a field that only its own code reads
}

}  // namespace reflect

template <class T>
const Type& TypeOf() {
    static const Type type = reflect::Describe<T>();
    return type;
}

// The enumeration's member of that exact name, or none.
template <class E>
std::optional<E> EnumFromName(std::string_view name) {
    for (const Enumerator& member : TypeOf<E>().enumerators)
        if (member.name == name) return static_cast<E>(member.value);
    return std::nullopt;
}

// The name of a value, or none where no member has it.
template <class E>
std::string_view EnumName(E value) {
    for (const Enumerator& member : TypeOf<E>().enumerators)
        if (member.value == static_cast<long long>(value)) return member.name;
    return {};
}

}  // namespace ZQ
