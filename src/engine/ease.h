#pragma once
#include "base/reflect.h"

namespace engine {

// How something gets from one value to the next.
//   Smooth starts and ends slowly, In starts slowly, Out ends slowly, Back goes a little too far and returns, Bounce
//   falls and rebounds, Jump waits and then is there at once.
enum class Ease { Smooth, Linear, In, Out, Back, Bounce, Jump };
BOOST_DESCRIBE_ENUM(Ease, Smooth, Linear, In, Out, Back, Bounce, Jump)

float Eased(Ease ease, float part);  // of 0…1; Back goes beyond 1 on its way

}  // namespace engine
