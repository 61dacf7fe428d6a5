#include "game/core/settings/setting_controller.h"
#include "journey.h"
#include "net/messages/user.h"

namespace ZQ {
namespace {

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

TEST_F(SettingsWindow, WorkWhenTheServerRefusesToTakeFeedback) {
    LogIn();
    Refuse<Protocol::ServerInterFace::SceneConnector::FeedbackHandler::GetRestFeedbackCountToday>(
        "IDS_Server_Write_Failed");
    Tap("SettingButton");
    EXPECT_TRUE(Toast("IDS_Server_Write_Failed"));
    Tap("SettingPanel/closeBtn");
    EXPECT_TRUE(Gone("SettingPanel"));
}

}  // namespace
}  // namespace ZQ
