#include "net/messages/login.h"

#include "base/json.h"
#include "base/text.h"
#include "net/aes128_helper.h"
#include "server/guide.h"
#include "server/world.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;
using Protocol::LoginReply;

constexpr const char* loginFailed = "IDS_Network_Login_Failed";

// Who a player is outside: a device, an account elsewhere, a name with its password.
struct Identities {
    std::map<std::string, int> numbers;
    std::map<std::string, std::string> passwords;  // digests by name
};

LoginReply Login(Session& session, const std::string& identity) {
    World& world = session.world;
    int& number = world.Of<Identities>().numbers[identity];
    if (!number) {
        Account& newcomer = world.NewAccount();
        newcomer.info.nextGuideStep = FirstGuideStep();
        if (world.prepareNewcomer) world.prepareNewcomer(newcomer);
        number = newcomer.info.numberID;
    }
    Account& account = *world.FindAccount(number);
    world.Login(session, account);
    account.info.serverTime = Str(world.now());
    return {Done, ToJson(account.info)};
}

LoginReply LoginAsGuest(Session& session, const QuickLoginHandler::AppleLoginWithUniqueID& request) {
    if (request.uniqueID.empty()) return Refuse(loginFailed);
    return Login(session, Str(request.type == 2 ? "guest " : "device ", request.uniqueID));
}

LoginReply LoginFromElsewhere(Session& session, const QuickLoginHandler::ThirdPartyLogin& request) {
    const auto player = FromJson<Protocol::ThirdPartyLoginModel>(request.authData);
    if (!player || player->uid.empty()) return Refuse(loginFailed);
    return Login(session, Str("of ", request.thirdPartyPlatform, " ", player->uid));
}

// Unknown names are welcome: the server has forgotten them all whenever it starts.
LoginReply LoginByName(Session& session, const UserHandler::Login& request) {
    if (request.username.empty() || request.password.empty()) return Refuse(loginFailed);
    const auto known = session.world.Of<Identities>().passwords.emplace(request.username, request.password).first;
    if (known->second != request.password) return Refuse("IDS_User_PwdWrong");
    return Login(session, Str("name ", request.username));
}

LoginReply RegisterName(Session& session, const UserHandler::Register& request) {
    if (session.world.Of<Identities>().passwords.contains(request.username)) return Refuse("IDS_User_AccountExisted");
    return LoginByName(session, {request.username, request.password});
}

// From now on the guest is known by that account elsewhere, unless it has a player already.
QuickLoginHandler::VerifyGameCenterToken::Reply BindGuest(Session& session,
                                                          const QuickLoginHandler::VerifyGameCenterToken& request) {
    if (request.authString.empty()) return Refuse(loginFailed);
    const std::string id = AES128Helper::getMD5(request.authString);
    auto& numbers = session.world.Of<Identities>().numbers;
    const int number = numbers.emplace(Str("guest ", id), session.account->info.numberID).first->second;
    const Protocol::LoginData& player = session.world.FindAccount(number)->info;
    return {Done, number != session.account->info.numberID, id, player.nickname, player.grade};
}

template <class Request>
typename Request::Reply Agree(Session&, const Request&) {
    return {Done};
}

}  // namespace

void AnswerLogin() {
    Handle<QuickLoginHandler::CheckWhiteList>(Agree, Access::Everyone);
    Handle<QuickLoginHandler::VerifyDeviceVersion>(Agree, Access::Everyone);
    Handle<QuickLoginHandler::AppleLoginWithUniqueID>(LoginAsGuest, Access::Everyone);
    Handle<QuickLoginHandler::ThirdPartyLogin>(LoginFromElsewhere, Access::Everyone);
    Handle<UserHandler::Login>(LoginByName, Access::Everyone);
    Handle<UserHandler::Register>(RegisterName, Access::Everyone);
    Handle<QuickLoginHandler::VerifyGameCenterToken>(BindGuest);
}

}  // namespace ZQ::Server
