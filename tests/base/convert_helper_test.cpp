/*
 * Checks how text, numbers and enumerations turn into each other, and how server times in
 * milliseconds become local dates and go back. A LogCapture counts the messages, which tells a
 * zero that was read from a zero that stands for a failure. The time tests change the time zone of
 * the whole process for as long as a TimeZone object lives.
 */
#include "base/convert_helper.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <ctime>

#include "base/json.h"
#include "base/log.h"

namespace ZQ {
namespace {

// Way has a member called Default, which unknown names and empty text turn into. Armor has none,
// so there an unknown name yields no value.
enum class Way { Guest = 3, Default = 10 };
BOOST_DESCRIBE_ENUM(Way, Guest, Default)
enum class Armor { Iron = 1 };
BOOST_DESCRIBE_ENUM(Armor, Iron)

TEST(ConvertHelper, NamesAndNumbersOfEnumerations) {
    EXPECT_EQ(ConvertHelper::ConvertToEnum<Way>(" Guest "), Way::Guest);
    EXPECT_EQ(ConvertHelper::ConvertToEnum<Way>("guest"), Way::Default);
    EXPECT_EQ(ConvertHelper::ConvertToEnum<Way>(""), Way::Default);
    EXPECT_EQ(ConvertHelper::ConvertToEnum<Way>("12"), Way{12});
    EXPECT_EQ(ConvertHelper::ConvertToEnum<Way>(99), Way{99});
    EXPECT_EQ(ConvertHelper::ConvertToEnum<Armor>("Iron"), Armor::Iron);
    EXPECT_EQ(ConvertHelper::ConvertToEnum<Armor>("Silk"), std::nullopt);
    EXPECT_EQ(ConvertHelper::ConvertToString(Way::Guest), "Guest");
    EXPECT_EQ(ConvertHelper::ConvertToString(Way{12}), "12");
}

TEST(ConvertHelper, WhatIsNoNumberIsLoggedAndGivesZero) {
    int logged = 0;
    const LogCapture capture([&](std::string_view) { ++logged; });
    EXPECT_EQ(ConvertHelper::ConvertToInt("-17\n"), -17);  // files end with a line feed
    EXPECT_EQ(ConvertHelper::ConvertToInt(Way::Guest), 3);
    // Both halves end at the even neighbour, 2 and 4; neither cutting off nor rounding halves up
    // would give this pair.
    EXPECT_EQ(ConvertHelper::ConvertToInt(2.5), 2);
    EXPECT_EQ(ConvertHelper::ConvertToInt(3.5f), 4);
    EXPECT_EQ(ConvertHelper::ConvertToLong("9000000000"), 9000000000);
    EXPECT_EQ(ConvertHelper::ConvertToLong(""), 0);
    EXPECT_EQ(logged, 0);
    EXPECT_EQ(ConvertHelper::ConvertToInt("9000000000"), 0);
    EXPECT_EQ(ConvertHelper::ConvertToLong("1.5"), 0);
    EXPECT_EQ(ConvertHelper::ConvertToLong(1e30), 0);
    // The text still fits 64 bits, but as a time in milliseconds it is refused: the fourth logged
    // failure, with the time of 0 as its result.
    EXPECT_EQ(ConvertHelper::GetTime("9000000000000000000"), ConvertHelper::GetTime("0"));
    EXPECT_EQ(logged, 4);
    EXPECT_EQ(ConvertHelper::GetFloatWithMost2Digits(-1.239f), -1.23f);
}

class TimeZone {
public:
    explicit TimeZone(const char* name) { Set(name); }
    // The zone becomes UTC, whatever it was before the object was made.
    ~TimeZone() { Set("UTC"); }

private:
    static void Set(const char* name) {
        setenv("TZ", name, 1);
        tzset();
    }
};

TEST(ConvertHelper, ServerTimesReadAsTheDevicesClock) {
    // The sign in TZ counts westwards, so CST-8 is eight hours ahead of UTC.
    const TimeZone china("CST-8");
    EXPECT_EQ(DateText(ConvertHelper::GetTime("0"), "%F %T"), "1970-01-01 08:00:00");
    EXPECT_EQ(ConvertHelper::ConvertTimestampToDateReadable("1486224000000"), "2017/2/5");
    const DateTime nextDay = std::chrono::local_days(std::chrono::January / 2 / 1970);
    // This stamp counts from local midnight: the instant itself is 16:00 UTC on 1 January, which
    // would be 57600000. ConvertDataTimeLong, in the next test, gives back the UTC count instead.
    EXPECT_EQ(ConvertHelper::ConvertToTimeStamp(nextDay), 86400000);
}

TEST(ConvertHelper, SummerTimeCounts) {
    const TimeZone berlin("CET-1CEST,M3.5.0,M10.5.0/3");
    const DateTime noon = ConvertHelper::GetTime("1500199200000");  // 2017-07-16 10:00 UTC
    EXPECT_EQ(DateText(noon, "%H:%M"), "12:00");
    EXPECT_EQ(ConvertHelper::ConvertDataTimeLong(noon), 1500199200000);
}

TEST(DateTime, IsStoredAsText) {
    const auto time = FromJson<DateTime>(R"("04/23/2017 18:05:09")");
    ASSERT_TRUE(time);
    EXPECT_EQ(ToJson(*time), R"("04/23/2017 18:05:09")");
    EXPECT_FALSE(FromJson<DateTime>(R"("yesterday")"));
    // The form is right, but February has no 30th day.
    EXPECT_FALSE(FromJson<DateTime>(R"("02/30/2017 18:05:09")"));
}

}  // namespace
}  // namespace ZQ
