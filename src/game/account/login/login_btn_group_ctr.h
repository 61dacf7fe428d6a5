/*
 * Holds the buttons of the login screen and the group that is in use. Created ties buttons to
 * their ways, Enabled picks the group, and ShowLoginBtn shows or hides the one picked.
 */
#pragma once
#include "engine/node.h"
#include "engine/widget.h"

namespace ZQ {

// The buttons of the login ways. Of its groups only the channel's is ever shown.
class LoginBtnGroupCtr : public engine::Component {
public:
    // Does nothing before Enabled has picked a group.
    void ShowLoginBtn(bool active);

protected:
    void Created() override;
    void Enabled() override { currentBtnGroup = channelBtnGroup; }

private:
    engine::Ref<engine::Node> iOSBtnGroup, officialBtnGroup, channelBtnGroup, editorBtnGroup, overseasBtnGroup;
    engine::Ref<engine::Button> iOSLoginBtn, qqLointBtn, wechatLoginBtn, editorLoginBtn, editorRegister;
    engine::Ref<engine::Button> channelLoginBtn, facebookLoginBtn;
    // Not described below, since Enabled derives it from the channel's group.
    engine::Ref<engine::Node> currentBtnGroup;

    BOOST_DESCRIBE_CLASS(LoginBtnGroupCtr, (), (), (),
                         (iOSBtnGroup, officialBtnGroup, channelBtnGroup, editorBtnGroup, overseasBtnGroup, iOSLoginBtn,
                          qqLointBtn, wechatLoginBtn, editorLoginBtn, editorRegister, channelLoginBtn,
                          facebookLoginBtn))
};

}  // namespace ZQ
