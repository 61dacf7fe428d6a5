/*
 * Turns an announcement's type and values into text and keeps it in a ring until the banner asks.
 * PushScreenAnnounce picks a text from the type's table row, puts names in place of card, box and
 * award numbers, queues as many copies as the row demands and adds one line to the world chat.
 * PopScreenAnnounce marks a slot as expired, and a full ring reuses only such slots.
 */
#include "game/social/trumpets/screen_announce_selector.h"

#include "base/format.h"
#include "base/text.h"
#include "data/card_helper.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "data/tables/rewards.h"
#include "data/tables/social.h"
#include "engine/clock.h"
#include "game/social/trumpets/world_chat_mgr.h"
#include "net/messages/friend.h"

namespace ZQ {
namespace {

constexpr auto awardWon = static_cast<ScreenAnnounceType>(13), boxWithCards = static_cast<ScreenAnnounceType>(14);

// Of a card or a box, by its number; empty when there is none.
template <class Table>
std::string NameIn(const std::string& number) {
    const auto parsed = ParseNumber<short>(number);
    const Table* row = parsed ? Table::GetElement(SDStaticDataHelper::GetSDDataIDByLevelAndCid(1, *parsed)) : nullptr;
    return row ? IDSHelper::GetText(row->Name) : "";
}

std::string AwardNameOf(const std::string& id) {
    const SDAwardDescription* row = SDAwardDescription::GetElement(id);
    return row ? IDSHelper::GetText(row->DisplayName) : "";
}

// From pairs of card number and count.
std::string CardListOf(std::span<const std::string> pairs) {
    std::string list;
    // The values "7", "3", "9", "1" give "A*3,B" if cards 7 and 9 are called A and B. A last value
    // without a partner is skipped.
    for (; pairs.size() >= 2; pairs = pairs.subspan(2)) {
        if (!list.empty()) list += ',';
        list += NameIn<SDCard>(pairs[0]);
        if (const int count = ParseNumber<int>(pairs[1]).value_or(0); count >= 2) list += Str('*', count);
    }
    return list;
}

// The first value is always a player's name.
void PutNamesForNumbers(ScreenAnnounceType type, std::vector<std::string>& values) {
    if (type == ScreenAnnounceType::box && values.size() >= 3) {
        values[1] = NameIn<SDBox>(values[1]);
        values[2] = NameIn<SDCard>(values[2]);
    } else if (type == ScreenAnnounceType::rank && values.size() >= 3) {
        values[1] = NameIn<SDCard>(values[2]);
    } else if (type == awardWon && values.size() >= 2) {
        values[1] = AwardNameOf(values[1]);
    } else if (type == boxWithCards && values.size() >= 4) {
        values[1] = NameIn<SDBox>(values[1]);
        values[2] = CardListOf(std::span(values).subspan(2));
    }
}

}  // namespace

ScreenAnnounceSelector::ScreenAnnounceSelector(int priority, int slots)
    : priority(priority), MAX_CACHE_CNT(static_cast<std::size_t>(std::max(slots, 0))) {}

std::string ScreenAnnounceSelector::GetContentByType(int type, std::vector<std::string> paramsStr) {
    const SDTrumpetContent* row = SDTrumpetContent::GetElement(Str(type));
    if (!row || row->Content.empty()) return "";
    const std::string& textID = row->Content[engine::RandomInt(0, static_cast<int>(row->Content.size()))];
    // Works on a copy, so the caller keeps the raw numbers.
    PutNamesForNumbers(static_cast<ScreenAnnounceType>(type), paramsStr);
    const std::vector<FormatValue> values(paramsStr.begin(), paramsStr.end());
    return Format(IDSHelper::GetText(textID), std::span<const FormatValue>(values));
}

void ScreenAnnounceSelector::PushScreenAnnounce(int type, const std::vector<std::string>& paramsStr) {
    const bool isTrumpet = type == static_cast<int>(ScreenAnnounceType::player);
    const std::string text = GetContentByType(type, paramsStr);
    if (text.empty() || (isTrumpet && paramsStr.size() < 2)) return;
    // The row exists: without it the text would have been empty.
    const SDTrumpetContent& row = *SDTrumpetContent::GetElement(Str(type));
    // Each copy takes a slot of its own. The chat line below is added even if a full ring drops
    // them.
    for (int copy = 0; copy < row.RollingTimes; ++copy) Queue({text, priority, row.ShowInBattle == 1});

    const auto chat = WorldChatMgr::instance;
    if (!chat) return;
    if (isTrumpet)
        chat->PushWorldChatMsg(paramsStr[0], paramsStr[1]);
    else
        chat->PushWorldChatMsg(IDSHelper::GetText("IDS_SYSTEM"), text);
}

void ScreenAnnounceSelector::Queue(const ScreenAnnounceModel& announcement) {
    if (models.size() < MAX_CACHE_CNT) return models.push_back(announcement);
    // When 20 slots have just filled up and the banner has taken three, the next three
    // announcements go into slots 0 to 2 and a fourth is dropped, because slot 3 still waits. The
    // check for empty covers a ring of no slots, where the modulo below would divide by zero.
    if (models.empty() || !models[pushIndex].expire) return;
    models[pushIndex] = announcement;
    pushIndex = (pushIndex + 1) % models.size();
}

std::optional<ScreenAnnounceModel> ScreenAnnounceSelector::PopScreenAnnounce(bool isInBattle) {
    if (popIndex >= models.size()) return std::nullopt;
    ScreenAnnounceModel& next = models[popIndex];
    if (next.expire || (isInBattle && !next.showInBattle)) return std::nullopt;
    next.expire = true;
    // Wraps at the capacity, not at the current size: while the ring still grows, the index has to
    // point past the last entry, where the next one will be appended.
    popIndex = (popIndex + 1) % MAX_CACHE_CNT;
    return next;
}

}  // namespace ZQ
