#include "base/notification.h"

#include <gtest/gtest.h>

#include <optional>

namespace ZQ {
namespace {

struct Owner : Listener {};

TEST(Notification, WhoIsGoneIsNotTold) {
    Notification<int> happened;
    int told = 0;
    std::optional<Owner> first(std::in_place), second(std::in_place);
    happened.Add(&*first, [&](int number) {
        told += number;
        second.reset();  // while the others wait for their turn
    });
    happened.Add(&*second, [&](int) { ADD_FAILURE() << "is gone"; });
    happened(1);
    EXPECT_EQ(told, 1);
    first.reset();
    EXPECT_TRUE(happened.empty());

    first.emplace();  // where the one stood that has gone
    happened.Add(&*first, [&](int number) { told += 10 * number; });
    happened(1);
    EXPECT_EQ(told, 11);
}

}  // namespace
}  // namespace ZQ
