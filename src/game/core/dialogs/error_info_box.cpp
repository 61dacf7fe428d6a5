/*
 * Keeps the parameters of one request and opens a box with two buttons about it. Both buttons lead
 * back to the controller, which clears the request and destroys the box.
 */
#include "game/core/dialogs/error_info_box.h"

#include <utility>

#include "base/text.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "game/core/ui/ui_manager.h"

namespace ZQ {

std::unique_ptr<ErrorInfoBoxController> ErrorInfoBoxController::instance;

void ErrorInfoBoxUI::Created() {
    // Qualified, because the Init declared in this class hides the inherited one.
    UIBaseWindow::Init();
    retryBTN->clicked.Add(this, &ErrorInfoBoxUI::OnRetry);
    cancleBTN->clicked.Add(this, &ErrorInfoBoxUI::OnCancle);
}

void ErrorInfoBoxUI::Init(ErrorInfoBoxController* controller, const std::string& error) {
    // The button handlers use this pointer unchecked, so it has to be set before the player can
    // press them.
    _controller = controller;
    if (!error.empty()) contentMsg->text(IDSHelper::GetText(error));
}

void ErrorInfoBoxUI::OnRetry() { _controller->RetryHttpSendParameter(); }

void ErrorInfoBoxUI::OnCancle() { _controller->CancleRetryHttpSendParameter(); }

void ErrorInfoBoxController::HoldHttpSendParameter(const std::string& interfaceName, const std::string& json,
                                                   std::function<void(const std::string& reply)> callback) {
    _errorInfoModel = {interfaceName, json, std::move(callback)};
}

void ErrorInfoBoxController::OpenErrorInfoBoxUI(const std::string& errorMsg) {
    // Has to be read before OpenOrShow, which fills the reference.
    const bool isNew = !_errorInfoBox;
    UIManager::OpenOrShow(_errorInfoBox, Str(Constant::UI_MAINUI_PATH, ErrorInfoBoxUI::ERRORINFOBOXUI));
    if (isNew && _errorInfoBox) _errorInfoBox->Init(this, errorMsg);
}

void ErrorInfoBoxController::CancleRetryHttpSendParameter() {
    _errorInfoModel.Clear();
    if (_errorInfoBox) _errorInfoBox->DestroyUI();
}

}  // namespace ZQ
