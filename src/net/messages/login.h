/*
 * Defines the version and channel checks, the guest, third-party and password logins, registration
 * and account binding, each as a request struct tied to its reply type. The send helpers copy
 * their arguments into a request by position and pass it to Send with the callback; several add
 * the app version, platform or region from Constant themselves. The ways to log in, registration
 * included, share one reply, LoginReply, whose account data is JSON text that has to be parsed a
 * second time into LoginData. The version check, the channel check and the Game Center check have
 * replies without that text.
 */
#pragma once
// The checks before a login and the ways to log in.

#include "data/constant.h"
#include "net/message.h"

namespace ZQ::Protocol {

// The player's account as every login reply brings it.
struct LoginData {
    int numberID = 0;
    std::string nickname;
    int integral = 0;  // ladder points
    int grade = 0;
    int portrait = 0;
    int gold = 0, jewel = 0;
    int isGaming = 0;  // 1: a battle is still running
    int nextGuideStep = 0;
    int nextTrainingStep = 0;
    // This has to be read as a 64-bit number: a value such as 1700000000000 is far beyond the
    // 2,147,483,647 that a signed 32-bit int can hold.
    std::string serverTime;  // ms since 1970
    int isTowering = 0;      // 1: a tower climb is still open
    std::string monthCardRestTime, goldCardRestTime;
    int totalBattleCount1v1 = 0;
    bool lockUI = false;
    int vipGrade = 0;
    std::string registerTime;
};
// No reply has a LoginData member; the description serves the text in
// LoginReply::userBasicInfoStr. A new account field must be added both to the struct and to this
// list, or description-based reading will miss it.
BOOST_DESCRIBE_STRUCT(LoginData, (),
                      (numberID, nickname, integral, grade, portrait, gold, jewel, isGaming, nextGuideStep,
                       nextTrainingStep, serverTime, isTowering, monthCardRestTime, goldCardRestTime,
                       totalBattleCount1v1, lockUI, vipGrade, registerTime))

struct LoginReply : PlainReply {
    // Reading the reply yields just this text. The account fields appear only after the text
    // itself is parsed as JSON.
    std::string userBasicInfoStr;  // JSON: LoginData
};
BOOST_DESCRIBE_STRUCT(LoginReply, (PlainReply), (userBasicInfoStr))

// Who the player is to another login provider.
struct ThirdPartyLoginModel {
    // This struct travels as JSON text inside the authData of ThirdPartyLogin, not as a nested
    // object.
    std::string uid;
    std::string token;
    // The channel type is text here but an int in CheckWhiteList, so it needs converting between
    // the two, and the empty case has no number to convert to.
    std::string type;  // channel type number; empty where there is none
};
BOOST_DESCRIBE_STRUCT(ThirdPartyLoginModel, (), (uid, token, type))

namespace ServerResponseInterFace::SceneConnector::QuickLoginHandler {
struct VerifyDeviceVersion : PlainReply {
    // Each address is wrapped in an object with one field, so the list holds objects and not bare
    // texts. It can also be empty, which must be checked before taking the first entry.
    struct Url {
        std::string downLoadUrl;
    };
    List<Url> downLoadUrlArray;  // where an update is
};
// The nested type needs a description of its own, since describing the outer struct covers the
// list member but not the fields of its elements.
BOOST_DESCRIBE_STRUCT(VerifyDeviceVersion::Url, (), (downLoadUrl))
BOOST_DESCRIBE_STRUCT(VerifyDeviceVersion, (PlainReply), (downLoadUrlArray))

using CheckWhiteList = PlainReply;
using AppleLoginWithUniqueID = LoginReply;
using ThirdPartyLogin = LoginReply;

struct VerifyGameCenterToken : PlainReply {
    int needReLogin = 0;  // 1: that player has an account of its own
    std::string gameCenterID;
    std::string nickname;
    int grade = 0;
};
BOOST_DESCRIBE_STRUCT(VerifyGameCenterToken, (PlainReply), (needReLogin, gameCenterID, nickname, grade))

using BindThirdPartyAccount = PlainReply;
}  // namespace ServerResponseInterFace::SceneConnector::QuickLoginHandler

namespace ServerResponseInterFace::SceneConnector::UserHandler {
using Login = LoginReply;
using Register = LoginReply;
}  // namespace ServerResponseInterFace::SceneConnector::UserHandler

namespace ServerInterFace::SceneConnector::QuickLoginHandler {
struct VerifyDeviceVersion {
    static constexpr std::string_view InterfaceName = "sceneConnector.quickLoginHandler.verifyDeviceVersion";
    using Reply = ServerResponseInterFace::SceneConnector::QuickLoginHandler::VerifyDeviceVersion;
    std::string appVersion, resVersion;
    std::string platform;
    // The capital L sets this name apart from its neighbours. The description carries member names
    // exactly as spelled, so tidying the spelling would change the described name too. A channel
    // named abc with type 7 gives abc_7.
    std::string LoginChannel;  // channel name, "_", channel type number
    std::string region;        // the player's country
};
BOOST_DESCRIBE_STRUCT(VerifyDeviceVersion, (), (appVersion, resVersion, platform, LoginChannel, region))

struct CheckWhiteList {
    static constexpr std::string_view InterfaceName = "sceneConnector.quickLoginHandler.checkWhiteList";
    using Reply = ServerResponseInterFace::SceneConnector::QuickLoginHandler::CheckWhiteList;
    // This is a channel name, whereas the field of the same name in ThirdPartyLogin holds a
    // LoginWay name; the two aren't interchangeable.
    std::string thirdPartyPlatform;  // channel name
    int type = 0;                    // channel type number
};
BOOST_DESCRIBE_STRUCT(CheckWhiteList, (), (thirdPartyPlatform, type))

struct AppleLoginWithUniqueID {
    static constexpr std::string_view InterfaceName = "sceneConnector.quickLoginHandler.appleLoginWithUniqueID";
    using Reply = ServerResponseInterFace::SceneConnector::QuickLoginHandler::AppleLoginWithUniqueID;
    // The type decides how uniqueID is to be read, so both must be set together: a guest id sent
    // with type 1 would be taken for a device id.
    int type = 0;  // 1: uniqueID is the device's, 2: the guest id of an earlier login
    std::string uniqueID;
    std::string cFrom, region, appVersion;
};
BOOST_DESCRIBE_STRUCT(AppleLoginWithUniqueID, (), (type, uniqueID, cFrom, region, appVersion))

struct ThirdPartyLogin {
    static constexpr std::string_view InterfaceName = "sceneConnector.quickLoginHandler.thirdPartyLogin";
    using Reply = ServerResponseInterFace::SceneConnector::QuickLoginHandler::ThirdPartyLogin;
    std::string thirdPartyPlatform;  // LoginWay name
    std::string authData;            // JSON: ThirdPartyLoginModel
    std::string cFrom, region, appVersion;
};
BOOST_DESCRIBE_STRUCT(ThirdPartyLogin, (), (thirdPartyPlatform, authData, cFrom, region, appVersion))

struct VerifyGameCenterToken {
    static constexpr std::string_view InterfaceName = "sceneConnector.quickLoginHandler.verifyGameCenterToken";
    // Among the login requests just this one declares flags, so code that reads the member has to
    // cope with types that lack it. It is static and therefore no part of the data that is sent.
    static constexpr auto flags = Quiet;
    using Reply = ServerResponseInterFace::SceneConnector::QuickLoginHandler::VerifyGameCenterToken;
    std::string authString;
};
BOOST_DESCRIBE_STRUCT(VerifyGameCenterToken, (), (authString))

struct BindThirdPartyAccount {
    static constexpr std::string_view InterfaceName = "sceneConnector.quickLoginHandler.bindThirdPartyAccount";
    using Reply = ServerResponseInterFace::SceneConnector::QuickLoginHandler::BindThirdPartyAccount;
    std::string thirdPartyPlatform;
    std::string authData;
};
BOOST_DESCRIBE_STRUCT(BindThirdPartyAccount, (), (thirdPartyPlatform, authData))
}  // namespace ServerInterFace::SceneConnector::QuickLoginHandler

namespace ServerInterFace::SceneConnector::UserHandler {
// A password login names the platform but neither cFrom nor region, while Register carries those
// two and no platform. The positional braces in the helpers depend on this difference.
struct Login {
    static constexpr std::string_view InterfaceName = "sceneConnector.userHandler.login";
    using Reply = ServerResponseInterFace::SceneConnector::UserHandler::Login;
    std::string username;
    std::string password;  // MD5 digest, lower case
    std::string platform, appVersion;
};
BOOST_DESCRIBE_STRUCT(Login, (), (username, password, platform, appVersion))

struct Register {
    static constexpr std::string_view InterfaceName = "sceneConnector.userHandler.register";
    using Reply = ServerResponseInterFace::SceneConnector::UserHandler::Register;
    std::string username;
    std::string password;  // MD5 digest, lower case
    std::string region, cFrom, appVersion;
};
BOOST_DESCRIBE_STRUCT(Register, (), (username, password, region, cFrom, appVersion))
}  // namespace ServerInterFace::SceneConnector::UserHandler

}  // namespace ZQ::Protocol

namespace ZQ::PomeloMsgSender {

// All five arguments are texts and fill the struct in the same order, so two swapped ones would
// compile. The channel must already be joined with its type number, as nothing is appended here.
inline SendHandle SendVerifyDeviceVersion(
    const std::string& appVersion, const std::string& resVersion, const std::string& platform,
    const std::string& channel, const std::string& region,
    const ReplyTo<SceneConnector::QuickLoginHandler::VerifyDeviceVersion>& callback) {
    return Send(
        SceneConnector::QuickLoginHandler::VerifyDeviceVersion{appVersion, resVersion, platform, channel, region},
        callback);
}

// The name and the number go out as separate fields here, not joined with an underscore as in the
// version check.
inline SendHandle SendCheckWhiteList(const std::string& thirdPlatform, int type,
                                     const ReplyTo<SceneConnector::QuickLoginHandler::CheckWhiteList>& callback) {
    return Send(SceneConnector::QuickLoginHandler::CheckWhiteList{thirdPlatform, type}, callback);
}

// Despite its name, deviceID goes into uniqueID unchanged and holds a guest id when type is 2. The
// caller picks the matching pair; the app version is filled in here.
inline SendHandle SendGuestLogin(int type, const std::string& deviceID, const std::string& cFrom,
                                 const std::string& region,
                                 const ReplyTo<SceneConnector::QuickLoginHandler::AppleLoginWithUniqueID>& callback) {
    return Send(SceneConnector::QuickLoginHandler::AppleLoginWithUniqueID{type, deviceID, cFrom, region,
                                                                          Constant::APP_VERSION()},
                callback);
}

// The msg argument becomes authData as it stands, so the caller has to turn the
// ThirdPartyLoginModel into JSON first.
inline SendHandle SendThirdPlatfromLogin(const std::string& platform, const std::string& msg, const std::string& cFrom,
                                         const std::string& region,
                                         const ReplyTo<SceneConnector::QuickLoginHandler::ThirdPartyLogin>& callback) {
    return Send(
        SceneConnector::QuickLoginHandler::ThirdPartyLogin{platform, msg, cFrom, region, Constant::APP_VERSION()},
        callback);
}

// The text is sent as authString without being parsed or checked.
inline SendHandle SendVerifyGamecenter(
    const std::string& json, const ReplyTo<SceneConnector::QuickLoginHandler::VerifyGameCenterToken>& callback) {
    return Send(SceneConnector::QuickLoginHandler::VerifyGameCenterToken{json}, callback);
}

// The password is passed on as given and no digest is made here, so pwd must already be the
// lower-case MD5 text that the request expects.
inline SendHandle SendLogin(const std::string& userName, const std::string& pwd,
                            const ReplyTo<SceneConnector::UserHandler::Login>& callback) {
    return Send(SceneConnector::UserHandler::Login{userName, pwd, Constant::PLATFORM, Constant::APP_VERSION()},
                callback);
}

// The fixed region is sent in place of the argument.
inline SendHandle SendRegister(const std::string& userName, const std::string& pwd, const std::string& /*region*/,
                               const std::string& from,
                               const ReplyTo<SceneConnector::UserHandler::Register>& callback) {
    // The order is region, source, version, unlike Login, where the platform follows the password.
    // As in SendLogin, pwd must already be the digest.
    return Send(SceneConnector::UserHandler::Register{userName, pwd, Constant::REGION, from, Constant::APP_VERSION()},
                callback);
}

}  // namespace ZQ::PomeloMsgSender
