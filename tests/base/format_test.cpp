/*
 * Checks that Format fills numbered placeholders and leaves other text alone.
 */
#include "base/format.h"

#include <gtest/gtest.h>

namespace ZQ {
namespace {

// Halves round away from zero, and a result of zero loses its minus. D2 counts digits without the
// sign. A placeholder with no matching argument stays in the text, and inserted text is not
// searched again.
TEST(Format, FillsPlaceholders) {
    for (const auto& [result, expected] : {
             std::pair{Format("{1} of {0}", "Bo", 3), "3 of Bo"},
             {Format("[ff0000]{0}[-]{{{1}}}", 0.1f, 2.5), "[ff0000]0.1[-]{2.5}"},
             {Format("{0:D2}:{1:D2} {2:D2}", 5, 123, -5), "05:123 -05"},
             {Format("{0:N2} {1:N2} {2:N0} {3:N2}", 1.125f, 1234567, -1234.5, -0.001), "1.13 1,234,567.00 -1,235 0.00"},
             {Format("{0:P}", 2.0f / 3), "66.67%"},
             {Format("{0:P}", 1), "100.00%"},
             {Format("{0} {1} {x} {} {-1} { }", 1), "1 {1} {x} {} {-1} { }"},
             {Format("{0", 1), "{0"},
             {Format("}{0}", std::string("{0}")), "}{0}"},
             {Format("%s%n {0:%n}", "a"), "%s%n a"},
         })
        EXPECT_EQ(result, expected);
}

}  // namespace
}  // namespace ZQ
