#pragma once
// Values of described fields as layouts write them: numbers with spaces between their parts ("1 2.5 3"), colours as
// RRGGBB or RRGGBBAA, true and false, enumeration members by name, lists with commas ("1 2 3, 4 5 6").

#include <string_view>

#include "base/reflect.h"

namespace engine {

// False when the text is no such value; the field may be half filled then.
bool ReadValue(const ZQ::Type& type, void* value, std::string_view text);

}  // namespace engine
