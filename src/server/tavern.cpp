/*
 * Answers the monthly sign-in and the two kinds of card recruits that have a daily limit and a
 * cool-down. What was signed or recruited is kept with the account, and the listing and the acting
 * handlers work from the same helpers: SignInRow picks the award of a day, TellWine decides
 * whether a recruit is possible. So a client is shown what the server will also accept. Each
 * acting handler refuses before it changes anything.
 */
#include "net/messages/tavern.h"

#include <algorithm>
#include <chrono>

#include "base/text.h"
#include "data/tables/activities.h"
#include "server/awards.h"
#include "server/daily.h"
#include "server/holdings.h"
#include "server/refusals.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;

// What the player has signed this month.
struct Signatures {
    static constexpr std::string_view keptAs = "signatures";
    int year = 0, month = 0, count = 0;
    long long lastDay = 0;
};
BOOST_DESCRIBE_STRUCT(Signatures, (), (year, month, count, lastDay))

Signatures& SignaturesOf(Account& account) {
    auto& signatures = account.Of<Signatures>();
    const auto date = DateOf(account.world);
    const int year = static_cast<int>(date.year()), month = static_cast<int>(static_cast<unsigned>(date.month()));
    // No timer ends a month; the first look in a new one does. After 12 signatures in March, a
    // look in April leaves month 4, count 0 and no last day, so signing is possible at once. A new
    // account, with year 0, takes the same way.
    if (signatures.year != year || signatures.month != month) signatures = {year, month, 0, 0};
    return signatures;
}

// The rows of the table come again and again until the month is full.
const SDSignIn* SignInRow(int day) {
    const auto rows = SDSignIn::GetDataList();
    // Days count from 1. With 30 rows, day 31 gives index 30 % 30 = 0, the first row again.
    return rows.empty() ? nullptr : &rows[(day - 1) % rows.size()];
}

SignInHandler::GetList::Reply ListDays(Session& session, const SignInHandler::GetList&) {
    const Signatures& signatures = SignaturesOf(*session.account);
    SignInHandler::GetList::Reply reply{Done, signatures.month, signatures.count,
                                        signatures.lastDay != DayOf(session.world)};
    const auto date = DateOf(session.world);
    const auto lastDay = (date.year() / date.month() / std::chrono::last).day();
    for (int day = 1; day <= static_cast<int>(static_cast<unsigned>(lastDay)); ++day) {
        const SDSignIn* row = SignInRow(day);
        if (!row) break;
        // Days are signatures here, not dates: whoever has signed three times by the 20th sees
        // days 1 to 3 as signed, and the next award is that of day 4.
        reply.signInData.push_back({day, day <= signatures.count, AwardsOf(row->Award), row->DoubleVipLevel});
        reply.signInHeroIcon = row->HeroIcon;
        reply.signInHeroName = row->HeroName;
        reply.signInHeroDescription = row->HeroDescription;
    }
    return reply;
}

// What clients book twice when the award is doubled: amounts and cards, no boxes and no other props.
bool IsDoubled(AwardType type) {
    return type == AwardType::Gold || type == AwardType::Diamond || type == AwardType::TimeKeys ||
           type == AwardType::Card;
}

SignInHandler::SignInToday::Reply Sign(Session& session, const SignInHandler::SignInToday&) {
    Account& account = *session.account;
    Signatures& signatures = SignaturesOf(account);
    const SDSignIn* row = SignInRow(signatures.count + 1);
    // An empty award list is refused too, because front() below needs an entry.
    if (!row || row->Award.empty() || signatures.lastDay == DayOf(session.world)) return Refuse(notPossible);
    signatures.lastDay = DayOf(session.world);
    ++signatures.count;
    // A DoubleVipLevel of 2 doubles for VIP grades from 2 up; 0 doubles for nobody.
    const bool isDouble = row->DoubleVipLevel > 0 && account.info.vipGrade >= row->DoubleVipLevel;
    const auto awards = HandOver(account, AwardsOf(List<std::string>{row->Award.front()}));
    // HandOver has already given the award once, so this is the second helping. The reply lists it
    // once and leaves the doubling to the client by way of the flag.
    if (isDouble && IsDoubled(static_cast<AwardType>(awards.front().awardType))) Give(account, awards);
    return {Done, awards, isDouble};
}

struct Wine {
    int box = 0;       // whose cards a recruit brings
    int coolDown = 0;  // ms between two
};
// Cool-downs of ten minutes and of two hours. The index is the type less one, as in both arrays of
// Recruits.
constexpr Wine wines[] = {{1, 600'000}, {3, 7'200'000}};  // by TavernWineType

struct Recruits {
    static constexpr std::string_view keptAs = "recruits";
    Daily<std::array<int, 2>> count;
    std::array<long long, 2> readyAt{};  // ms since 1970
};
BOOST_DESCRIBE_STRUCT(Recruits, (), (count, readyAt))

// Both kinds are as many a day as the VIP grade allows.
TavernHandler::GetList::Reply::TavernInfo TellWine(Account& account, TavernWineType type) {
    const int index = static_cast<int>(type) - 1;
    Recruits& recruits = account.Of<Recruits>();
    const SDVipExp* vip = SDVipExp::GetElement(Str(account.info.vipGrade));
    // A VIP grade without a row allows nothing.
    const int total = !vip ? 0 : type == TavernWineType::normal ? vip->NormalTavernCount : vip->RareTavernCount;
    const int left = std::max(0, total - recruits.count.Today(account.world)[index]);
    // The wait has two meanings: while recruits are left it is the rest of the cool-down, and with
    // 5 of 5 used it is the time until the next day, however short the cool-down.
    const long long wait = left ? account.world.Left(recruits.readyAt[index], wines[index].coolDown)
                                : NextDay(account.world) - account.world.now();
    return {left && !wait, static_cast<int>(wait), left, total};
}

TavernHandler::GetList::Reply ListWines(Session& session, const TavernHandler::GetList&) {
    return {Done, TellWine(*session.account, TavernWineType::normal),
            TellWine(*session.account, TavernWineType::senior)};
}

TavernHandler::Recruit::Reply Recruit(Session& session, const TavernHandler::Recruit& request) {
    Account& account = *session.account;
    const auto type = static_cast<TavernWineType>(request.type);
    // Must come before anything is indexed, as the arrays hold just these two types.
    if (type != TavernWineType::normal && type != TavernWineType::senior) return Refuse(notPossible);
    if (!TellWine(account, type).tavernFlag) return Refuse(notPossible);
    const Wine& wine = wines[request.type - 1];
    Recruits& recruits = account.Of<Recruits>();
    ++recruits.count.Today(session.world)[request.type - 1];
    recruits.readyAt[request.type - 1] = session.world.now() + wine.coolDown;
    const auto cards = OpenBox(session.world, wine.box, account.info.grade);
    Give(account, cards);
    // Asked again after the booking, so the client gets the new cool-down, or the wait for
    // tomorrow if this was the last recruit of the day.
    const auto next = TellWine(account, type);
    return {Done, next.restTime, next.restCount, wine.box, cards};
}

}  // namespace

void AnswerTavern() {
    Handle<SignInHandler::GetList>(ListDays);
    Handle<SignInHandler::SignInToday>(Sign);
    Handle<TavernHandler::GetList>(ListWines);
    Handle<TavernHandler::Recruit>(Recruit);
}

}  // namespace ZQ::Server
