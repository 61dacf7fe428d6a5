/*
 * Lets players recruit others by a personal code, rewards the recruiter through a row of missions,
 * and redeems a gift code from the settings. Entering a code changes two accounts: the newcomer is
 * marked and gets the award by mail, while the recruiter's count goes up and a push tells of it.
 * That count is the progress of the missions, which are shown and claimed one at a time through
 * CurrentMission.
 */
#include "net/messages/referral.h"

#include <set>

#include "base/setting.h"
#include "base/text.h"
#include "server/awards.h"
#include "server/friend.h"
#include "server/holdings.h"
#include "server/mail.h"
#include "server/refusals.h"
#include "server/world.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;
using Missions = VirusHandler::GetVirusList::Reply;

constexpr const char* codeBegins = "TOY";
constexpr const char* unknownCode = "IDS_Code_Unknown";

struct Referral {
    static constexpr std::string_view keptAs = "referral";
    int recruits = 0;
    // The index of the current mission as well: with 2 claimed, it is the third in the list.
    std::size_t claimed = 0;      // missions, which come one after the other
    bool isRecruited = false;     // has entered somebody's code
    std::set<std::string> gifts;  // codes that were used
};
BOOST_DESCRIBE_STRUCT(Referral, (), (recruits, claimed, isRecruited, gifts))

VirusHandler::GetVirusCode::Reply TellCode(Session& session, const VirusHandler::GetVirusCode&) {
    // The account number is the whole code: number 1234 gives "TOY1234", which EnterCode takes
    // apart again without any stored table of codes.
    return {Done, Str(codeBegins, session.account->info.numberID)};
}

VirusHandler::GetRecruitAward::Reply TellNewcomerAward(Session& session, const VirusHandler::GetRecruitAward&) {
    auto reply = session.world.Starter<VirusHandler::GetRecruitAward>();
    reply.isAlreadyGet = session.account->Of<Referral>().isRecruited;
    return reply;
}

// The mission that the player is at; or none.
std::optional<Missions::Virus> CurrentMission(Account& account) {
    const Referral& referral = account.Of<Referral>();
    const Missions all = account.world.Starter<VirusHandler::GetVirusList>();
    if (referral.claimed >= all.virusList.size()) return std::nullopt;
    Missions::Virus mission = all.virusList[referral.claimed];
    // Compared with all recruits so far, not with those since the last claim. If the missions ask
    // for 1, 3 and 10, a player with 5 recruits can claim the first two in turn and then waits at
    // the third.
    mission.isFinish = referral.recruits >= mission.detail;
    return mission;
}

Missions ListMissions(Session& session, const VirusHandler::GetVirusList&) {
    Missions reply{Done, session.account->Of<Referral>().recruits, {}};
    // Marks the list as present even when the last mission is claimed and no entry follows.
    reply.virusList.present(true);
    if (const auto mission = CurrentMission(*session.account)) reply.virusList.push_back(*mission);
    return reply;
}

// The newcomer's award comes by mail: clients book nothing when they enter a code.
VirusHandler::InfectVirus::Reply EnterCode(Session& session, const VirusHandler::InfectVirus& request) {
    Account& account = *session.account;
    // Both sides are lowered, so "toy1234" and "TOY1234" lead to the same recruiter.
    const std::string code = ToLower(request.virusCode), begin = ToLower(codeBegins);
    Account* recruiter = code.starts_with(begin)
                             ? session.world.FindAccount(ParseNumber<int>(code.substr(begin.size())).value_or(0))
                             : nullptr;
    if (!recruiter) return Refuse(unknownCode);
    // Refuses a player's own code, a second code, and players who have reached recruiterGrade.
    // None of these changes either account.
    if (recruiter == &account || account.Of<Referral>().isRecruited || account.info.grade >= recruiterGrade)
        return Refuse(notPossible);
    account.Of<Referral>().isRecruited = true;
    SendMail(account, "IDS_Mail_Gift", "IDS_Mail_Gift_Info", TellNewcomerAward(session, {}).awardList);
    // Counted before CurrentMission is asked, so that the push already takes this recruit into
    // account.
    const int recruits = ++recruiter->Of<Referral>().recruits;
    const auto mission = CurrentMission(*recruiter);
    Push(*recruiter,
         Protocol::ServerPushInterface::OnReceiveFinishVirusRecruit{mission && mission->isFinish, recruits});
    return Done;
}

// The client books the awards that it knows from the list.
VirusHandler::ClearVirus::Reply ClaimMission(Session& session, const VirusHandler::ClearVirus& request) {
    Account& account = *session.account;
    const auto mission = CurrentMission(account);
    // Id and type must be those of the current mission, so a request repeated after its claim does
    // not fit a next mission with another id.
    if (!mission || mission->virusId != request.virusId || mission->virusType != request.virusType ||
        !mission->isFinish)
        return Refuse(notPossible);
    // Moves the player on, so the CurrentMission below is the following one. The rest of the
    // reply, its awards included, describes that mission and not the one just claimed.
    ++account.Of<Referral>().claimed;
    Give(account, mission->awardList);
    const auto next = CurrentMission(account);
    if (!next) return {Done, 0, -1};
    VirusHandler::ClearVirus::Reply reply{Done};
    reply.nextVirusType = next->virusType;
    reply.nextVirusId = next->virusId;
    reply.name = next->name;
    reply.description = next->description;
    reply.detail = next->detail;
    reply.isFinish = next->isFinish;
    reply.awardList = next->awardList;
    return reply;
}

RedeemCodeHandler::GetRedeemCodeAward::Reply RedeemCode(Session& session,
                                                        const RedeemCodeHandler::GetRedeemCodeAward& request) {
    const std::string code = Setting("giftCode");
    // Without a gift code in the settings, redeeming is off, and even an empty request is refused.
    if (code.empty() || ToLower(request.redeemCode) != ToLower(code)) return Refuse(unknownCode);
    // Stores the spelling of the setting and not that of the player, so another mix of capitals
    // does not count as a new code. The insert both tests and marks: it reports false when the
    // code was there already.
    if (!session.account->Of<Referral>().gifts.insert(code).second) return Refuse("IDS_Code_Used");
    auto reply = session.world.Starter<RedeemCodeHandler::GetRedeemCodeAward>();
    reply.awardList = HandOver(*session.account, reply.awardList);
    return reply;
}

}  // namespace

void AnswerReferral() {
    Handle<VirusHandler::GetVirusCode>(TellCode);
    Handle<VirusHandler::GetRecruitAward>(TellNewcomerAward);
    Handle<VirusHandler::InfectVirus>(EnterCode);
    Handle<VirusHandler::GetVirusList>(ListMissions);
    Handle<VirusHandler::ClearVirus>(ClaimMission);
    Handle<RedeemCodeHandler::GetRedeemCodeAward>(RedeemCode);
}

}  // namespace ZQ::Server
