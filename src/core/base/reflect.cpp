#include "core/base/reflect.h"

namespace ZQ {

// The latest declaration wins: a derived class may name a field like its base does.
const Field* Type::FindField(std::string_view fieldName) const {
    for (auto field = fields.rbegin(); field != fields.rend(); ++field)
        if (field->name == fieldName) return &*field;
    return nullptr;
}

const Operation* Type::FindOperation(std::string_view operationName) const {
    for (auto operation = operations.rbegin(); operation != operations.rend(); ++operation)
        if (operation->name == operationName) return &*operation;
    return nullptr;
}

}  // namespace ZQ
