// Dialogs, by the player's finger.

#include "base/log.h"
#include "data/constant.h"
#include "game/app/game_state_controller.h"
#include "game/app/start_game.h"
#include "game/core/dialogs/common_confirm_ui.h"
#include "game/core/dialogs/error_info_box.h"
#include "game/core/dialogs/help_window.h"
#include "game/core/dialogs/quit_game_confirm_ui.h"
#include "game_screen.h"

namespace ZQ {
namespace {

using engine::Node;
using testing::ElementsAre;

// Opens dialogs through their controllers, answers them, and checks which callback ran and whether
// the window was hidden, kept or destroyed. The fixture tests find a window below root by its
// name, Tap its buttons and Wait 0.4 seconds for it to open or close. The last test runs the
// started game instead, clicks the buttons directly and looks at the game state that follows.
class Dialogs : public GameScreen {};

TEST_F(Dialogs, AConfirmedQuestionRunsItsLastCallbackOnce) {
    std::vector<std::string> ran;
    // The callback outlives this call, so it copies the name pointer and refers only to ran, which
    // lives as long as the test.
    const auto ask = [&](const char* name) {
        CommonConfirmUIHelper::OpenCommonConfirmUI("IDS_Horn_Not_Enough_Title", "as it stands",
                                                   [&ran, name] { ran.push_back(name); });
        Wait(0.4f);
        return root->Child("CommonConfirmUI");
    };
    const Node* dialog = ask("first");
    EXPECT_EQ(TextOf(dialog, "titleLabel"), IDSHelper::GetText("IDS_Horn_Not_Enough_Title"));
    EXPECT_EQ(TextOf(dialog, "contentLabel"), "as it stands");
    // Neither way of refusing may run the callback; the single entry in ran proves it further
    // down. Each round asks again, so the loop ends with the window open and "first" still
    // pending.
    for (const char* no : {"cancleBtn", "closeBtn"}) {
        Tap(dialog, no);
        Wait(0.4f);
        EXPECT_FALSE(dialog->active());
        EXPECT_EQ(ask("first"), dialog) << "the same window is kept";
    }
    // Asked over an open question, so the pending callback is replaced: confirming adds "second"
    // and not "first".
    ask("second");
    Tap(dialog, "confirmBtn");
    Tap(dialog, "confirmBtn");  // while it closes
    Wait(0.4f);
    EXPECT_FALSE(dialog->active());
    EXPECT_THAT(ran, ElementsAre("second"));

    const auto askNext = [&] { CommonConfirmUIHelper::OpenCommonConfirmUI("", "", [&] { ran.push_back("next"); }); };
    // Confirming opens the next question in the same window. The second tap comes before that
    // question has had time to appear and must not answer it, or ran would gain "next".
    CommonConfirmUIHelper::OpenCommonConfirmUI("", "", askNext);
    Wait(0.4f);
    Tap(dialog, "confirmBtn");
    Tap(dialog, "confirmBtn");
    Wait(0.4f);
    EXPECT_TRUE(dialog->active()) << "an answer may lead to the next question";
    EXPECT_THAT(ran, ElementsAre("second")) << "which nobody has read yet";
}

TEST_F(Dialogs, TheHelpWindowBeginsAtTheTopAndFitsItsText) {
    HelpWindowController::instance = std::make_shared<HelpWindowController>();
    std::string longText;
    // 400 times 23 characters make 9200, enough to overflow the view so that it can be scrolled.
    for (int i = 0; i < 400; ++i) longText += "one more line of help, ";
    HelpWindowController::instance->OpenHelpWindow("title", longText);
    Wait(0.4f);
    engine::Ref<Node> window = root->Child("HelpWindow");
    auto* view = window->Below<engine::ScrollView>();
    ASSERT_TRUE(view->moves());
    // Scrolled to the end first, because a view already at the top could not show that reopening
    // resets it.
    view->position(1);
    Frame();
    EXPECT_GT(view->position(), 0.9f);
    HelpWindowController::instance->OpenHelpWindow("other", longText);
    Frame();
    EXPECT_LT(view->position(), 0.1f);
    EXPECT_EQ(TextOf(window, "titleLabel"), "other");
    const int fullHeight = window->Child("board")->Get<engine::Sprite>()->height();
    // Opened again without closing, and measured before another frame: the board shrinks within
    // the call itself.
    HelpWindowController::instance->OpenHelpWindow("other", "a few words");
    EXPECT_LT(window->Child("board")->Get<engine::Sprite>()->height(), fullHeight - 100);
    Wait(0.4f);
    Tap(window, "close");
    Wait(0.4f);
    EXPECT_FALSE(window->active());

    // A weak pointer observes the controller without keeping it alive. Clear empties instance at
    // once, but the object lasts until the next frame.
    const std::weak_ptr<HelpWindowController> controller = HelpWindowController::instance;
    HelpWindowController::instance->Clear(true);
    EXPECT_FALSE(window);
    EXPECT_FALSE(HelpWindowController::instance);
    EXPECT_FALSE(controller.expired()) << "the call that cleared it may still run";
    Frame();
    EXPECT_TRUE(controller.expired());
}

TEST_F(Dialogs, TheErrorBoxKeepsItsFirstMessageUntilAnswered) {
    ErrorInfoBoxController controller;
    // The second round shows that either answer frees the controller to take a new message.
    for (const char* answer : {"retryBTN", "cancleBTN"}) {
        controller.OpenErrorInfoBoxUI("first");
        controller.OpenErrorInfoBoxUI("second");
        Wait(0.4f);
        // A Ref turns false when its node is destroyed, which is how the check after the tap sees
        // that the box is gone and not just hidden.
        const engine::Ref<Node> box = root->Child("ErrorInfoBox");
        EXPECT_EQ(TextOf(box, "contentMsg"), "first");
        Tap(box, answer);
        EXPECT_FALSE(box);
    }
}

TEST_F(Dialogs, QuittingIsAskedFirst) {
    QuitGameConfirmUIController controller;
    const auto open = [&] {
        controller.OpenQuitGameConfirmUI(Constant::QUIT_GAME_CONFIRM_TITLE, Constant::QUIT_GAME_CONFIRM_HELP);
        Wait(0.4f);
        return root->Child("QuitGameConfirmUI");
    };
    Tap(open(), "cancleBtn");
    // Frame returns whether the program goes on, so this both lets the window close and shows that
    // refusing ends nothing.
    EXPECT_TRUE(engine::Engine::Frame(0.4f));
    Tap(open(), "confirmBtn");
    EXPECT_FALSE(engine::Engine::Frame(0.02f)) << "the program ends";
}

// ---- In the running game

TEST(LostConnection, LeadsBackToTheLogin) {
    struct Case {
        const char *path, *button;
        bool backToLogin;
    };
    const TempHome home;
    const SourceContent content;
    const LogCapture quiet([](std::string_view) {});
    // The temporary home, the content and the log capture are set up before the game starts and
    // outlive EndGame.
    StartGame();
    const auto enter = [](GameStateType state) {
        GameStateController::instance->SetNextState(state, true);
        engine::Engine::Frame(0.02f);
    };
    for (const Case& test : std::vector<Case>{
             {"Prefab/UI/MainUI/NetErrorInfoUI_2", "backToLogin", true},
             {"Prefab/UI/MainUI/NetErrorInfoUI_2", "retry", false},
             {"Prefab/UI/MainUI/NetErrorInfoUI_LoginFailed", "confirm", true},
             {"Prefab/UI/MainUI/NetErrorInfoUI_No_NETWORK", "confirm", true},
             {"Prefab/UI/LoginUI/ServerNotRun", "serverNotRunBTN", true},
         }) {
        SCOPED_TRACE(Str(test.path, " ", test.button));
        engine::Engine::Frame(0.02f);
        // Each case starts from Disconnected, so a Login reached by the case before cannot pass
        // for this one's result.
        enter(GameStateType::Disconnected);
        const engine::Ref<Node> window = UIManager::OpenUI(test.path, true);
        ASSERT_TRUE(window);
        for (engine::Button* button : window->AllBelow<engine::Button>())
            if (button->node()->name() == test.button) button->Click();
        EXPECT_FALSE(window);
        engine::Engine::Frame(0.02f);
        // Compares two truths: "retry" must close its window too, but leave the state at something
        // other than Login.
        EXPECT_EQ(GameStateController::instance->curStateType() == GameStateType::Login, test.backToLogin);
    }
    EndGame();
}

}  // namespace
}  // namespace ZQ
