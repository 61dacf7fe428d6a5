/*
 * Plays through the settings window by tapping widgets by their paths, from the login on. What the
 * player chose is read after Restart() from the controller's model, so it must have outlived the
 * game that was running. Refuse() arranges a failing answer from the server and has to come before
 * the tap that leads to the request. Letters to the makers are limited by day, so one journey uses
 * up the day's letters and then moves the date.
 */
#include "game/core/settings/setting_controller.h"
#include "journey.h"
#include "net/messages/user.h"

namespace ZQ {
namespace {

namespace FeedbackHandler = Protocol::ServerInterFace::SceneConnector::FeedbackHandler;
using SettingsWindow = Journey;

TEST_F(SettingsWindow, StayAsThePlayerLeftThem) {
    LogIn();
    Tap("SettingButton");
    Tap("SettingPanel/musicBtn");
    Tap("SettingPanel/networkLine2");
    EXPECT_TRUE(Mentions("*", "IDS_Common_Network_Effective_Tips"));
    Tap("confirm");
    Tap("SettingPanel/closeBtn");
    EXPECT_TRUE(Gone("SettingPanel"));

    Restart();
    const SettingModel& model = SettingController::instance->settingModel();
    EXPECT_FALSE(model.musicOn());
    EXPECT_TRUE(model.audioOn());
    EXPECT_EQ(model.networkChoose(), 1);
}

TEST_F(SettingsWindow, AreKeptWhenTheGameEndsOverThem) {
    LogIn();
    Tap("SettingButton");
    Tap("SettingPanel/musicBtn");
    // The window is still open here: the choice has to be kept without a tap on closeBtn.
    Restart();
    EXPECT_FALSE(SettingController::instance->settingModel().musicOn());
}

TEST_F(SettingsWindow, LettersReachTheMakersFiveTimesADay) {
    // True only if the message appears and its note goes away again.
    const auto isTold = [](const std::string& text) { return Toast(text) && Gone("Notes"); };
    LogIn();
    Tap("SettingButton");
    // The first round also submits an empty letter and one that the server refuses. Neither
    // counts, as five letters are still thanked for.
    for (int letter = 1; letter <= 5; ++letter) {
        Tap("SettingPanel/feedback");
        if (letter == 1) {
            Tap("FeedBackPanel/submit");
            EXPECT_TRUE(isTold("IDS_Feedback_Content_Empty"));
            // The refusal holds for one request: the same text goes through at the next submit.
            Refuse<FeedbackHandler::Feedback>("IDS_Server_Write_Failed");
        }
        TypeInto("FeedBackPanel/input", "More puppets, please.");
        if (letter == 1) {
            Picture("letter to the makers");
            Tap("FeedBackPanel/submit");
            EXPECT_TRUE(isTold("IDS_Server_Write_Failed"));
        }
        Tap("FeedBackPanel/submit");
        EXPECT_TRUE(isTold("IDS_Feedback_Thanks"));
        EXPECT_FALSE(Find("FeedBackPanel"));
    }
    Tap("SettingPanel/feedback");
    EXPECT_TRUE(isTold("IDS_Feedback_Cnt_Zero"));
    Tap("SettingPanel/closeBtn");

    // A day later the panel opens again instead of the message that no letters are left.
    MoveDate(day);
    Tap("SettingButton");
    Tap("SettingPanel/feedback");
    Tap("FeedBackPanel/onClose");
    Tap("SettingPanel/closeBtn");
}

TEST_F(SettingsWindow, WorkWhenTheServerRefusesToTakeFeedback) {
    LogIn();
    // Set before the window opens, because opening it is what asks for the count. The window must
    // still be usable and close.
    Refuse<FeedbackHandler::GetRestFeedbackCountToday>("IDS_Server_Write_Failed");
    Tap("SettingButton");
    EXPECT_TRUE(Toast("IDS_Server_Write_Failed"));
    Tap("SettingPanel/closeBtn");
    EXPECT_TRUE(Gone("SettingPanel"));
}

}  // namespace
}  // namespace ZQ
