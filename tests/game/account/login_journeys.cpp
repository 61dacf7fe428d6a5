// The ways into the game, and what stops a player on them.

#include <algorithm>
#include <atomic>
#include <filesystem>

#include "base/file_helper.h"
#include "base/files.h"
#include "base/json.h"
#include "base/md5.h"
#include "base/text.h"
#include "data/ids_helper.h"
#include "data/version_mgr.h"
#include "engine/host.h"
#include "engine/input.h"
#include "engine/node.h"
#include "engine/sound.h"
#include "game/account/accout.h"
#include "game/account/login/login_model.h"
#include "game/account/login/register_ui.h"
#include "game/account/login_controller.h"
#include "game/account/login_scene_mgr.h"
#include "game/account/platforms/rh_sdk_listener.h"
#include "game/app/global_mgr.h"
#include "game/core/audio/audio_component.h"
#include "hand/other_game.h"
#include "http_answerer.h"
#include "journey.h"
#include "net/aes128_helper.h"
#include "net/http/http_helper.h"
#include "net/messages/login.h"
#include "net/messages/look_up.h"
#include "server/session.h"
#include "server/world.h"

namespace ZQ {
namespace {

using LoginJourney = Journey;
using PomeloMsgSender::Gate::GateHandler::GetSceneConnector;
using PomeloMsgSender::SceneConnector::QuickLoginHandler::CheckWhiteList;
using PomeloMsgSender::SceneConnector::QuickLoginHandler::ThirdPartyLogin;
using PomeloMsgSender::SceneConnector::QuickLoginHandler::VerifyDeviceVersion;

// The number of the player who has arrived.
int Arrive() {
    EXPECT_TRUE(Sees("MainUIPanel"));
    EXPECT_TRUE(Gone("LoginPanel"));
    ClosePopups();
    return Accout::numberID();
}

bool IsMusicPlaying() {
    return std::ranges::any_of(engine::Node::Top(), [](const engine::Node* node) {
        return node->Get<AudioComponent>() && node->Get<engine::SoundSource>()->playing();
    });
}

// Starts from the main screen with its music on, and ends at the login buttons, where a further
// login can begin.
void LogOut() {
    EXPECT_TRUE(IsMusicPlaying());
    Tap("SettingButton");
    Tap("SettingPanel/logoutBtn");
    EXPECT_TRUE(Sees("channelLoginBtn"));
    EXPECT_FALSE(IsMusicPlaying()) << "that of the main screen ends with it";
}

// Presses the button and does not wait for the outcome, so that callers can expect either the main
// screen or a refusal.
void RegisterAs(const std::string& name, const std::string& password) {
    Tap("editorRegister");
    TypeInto("RegisterBox/accountLabel", name);
    TypeInto("RegisterBox/pwdLabel", password);
    TypeInto("RegisterBox/pwdRepeatLabel", password);
    Tap("RegisterBox/registerBtn");
}

void LogInAs(const std::string& name, const std::string& password) {
    Tap("editorLoginBtn");
    TypeInto("LoginBox/accountLabel", name);
    TypeInto("LoginBox/pwdLabel", password);
    Tap("LoginBox/loginBTN");
}

// Builds the verdict with code 3, which sends the client to the answerer's address for an update.
// The folder 9 is the version that AnswerUpdate lists.
std::string UpdateFrom(const HttpAnswerer& resources) {
    return Str(R"({"code":3,"downLoadUrlArray":[{"downLoadUrl":")", resources.url(), R"(/9"}]})");
}

// One table is the whole update.
std::string AnswerUpdate(const HttpAnswerer::Request& request, const std::string& path, const std::string& table) {
    // Serves two kinds of request: for VersionFile.txt a list with path, digest and version of the
    // table, for anything else the table itself. The digest is taken from the same text that is
    // delivered, so that the download matches its entry in the list.
    const bool isList = request.path().ends_with("VersionFile.txt");
    return HttpAnswerer::Success(isList ? Str(path, ",", Md5Hex(table), ",9\n9,12.0") : table);
}

std::string RecordFile() { return FileHelper::GetPath("Userinfo"); }

TEST_F(LoginJourney, OneButtonLeadsInAndTheNextStartNeedsNone) {
    LogIn([](Server::Account& account) { account.info.gold = 123456; });
    const int player = Accout::numberID();
    // 123456 / 10000 is 12.3456, and the display cuts it to 12.34 without rounding up.
    EXPECT_TRUE(Shows("MainUIPanel/gold", "12.34w"));
    EXPECT_EQ(LoginSceneMgr::instacne, nullptr);
    Restart();
    EXPECT_EQ(Accout::numberID(), player);
}

TEST_F(LoginJourney, EachWayIsAnAccountOfItsOwn) {
    LogIn([](Server::Account& account) { account.info.nickname = "Colombina"; });
    const int ofChannel = Accout::numberID();
    LogOut();
    RegisterAs("pierrot", "secret1");
    const int named = Arrive();
    EXPECT_NE(named, ofChannel);
    EXPECT_NE(TextOf("MainUIPanel/nickName"), "Colombina");
    // The record on disk is searched for the name and for the digest of the password: neither may
    // stand there in plain text.
    const std::string record = *ReadWholeFile(RecordFile());
    EXPECT_EQ(record.find("pierrot"), record.npos);
    EXPECT_EQ(record.find(Md5Hex("secret1")), record.npos);

    LogOut();
    Tap("iOSLoginBtn");
    const int guest = Arrive();
    EXPECT_TRUE(guest != named && guest != ofChannel);

    LogOut();
    Tap("editorLoginBtn");
    Tap("LoginBox/loginBTN");  // with the name and the digest that the record has filled in
    EXPECT_EQ(Arrive(), named);

    LogOut();
    Tap("editorRegister");
    Tap("RegisterBox/closeBtn");
    Tap("channelLoginBtn");  // whatever was pressed before it
    EXPECT_EQ(Arrive(), ofChannel);
}

TEST_F(LoginJourney, MistakesEndAtTheButtons) {
    Start();
    RegisterAs("pierrot", "secret1");
    const int named = Arrive();
    LogOut();
    RegisterAs("pierrot", "another");
    EXPECT_TRUE(Toast("IDS_User_AccountExisted"));
    // The note must be gone, or the next Toast could meet the old one.
    EXPECT_TRUE(Gone("Notes"));
    LogInAs("pierrot", "another");
    EXPECT_TRUE(Toast("IDS_User_PwdWrong"));
    LogInAs("pierrot", "secret1");
    EXPECT_EQ(Arrive(), named);
}

TEST_F(LoginJourney, WhoLogsInUnderAnotherNameTypesHisPassword) {
    Start();
    RegisterAs("pierrot", "secret1");
    const int pierrot = Arrive();
    LogOut();
    // Harlequin comes last, so the login box opens with his name and the digest of his password.
    RegisterAs("harlequin", "secret2");
    Arrive();
    LogOut();
    Tap("editorLoginBtn");
    TypeInto("LoginBox/accountLabel", "pierrot");
    // Types by hand instead of with TypeInto, because the field still holds harlequin's digest:
    // what is typed must take its place and not be added to it.
    Tap("LoginBox/pwdLabel");
    engine::Input::Type("secret1");  // into the field as it stands
    Tap("LoginBox/loginBTN");
    EXPECT_EQ(Arrive(), pierrot);
}

TEST_F(LoginJourney, TheLogOfDevelopersTellsNobodyHowToLogIn) {
    Set("scene", "Developer");
    Set("verbose", "1");
    for (const char* level : {"Log ", "Warning ", "Error "}) Announce(level);
    Start();
    RegisterAs("pierrot", "secret1");
    Arrive();
    PressDeveloperButton("Game Center");
    // A reference to the live record, so that the Until below sees guestID arrive. The search for
    // secrets waits for that.
    const LoginUserInfo& record = *LoginController::instance->loginModel()->loginUserInfo();
    ASSERT_TRUE(Until([&] { return record.guestID && WasLogged("Log Login: Recv GameCenterID"); }));
    for (const std::string& secret : {std::string("secret1"), *record.lastLoginPwd, *record.guestID})
        EXPECT_FALSE(WasLogged(secret)) << secret;
}

TEST_F(LoginJourney, ADamagedRecordCountsAsNone) {
    LogIn();
    std::string record = *ReadWholeFile(RecordFile());
    // Flips a single bit in the middle and keeps the length; even that must make the record
    // invalid as a whole.
    record[record.size() / 2] ^= 1;
    WriteWholeFile(RecordFile(), record);
    Quit();
    Announce("damaged, or of another device");
    LogIn();
}

TEST_F(LoginJourney, WhoseKeyIsDamagedGetsNoOtherAccount) {
    const auto accounts = [] {
        std::size_t count = 0;
        OnServer([&](Server::World& world) { count = world.accounts().size(); });
        return count;
    };
    Set("home", HomePath() + "/new");  // a folder that no journey before this one has used
    LogIn();
    const int player = Accout::numberID();
    const std::size_t before = accounts();
    const std::string whole = *ReadWholeFile(engine::DeviceFile());
    Quit();
    Set("home", HomePath() + "/moved");
    // Loses the last five characters, so the file is there but incomplete, which must not be
    // treated like a missing one that may be made anew.
    const std::string damaged = whole.substr(0, whole.size() - 5);
    WriteWholeFile(engine::DeviceFile(), damaged);
    Announce("device.json is damaged");
    Start();
    for (const char* button : {"channelLoginBtn", "iOSLoginBtn"}) {
        Tap(button);
        // The window names the file, so the player knows what to restore.
        EXPECT_TRUE(Mentions("ServerNotRun/tipsLabel", engine::DeviceFile()));
        Picture("damaged key");
        Tap("serverNotRunBTN");
    }
    EXPECT_EQ(accounts(), before);
    // Had the game written a new key over the damaged one, the player would be cut off from his
    // account.
    EXPECT_EQ(ReadWholeFile(engine::DeviceFile()), damaged);
    WriteWholeFile(engine::DeviceFile(), whole);
    Tap("channelLoginBtn");
    EXPECT_EQ(Arrive(), player);
}

TEST_F(LoginJourney, ACheckThatKeepsFailingEndsInAWindow) {
    Start();
    Refuse<VerifyDeviceVersion>("", 0, always);
    Tap("channelLoginBtn");
    // For 20 seconds the client may keep trying without giving up; the tap that follows then waits
    // for the window to come.
    Wait(20);
    EXPECT_FALSE(Find("NetErrorInfoUI_LoginFailed"));
    Tap("NetErrorInfoUI_LoginFailed/confirm");
    Allow<VerifyDeviceVersion>();
    LogIn();
}

TEST_F(LoginJourney, AServerThatFallsSilentIsAskedAgainAndThenGivenUp) {
    // Tries four requests of a login in turn, each silenced in a new start, so that a step that
    // waits forever would show up under its route in the trace.
    for (const std::string_view route : {GetSceneConnector::InterfaceName, CheckWhiteList::InterfaceName,
                                         VerifyDeviceVersion::InterfaceName, ThirdPartyLogin::InterfaceName}) {
        SCOPED_TRACE(route);
        Start();
        LoseReply(route, always);
        Tap("channelLoginBtn");
        ASSERT_TRUE(Sees("NetErrorInfoUI_LoginFailed", 40));
        Allow(route);
        Tap("NetErrorInfoUI_LoginFailed/confirm");
        Quit();
    }
    LoseReply<ThirdPartyLogin>();
    LogIn();

    // The same loss during a reconnection; that the shop can be opened after 16 seconds shows that
    // the main screen is free again.
    LoseReply<ThirdPartyLogin>();
    Cut();
    Wait(16);
    Tap("ShopButton");
    Tap("ShopPanel/backBtn");
}

TEST_F(LoginJourney, ALossNeverLeadsIntoTheFormerAccount) {
    LogIn();
    LogOut();
    CutAt<PomeloMsgSender::SceneConnector::UserHandler::Register>();
    RegisterAs("pierrot", "secret1");
    EXPECT_TRUE(Sees("NetErrorInfoUI_LoginFailed"));
    Tap("NetErrorInfoUI_LoginFailed/confirm");

    Refuse<VerifyDeviceVersion>("", 12);  // which leaves the connection standing
    Tap("channelLoginBtn");
    EXPECT_TRUE(Toast("IDS_CLIENT_BIG_VERSION"));
    // The connection is still open after the refusal. Its end must not start a reconnection, which
    // would log into the former account.
    PomeloStatueMgr::DisconnectAll("idle");
    EXPECT_FALSE(Until([] { return Find("MainUIPanel") != nullptr; }, 5));

    // Holds the login open in its last request, so that the disconnection comes in the middle of
    // it.
    Ignore<ThirdPartyLogin>();
    Tap("channelLoginBtn", 3);
    PomeloStatueMgr::DisconnectAll("ServerMaintaining");
    EXPECT_TRUE(Toast(IDSHelper::GetText("ServerMaintaining")));
    LogIn();
}

TEST_F(LoginJourney, AnAccountThatIsStillInUseIsTriedAgain) {
    Start();
    // Two refusals with code 11, so the third attempt gets in.
    Refuse<ThirdPartyLogin>("", 11, 2);
    Tap("channelLoginBtn");
    EXPECT_TRUE(Sees("FakeLockUI"));
    Arrive();

    Refuse<ThirdPartyLogin>("", 11);
    Cut();
    EXPECT_TRUE(Sees("FakeLockUI"));
    EXPECT_FALSE(Find("NetErrorInfoUI_LoginFailed"));
    Wait(6);
    OnAccount([](Server::Account& account) { EXPECT_TRUE(account.scene); });
    EXPECT_TRUE(CanTouch("SettingButton"));
}

TEST_F(LoginJourney, VersionsThatMayNotPlaySaySo) {
    const std::pair<const char*, const char*> windows[] = {
        {R"({"code":2,"downLoadUrlArray":[{"downLoadUrl":"https://store.example"}]})", "VersionUpdateUI"},
        {R"({"code":7,"errorMsg":"{\"title\":\"Closed\",\"content\":\"Until noon\"}"})", "ServerNotRun{Until noon}"},
    };
    // Code 7 carries its text as JSON inside a JSON string, so it has to be parsed twice before
    // Until noon can be shown.
    for (const auto& [verdict, window] : windows) {
        Start();
        Answer<VerifyDeviceVersion>(verdict);
        Tap("channelLoginBtn");
        EXPECT_TRUE(Sees(window));
        Quit();
    }
    Start();
    const std::pair<int, const char*> toasts[] = {
        {12, "IDS_CLIENT_BIG_VERSION"}, {2, "IDS_Update_Client"}, {3, "IDS_NEED_UPDTE_RESROUCES"}};
    // Here the check is refused instead of answered and no address comes along, so a toast has to
    // do and the buttons stay.
    for (const auto& [code, toast] : toasts) {
        Refuse<VerifyDeviceVersion>("", code);  // without an address
        Tap("channelLoginBtn");
        EXPECT_TRUE(Toast(toast));
        EXPECT_TRUE(Gone("Notes"));
    }
    LogIn();
}

TEST_F(LoginJourney, AReconnectionThatFailsOrNeedsAnUpdateSaysSo) {
    LogIn();
    const std::pair<void (*)(), float> troubles[] = {{[] { Ignore<CheckWhiteList>(always); }, 80},
                                                     {[] { CutAt<CheckWhiteList>(always); }, 20},
                                                     {[] { CutAt<ThirdPartyLogin>(always); }, 20},
                                                     {[] { Refuse<CheckWhiteList>("", 0, always); }, 20}};
    // The seconds are the longest wait for the window: silence gets 80, since it is noticed by
    // timeouts alone, while cuts and refusals get 20.
    for (const auto& [makeTrouble, seconds] : troubles) {
        makeTrouble();
        // The first round has no window yet and begins with a cut; later rounds start from the
        // window that the round before has left open.
        Find("NetErrorInfoUI_2") ? Tap("NetErrorInfoUI_2/retry") : Cut();
        ASSERT_TRUE(Sees("NetErrorInfoUI_2", seconds));
        Allow<CheckWhiteList>();
        Allow<ThirdPartyLogin>();
    }
    Refuse<VerifyDeviceVersion>("", static_cast<int>(PomeloCode::RES_VERSION_ERROR));
    Tap("NetErrorInfoUI_2/retry");
    Tap("VersionSamllUpdateUI/updateBTN");
    LogIn();
}

TEST_F(LoginJourney, AFailedSignInOfTheChannelEndsAtTheButtons) {
    LogIn();
    Quit();
    Start();
    // After one login the next start signs in by itself, and it is this sign-in that meets the
    // answer no. Other calls to the host get an empty answer.
    engine::Host::Current().answer = [](const engine::HostCall& call) { return call.method == "Login" ? "no" : ""; };
    EXPECT_TRUE(Sees("channelLoginBtn"));
    engine::Host::Current().answer = nullptr;
    LogIn();
}

TEST_F(LoginJourney, TheLoginWindowDoesNotCloseOverANewLogin) {
    Start();
    Tap("channelLoginBtn");
    // Catches the moment when the main screen is there and the login window has not yet closed.
    ASSERT_TRUE(Until([] { return Find("MainUIPanel") != nullptr; }));
    ASSERT_TRUE(Find("LoginPanel"));
    GlobalMgr::instance->BackToLogin();
    // Long enough for the former window's closing to end; it must not take the new login scene
    // with it.
    Wait(3);
    EXPECT_TRUE(LoginSceneMgr::instacne);
    LogIn();
}

TEST_F(LoginJourney, DevelopersSignInThroughEveryService) {
    Set("scene", "Developer");
    Start();
    EXPECT_TRUE(Sees("channelLoginBtn"));
    PressDeveloperButton("WeChat fails");
    EXPECT_TRUE(Toast("WeChat Login Failed 40029"));
    EXPECT_TRUE(Gone("Notes"));
    PressDeveloperButton("QQ fails");
    EXPECT_TRUE(Toast("QQ Login Failed 100030"));
    PressDeveloperButton("Channel fails");

    PressDeveloperButton("WeChat");
    const int ofWeChat = Arrive();
    LogOut();
    PressDeveloperButton("WeChat refreshes");
    EXPECT_EQ(Arrive(), ofWeChat);
    LogOut();
    PressDeveloperButton("QQ");
    EXPECT_NE(Arrive(), ofWeChat);
    LogOut();
    LogIn();
    const int ofDevice = Accout::numberID();

    PressDeveloperButton("Channel switches account");
    EXPECT_TRUE(Sees("LoginPanel"));
    const int switched = Arrive();
    EXPECT_NE(switched, ofDevice);
    PressDeveloperButton("Rh session");
    PressDeveloperButton("Rh fails");
    PressDeveloperButton("Rh switches account");
    EXPECT_TRUE(RhSDKListener::instance->IsSwitch());
    EXPECT_EQ(RhSDKListener::instance->UserMsg(), "rh-developer");
    EXPECT_TRUE(Sees("LoginPanel"));
    EXPECT_EQ(Arrive(), switched);
    PressDeveloperButton("Rh exit");
    Tap("QuitGameConfirmUI/cancleBtn");

    // Declared before the server, whose handler counts in it, and atomic because requests are
    // answered outside the journey's own thread.
    std::atomic<int> gifts = 0;
    const HttpAnswerer server([&gifts, key = "toytable202400"](const HttpAnswerer::Request& request) {
        const auto envelope = FromJson<std::map<std::string, std::string>>(request.body).value();
        const auto asked = AES128Helper::Decrypt(envelope.at("msg"), key).value_or("");
        // A request counts when its decrypted message begins with the InterfaceName that its path
        // names: for /a.b that is {"InterfaceName":"a.b". One that cannot be decrypted becomes an
        // empty text and adds 0.
        gifts += asked.starts_with(Str(R"({"InterfaceName":")", request.path().substr(1), '"'));
        return HttpAnswerer::Success(Str(R"({"msg":")", AES128Helper::Encrypt(R"({"code":1})", key), "\"}"));
    });
    HttpHelper::Instance()->URL(server.url());
    for (const char* button : {"Toggle", "GetCard", "500Gold", "500Diamond"}) PressDeveloperButton(button);
    EXPECT_TRUE(UntilInRealTime([&gifts] { return gifts == 3; }));
}

TEST_F(LoginJourney, GameCenterKeepsAGuestAndOffersHimToTheNextDevice) {
    Set("scene", "Developer");
    OtherGame firstDevice;
    // The first device is a game of its own, and what is to happen there goes through Do, which
    // hands back the player's number.
    const int first = firstDevice.Do([] {
        Start();
        Tap("iOSLoginBtn");
        const int number = Arrive();
        PressDeveloperButton("Game Center");
        return number;
    });
    Cut(first);  // the login after it writes the record again
    firstDevice.Do([] {
        Wait(3);
        EXPECT_TRUE(Gone("WaitPanel"));
        EXPECT_TRUE(LoginController::instance->loginModel()->loginUserInfo()->guestID);
        return 0;
    });

    Start();
    Tap("iOSLoginBtn");
    const int second = Arrive();
    EXPECT_NE(second, first);
    PressDeveloperButton("Game Center");
    // Cancelling keeps the second guest; confirming, below, leads back to the login and from there
    // into the first guest's account.
    Tap("TipsWindow/cancel");
    EXPECT_TRUE(Gone("TipsWindow"));
    EXPECT_EQ(Accout::numberID(), second);
    PressDeveloperButton("Game Center");
    Tap("TipsWindow/confirm");
    EXPECT_TRUE(Sees("LoginPanel"));
    EXPECT_EQ(Arrive(), first);
}

TEST_F(LoginJourney, ARegistrationGoesOnAfterAnUpdateWithItsTables) {
    Start();
    const std::string path = "prefabs/staticdata/sdtext.json", word = Text("IDS_Main_Shop");
    std::string table = *ReadWholeFile(BundleFile(path));
    // Quotes on both sides keep longer texts that merely contain the word as they are. The loop
    // ends because a replaced entry no longer matches.
    for (std::size_t at; (at = table.find('"' + word + '"')) != table.npos;)
        table.replace(at + 1, word.size(), "Bazaar");
    HttpAnswerer resources([&](const auto& request) { return AnswerUpdate(request, path, table); });
    Answer<VerifyDeviceVersion>(UpdateFrom(resources));
    RegisterAs("pierrot", "secret1");
    // The download runs over a real connection, so the wait follows the real clock and not that of
    // the game.
    EXPECT_TRUE(UntilInRealTime([] { return Find("MainUIPanel") != nullptr; }));
    Arrive();
    EXPECT_TRUE(Shows("ShopButton", "Bazaar"));

    Quit();
    std::filesystem::remove_all(PersistentPath());
    LogIn();  // other tests want the texts of content/
}

TEST_F(LoginJourney, ALoginGoesOnAfterAnUpdateUnlessThatIsAskedForAgain) {
    const std::string path = "prefabs/staticdata/sdtext.json";
    // With 2 the check asks for the update again after it has been loaded, and the login must end
    // in a window instead of loading forever; with 1 it goes on to the main screen.
    for (const int times : {2, 1}) {
        Start();
        const std::string table = *ReadWholeFile(BundleFile(path));
        HttpAnswerer resources([&](const auto& request) { return AnswerUpdate(request, path, table); });
        Answer<VerifyDeviceVersion>(UpdateFrom(resources), times);
        Tap("channelLoginBtn");
        const char* end = times == 1 ? "MainUIPanel" : "NetErrorInfoUI_LoginFailed";
        EXPECT_TRUE(UntilInRealTime([end] { return Find(end) != nullptr; })) << end;
        Quit();
        std::filesystem::remove_all(PersistentPath());
    }
    LogIn();
}

TEST_F(LoginJourney, AnUpdateThatEndsBehindTheButtonsLogsNobodyIn) {
    LogIn();
    LogOut();
    const std::string path = "prefabs/staticdata/sdtext.json", table = *ReadWholeFile(BundleFile(path));
    std::atomic<bool> isSlow = true;
    HttpAnswerer resources([&](const auto& request) {
        // Blocks the download while isSlow is true. The checks before the release are EXPECTs,
        // which do not leave the test, so the handler is sure to be let go.
        isSlow.wait(true);
        return AnswerUpdate(request, path, table);
    });
    Answer<VerifyDeviceVersion>(UpdateFrom(resources));
    Tap("channelLoginBtn", 2);
    PomeloStatueMgr::DisconnectAll("DupLogin");
    EXPECT_TRUE(Sees("channelLoginBtn"));
    isSlow = false;
    isSlow.notify_all();
    // The update itself still completes, though nobody is logged in by it.
    EXPECT_TRUE(UntilInRealTime([&] { return VersionMgr::instance->CheckFileIsInVersionFile(path); }));
    EXPECT_FALSE(Until([] { return Find("MainUIPanel") != nullptr; }, 5));
    Tap("channelLoginBtn");
    Arrive();

    Quit();
    std::filesystem::remove_all(PersistentPath());
    LogIn();
}

TEST(Registration, NamesAndPasswordsHaveRules) {
    // Lengths of 3 to 18 pass: ab with 2 and the text of 19 digits are refused, a_1 and that of 18
    // digits are not. An underscore may stand inside but not in front, and a line break at the end
    // is caught as well. An empty objection means that the text is accepted.
    const std::pair<const char*, const char*> cases[] = {
        {"ab", "IDS_UserName_Length"}, {"1234567890123456789", "IDS_UserName_Length"},
        {"_ab", "IDS_UserName_Limit"}, {"abc\n", "IDS_UserName_Limit"},
        {"a b", "IDS_UserName_Limit"}, {"a_1", ""},
        {"123456789012345678", ""},
    };
    for (const auto& [text, objection] : cases) EXPECT_EQ(RegisterUI::Objection(text), objection) << text;
}

}  // namespace
}  // namespace ZQ
