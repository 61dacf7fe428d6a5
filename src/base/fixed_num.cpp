/*
 * Writes a FixedNum as text, as a float or cut to whole.
 */
#include "base/fixed_num.h"

#include "base/text.h"

namespace ZQ {

std::string FixedNum::toString() const { return Str(NormalizeToFloat()); }

std::string FixedNum::toIntString() const { return Str(NormalizeToInt()); }

}  // namespace ZQ
