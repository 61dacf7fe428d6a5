/*
 * Turns seconds into short texts, either with unit words from the text table or as digits with a
 * colon. Each method picks its form by size, and negative input is treated like zero or as just
 * now.
 */
#include "data/client_system_helper.h"

#include <algorithm>

#include "base/format.h"
#include "base/text.h"
#include "data/ids_helper.h"

namespace ZQ {
namespace {

constexpr int minute = 60, hour = 60 * minute, day = 24 * hour, month = 30 * day;

std::string Count(long long number, std::string_view unit) { return Str(number, IDSHelper::GetText(unit)); }

}  // namespace

std::string ClientSystemHelper::GetShowTime(long long second) {
    second = std::max(second, 0LL);
    struct Unit {
        long long number;
        std::string_view text;
    };
    // The remainders split the time: 3720 gives 0 days, 1 hour, 2 minutes, 0 seconds.
    const Unit units[] = {{second / day, "IDS_Day"},
                          {second / hour % 24, "IDS_Hour"},
                          {second / minute % 60, "IDS_Minute"},
                          {second % 60, "IDS_Second"}};
    for (int i = 0; i < 3; ++i) {
        if (units[i].number == 0) continue;
        const std::string larger = Count(units[i].number, units[i].text);
        // Only the next smaller unit may follow, so 3605 is just 1 hour: its minutes are 0 and the
        // 5 seconds are dropped.
        return units[i + 1].number == 0 ? larger : larger + Count(units[i + 1].number, units[i + 1].text);
    }
    return Count(units[3].number, units[3].text);
}

std::string ClientSystemHelper::GetShowRoughTime(long long second) {
    if (second < minute) return IDSHelper::GetText("IDS_Just_Ago");
    if (second < hour) return Count(second / minute, "IDS_Minute_Ago");
    if (second < day) return Count(second / hour, "IDS_Hour_Ago");
    // One day and one month have texts of their own, so the counted forms start at 2. 59 days is
    // still one month, 60 days is 2.
    if (second < 2 * day) return IDSHelper::GetText("IDS_One_Day_Ago");
    if (second < month) return Count(second / day, "IDS_Day_Ago");
    if (second < 2 * month) return IDSHelper::GetText("IDS_One_Month_Ago");
    if (second < 4 * month) return Count(second / month, "IDS_Month_Ago");
    return IDSHelper::GetText("IDS_Long_Long_Ago");
}

std::string ClientSystemHelper::GetShowTimeWithoutChar(int second) {
    if (second < minute) return Str("0:", std::max(second, 0));
    if (second < hour) return Format("{0}:{1:D2}", second / minute, second % minute);
    return Format("{0}:{1:D2}", second / hour, second / minute % 60);
}

std::string ClientSystemHelper::GetShowTimeClockWiseWithoutChar(int second) {
    second = std::max(second, 0);
    // 125 gives "02:05" and 3720 gives "01:02". Hours don't turn into days: 90000 is "25:00".
    if (second < hour) return Format("{0:D2}:{1:D2}", second / minute, second % minute);
    return Format("{0:D2}:{1:D2}", second / hour, second / minute % 60);
}

}  // namespace ZQ
