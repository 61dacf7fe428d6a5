/*
 * Finds or creates the player behind an outside identity and logs the session in as that player.
 * Each way in builds a string with a prefix of its own, under whose fingerprint the Identity
 * record is kept, and hands it to Login. Login itself checks no password and welcomes whoever is
 * unknown, so the checks have to come before it: LoginByName compares the hash first, and
 * RegisterName stores the identity first. BindGuest works on a session that already has an
 * account.
 */
#include "net/messages/login.h"

#include "base/json.h"
#include "base/text.h"
#include "net/aes128_helper.h"
#include "server/guide.h"
#include "server/secrets.h"
#include "server/world.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;
using Protocol::LoginReply;

constexpr const char* loginFailed = "IDS_Network_Login_Failed";

// Who a player is outside: a device, an account elsewhere, a name with its password.
struct Identity {
    static constexpr std::string_view keptAs = "identity";
    int numberID = 0;
    // Both stay empty for a device or an account elsewhere.
    std::string salt, hash;  // of the digest that a client sends for a password
};
BOOST_DESCRIBE_STRUCT(Identity, (), (numberID, salt, hash))

std::optional<Identity>& IdentityOf(World& world, const std::string& who) {
    // The prefix is part of what is fingerprinted, so "guest 5" and "device 5" are two identities.
    // An unknown one comes back as an empty optional, which the caller may fill.
    return world.Under<Identity>(Fingerprint(who));
}

int WelcomeNewcomer(World& world) {
    Account& newcomer = world.NewAccount();
    BeginGuide(newcomer);
    // Comes after the guide has begun, so the hook finds the newcomer with its guide in place.
    if (world.prepareNewcomer) world.prepareNewcomer(newcomer);
    return newcomer.info.numberID;
}

LoginReply Login(Session& session, const std::string& who) {
    World& world = session.world;
    std::optional<Identity>& identity = IdentityOf(world, who);
    // The first login of a device or an outside account creates its player here; a later one finds
    // the number again.
    if (!identity) identity = {WelcomeNewcomer(world)};
    // An identity whose player cannot be found is refused and does not get a new one.
    if (!world.FindAccount(identity->numberID)) return Refuse(loginFailed);
    Account& account = *world.FindAccount(identity->numberID);
    world.Login(session, account);
    // Set just before the info is turned into JSON, so the reply carries the present time.
    account.info.serverTime = Str(world.now());
    return {Done, ToJson(account.info)};
}

LoginReply LoginAsGuest(Session& session, const QuickLoginHandler::AppleLoginWithUniqueID& request) {
    if (request.uniqueID.empty()) return Refuse(loginFailed);
    // Type 2 looks under the prefix that BindGuest writes to, so a request with the id from its
    // reply reaches the bound player. The same id with another type leads to a different player.
    return Login(session, Str(request.type == 2 ? "guest " : "device ", request.uniqueID));
}

LoginReply LoginFromElsewhere(Session& session, const QuickLoginHandler::ThirdPartyLogin& request) {
    const auto player = FromJson<Protocol::ThirdPartyLoginModel>(request.authData);
    if (!player || player->uid.empty()) return Refuse(loginFailed);
    // The platform is part of the identity, so the same uid on two platforms means two players.
    return Login(session, Str("of ", request.thirdPartyPlatform, " ", player->uid));
}

// An unknown name is told as a wrong password is.
LoginReply LoginByName(Session& session, const UserHandler::Login& request) {
    if (request.username.empty() || request.password.empty()) return Refuse(loginFailed);
    const std::string who = Str("name ", request.username);
    const std::optional<Identity>& known = IdentityOf(session.world, who);
    // The salt stored at registration goes into the hash again, since the same password gives a
    // matching hash only with the same salt.
    if (!known || known->hash != SlowHash(request.password, known->salt)) return Refuse("IDS_User_PwdWrong");
    return Login(session, who);
}

LoginReply RegisterName(Session& session, const UserHandler::Register& request) {
    if (request.username.empty() || request.password.empty()) return Refuse(loginFailed);
    const std::string who = Str("name ", request.username);
    // Without this, registering a taken name would replace its password and its player.
    if (IdentityOf(session.world, who)) return Refuse("IDS_User_AccountExisted");
    const std::string salt = NewSalt(), hash = SlowHash(request.password, salt);
    // Checked before a newcomer is made, so a refusal leaves no player without an identity, and
    // LoginByName has no empty hash to compare with.
    if (hash.empty()) return Refuse(loginFailed);
    // Stored before the call to Login, which would otherwise take the name for unknown and make a
    // second player.
    IdentityOf(session.world, who) = {WelcomeNewcomer(session.world), salt, hash};
    return Login(session, who);
}

// From now on the guest is known by that account elsewhere, unless it has a player already.
QuickLoginHandler::VerifyGameCenterToken::Reply BindGuest(Session& session,
                                                          const QuickLoginHandler::VerifyGameCenterToken& request) {
    if (request.authString.empty()) return Refuse(loginFailed);
    const std::string id = AES128Helper::getMD5(request.authString);
    std::optional<Identity>& guest = IdentityOf(session.world, Str("guest ", id));
    // The first to bind an id keeps it; a later session does not take it over.
    if (!guest) guest = {session.account->info.numberID};
    const Account* player = session.world.FindAccount(guest->numberID);
    if (!player) return Refuse(loginFailed);
    // The second value is true if the id belongs to a player other than the session's. Nickname
    // and grade are those of the id's player, so in that case they describe the other one.
    return {Done, player != session.account, id, player->info.nickname, player->info.grade};
}

// For requests that need no more than Done; the template gives each its own type of reply.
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
    // Registered without Access::Everyone, because BindGuest reads session.account.
    Handle<QuickLoginHandler::VerifyGameCenterToken>(BindGuest);
}

}  // namespace ZQ::Server
