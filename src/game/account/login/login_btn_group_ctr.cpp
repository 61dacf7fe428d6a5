/*
 * Ties six buttons to one handler of the login controller, each with its own way, and switches the
 * current group.
 */
#include "game/account/login/login_btn_group_ctr.h"

#include "game/account/login_controller.h"

namespace ZQ {

void LoginBtnGroupCtr::Created() {
    const std::pair<engine::Button*, LoginWay> ways[] = {
        {channelLoginBtn, LoginWay::QK},
        {iOSLoginBtn, LoginWay::Guest},
        {editorLoginBtn, LoginWay::ManuallyLogin},
        {editorRegister, LoginWay::ManuallyRegister},
        {qqLointBtn, LoginWay::QQ},
        {wechatLoginBtn, LoginWay::WechatPlatform},
    };
    // The lambda copies `way`, as the table is gone when a click comes.
    for (const auto& [button, way] : ways)
        button->clicked.Add(this, [way = way] { LoginController::instance->OnLoginBtnClick(way); });
}

void LoginBtnGroupCtr::ShowLoginBtn(bool active) {
    if (currentBtnGroup) currentBtnGroup->active(active);
}

}  // namespace ZQ
