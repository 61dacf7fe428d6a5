#pragma once
#include <optional>
#include <string>
#include <vector>

namespace ZQ {

struct ScreenAnnounceModel {
    std::string text;
    int priority = 0;
    bool showInBattle = false;
    bool expire = false;  // the banner has taken it: its slot is free
};

// The announcements of one priority that wait for the banner, in a ring. While that is full, new ones are dropped.
class ScreenAnnounceSelector {
public:
    ScreenAnnounceSelector(int priority, int slots);

    // Also adds it to the world chat. A type without a text is ignored.
    void PushScreenAnnounce(int type, const std::vector<std::string>& paramsStr);
    // One that may not roll in a battle holds back those behind it.
    std::optional<ScreenAnnounceModel> PopScreenAnnounce(bool isInBattle);

    static std::string GetContentByType(int type, std::vector<std::string> paramsStr);

private:
    void Queue(const ScreenAnnounceModel& announcement);

    int priority;
    std::size_t MAX_CACHE_CNT;
    std::vector<ScreenAnnounceModel> models;
    std::size_t popIndex = 0, pushIndex = 0;
};

}  // namespace ZQ
