/*
 * Finds described fields and operations by name, and copies values knowing only their Type.
 * CopyValue goes down through lists, optionals and records until it reaches plain values, which it
 * assigns as their C++ type.
 */
#include "base/reflect.h"

namespace ZQ {

// The latest declaration wins: a derived class may name a field like its base does.
const Field* Type::FindField(std::string_view fieldName) const {
    for (auto field = fields.rbegin(); field != fields.rend(); ++field)
        if (field->name == fieldName) return &*field;
    return nullptr;
}

// Searched from the back like the fields; null when no operation has the name.
const Operation* Type::FindOperation(std::string_view operationName) const {
    for (auto operation = operations.rbegin(); operation != operations.rend(); ++operation)
        if (operation->name == operationName) return &*operation;
    return nullptr;
}

namespace {
template <class T>
void Assign(void* to, const void* from) {
    *static_cast<T*>(to) = *static_cast<const T*>(from);
}
}  // namespace

// Both addresses must hold an object of the described type, and not the same one: a list is
// emptied before its elements are read.
void CopyValue(const Type& type, void* to, const void* from) {
    using Kind = Type::Kind;
    // The accessors take mutable pointers since they serve writing too; the source is only read
    // here.
    void* source = const_cast<void*>(from);
    switch (type.kind) {
        case Kind::Bool:
            return Assign<bool>(to, from);
        case Kind::Int:
        // Enums can go as int because EnumType asserts that they have its size.
        case Kind::Enum:
            return Assign<int>(to, from);
        case Kind::UInt:
            return Assign<unsigned>(to, from);
        case Kind::Long:
            return Assign<std::int64_t>(to, from);
        case Kind::ULong:
            return Assign<std::uint64_t>(to, from);
        case Kind::Float:
            return Assign<float>(to, from);
        case Kind::Double:
            return Assign<double>(to, from);
        case Kind::Text:
            return Assign<std::string>(to, from);
        case Kind::List:
        case Kind::Optional:
            // Emptied first, since elements are appended below. Passing presence on keeps an empty
            // list apart from an absent one.
            type.reset(to, type.present(from));
            for (std::size_t i = 0, count = type.size(from); i < count; ++i)
                CopyValue(type.element(), type.add(to), type.at(source, i));
            return;
        case Kind::Record:
            for (const Field& field : type.fields) CopyValue(field.type(), field.in(to), field.in(source));
            return;
        case Kind::Map:
        case Kind::Converted:
        case Kind::Other:
            if (type.copy) type.copy(to, from);
            return;
    }
}

}  // namespace ZQ
