/*
 * Keeps up to four boxes for an account, each on a numbered seat, and takes them from locked
 * through counting down to open. No timer runs: BoxesOf brings the countdowns up to date whenever
 * the boxes are looked at, so they are reached through it or through FindBox. Opening a box gives
 * its cards and frees its seat, which LeaveBox can fill again.
 */
#include "net/messages/box.h"

#include <algorithm>

#include "base/text.h"
#include "data/card_helper.h"
#include "data/tables/activities.h"
#include "data/tables/rewards.h"
#include "server/awards.h"
#include "server/box.h"
#include "server/holdings.h"
#include "server/refusals.h"
#include "server/world.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;

enum State { Locked = 0, CountingDown = 1, Open = 2 };
constexpr int seats = 4;
constexpr int msPerDiamond = 600'000;  // that an opening ahead of time skips

struct Box : BoxHandler::BoxList::Reply::Box {
    long long opensAt = 0;  // ms since 1970, while it counts down
};
BOOST_DESCRIBE_STRUCT(Box, (BoxHandler::BoxList::Reply::Box), (opensAt))

struct Boxes {
    static constexpr std::string_view keptAs = "boxes";
    std::map<int, Box> bySeat;
};
BOOST_DESCRIBE_STRUCT(Boxes, (), (bySeat))

std::map<int, Box>& BoxesOf(Account& account) {
    // The optional tells a player who has not had the starter boxes yet from one who has opened
    // them all. An empty map alone would bring the starter boxes back.
    auto& boxes = account.Of<std::optional<Boxes>>();
    if (!boxes) {
        boxes.emplace();
        for (const auto& box : account.world.Starter<BoxHandler::BoxList>().boxList)
            boxes->bySeat[box.seat] = {box, account.world.now() + box.restTime};
    }
    for (auto& [seat, box] : boxes->bySeat) {
        if (box.startUnlockFlag != CountingDown) continue;
        box.restTime = static_cast<int>(account.world.Left(box.opensAt, box.restTime));
        if (box.restTime < 2000) box.startUnlockFlag = Open;  // clients count whole seconds, and open it at the last
    }
    return boxes->bySeat;
}

// Null for a free seat. The pointer leads into the kept map, so changes through it last, and it
// holds until that seat is erased.
Box* FindBox(Account& account, int seat) {
    auto& boxes = BoxesOf(account);
    const auto found = boxes.find(seat);
    return found == boxes.end() ? nullptr : &found->second;
}

BoxHandler::BoxList::Reply ListBoxes(Session& session, const BoxHandler::BoxList&) {
    BoxHandler::BoxList::Reply reply{Done, {}};
    reply.boxList.present(true);
    // Copying into the reply drops opensAt, which clients are not sent.
    for (const auto& [seat, box] : BoxesOf(*session.account)) reply.boxList.push_back(box);
    return reply;
}

// One at a time.
BoxHandler::StartUnlockBox::Reply StartUnlock(Session& session, const BoxHandler::StartUnlockBox& request) {
    const auto& boxes = BoxesOf(*session.account);
    // BoxesOf has just turned an elapsed countdown into Open, so a finished box does not block the
    // next one.
    if (std::any_of(boxes.begin(), boxes.end(), [](const auto& b) { return b.second.startUnlockFlag == CountingDown; }))
        return Refuse("IDS_Box_Another_Is_Unlocked");
    Box* box = FindBox(*session.account, request.seat);
    if (!box || box->startUnlockFlag != Locked) return Refuse(notPossible);
    box->startUnlockFlag = CountingDown;
    // A locked box still has its full time in restTime, since BoxesOf refreshes only those
    // counting down.
    box->opensAt = session.world.now() + box->restTime;
    return Done;
}

// Ahead of time it costs diamonds.
BoxHandler::OpenBox::Reply OpenSeat(Session& session, const BoxHandler::OpenBox& request) {
    Account& account = *session.account;
    const Box* box = FindBox(account, request.seat);
    if (!box) return Refuse(notPossible);
    // Whole seconds first, then every started ten minutes costs one diamond: 600,900 ms become
    // 600,000 and cost 1, 601,500 ms become 601,000 and cost 2. A locked box is priced by its full
    // time.
    const int price =
        box->startUnlockFlag == Open ? 0 : (box->restTime / 1000 * 1000 + msPerDiamond - 1) / msPerDiamond;
    if (!PayDiamonds(account, price)) return Refuse(tooFewDiamonds);
    const List<Protocol::Card> cards = OpenBoxFor(account, box->id, box->grade);
    Give(account, cards);
    // This comes last because box points into the erased entry, and its id and grade are needed
    // above.
    BoxesOf(account).erase(request.seat);
    return {Done, cards};
}

BoxHandler::OpenBoxByKeys::Reply UseKeys(Session& session, const BoxHandler::OpenBoxByKeys& request) {
    Account& account = *session.account;
    auto& keys = HoldingsOf(account).props[static_cast<int>(PropsType::TimeKeys)];
    Box* box = FindBox(account, request.seat);
    // A count below 1 must not pass: a negative one would add keys and lengthen the wait.
    if (!box || box->startUnlockFlag != CountingDown || request.keysCount < 1) return Refuse(notPossible);
    if (keys.propsCount < request.keysCount) return Refuse("IDS_Box_KeysCountNotEnough");
    keys.propsCount -= request.keysCount;
    // This may put opensAt in the past. The answer then says 0, and the next BoxesOf makes the box
    // Open.
    box->opensAt -= 1LL * request.keysCount * keys.reducedTime;
    return {Done, static_cast<int>(std::max(0LL, box->opensAt - session.world.now()))};
}

BoxHandler::GetKeysInfo::Reply TellKeys(Session& session, const BoxHandler::GetKeysInfo&) {
    const auto& keys = HoldingsOf(*session.account).props[static_cast<int>(PropsType::TimeKeys)];
    const SDVipExp* vip = SDVipExp::GetElement(Str(session.account->info.vipGrade));
    return {Done, keys.propsCount, keys.reducedTime, vip ? vip->DailyMaxKeysCount : 0};
}

}  // namespace

void LeaveBox(Account& account) {
    auto& boxes = BoxesOf(account);
    const SDBox* row = SDBox::GetElement(SDStaticDataHelper::GetSDDataIDByLevelAndCid(account.info.grade, 1));
    // The lowest free seat is taken. With all four occupied, or no table row for the player's
    // level, nothing is left.
    for (int seat = 1; row && seat <= seats; ++seat) {
        if (boxes.contains(seat)) continue;
        // The table has seconds, the box milliseconds: 3600 becomes 3,600,000. opensAt stays 0
        // until StartUnlock sets it.
        boxes[seat] = {{row->Bid, row->OpenTime * 1000, Locked, seat, row->Grade}};
        return;
    }
}

void AnswerBox() {
    Handle<BoxHandler::BoxList>(ListBoxes);
    Handle<BoxHandler::StartUnlockBox>(StartUnlock);
    Handle<BoxHandler::OpenBox>(OpenSeat);
    Handle<BoxHandler::OpenBoxByKeys>(UseKeys);
    Handle<BoxHandler::GetKeysInfo>(TellKeys);
}

}  // namespace ZQ::Server
