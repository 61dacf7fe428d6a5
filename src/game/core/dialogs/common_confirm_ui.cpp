/*
 * Shows a question in a window that is used again and again, and a notice that destroys itself.
 * OpenCommonConfirmUI has UIManager open or show the window, then Init stores the callback and
 * sets the texts. Confirming closes the window and runs the callback, while the other two buttons
 * only close it.
 */
#include "game/core/dialogs/common_confirm_ui.h"

#include <utility>

#include "base/text.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/ui/ui_manager.h"

namespace ZQ {

void CommonConfirmUI::Created() {
    confirmBtn->clicked.Add(this, &CommonConfirmUI::OnConfirm);
    cancleBtn->clicked.Add(this, &CommonConfirmUI::CloseUI);
    closeBtn->clicked.Add(this, &CommonConfirmUI::CloseUI);
}

void CommonConfirmUI::Init(const std::string& title, const std::string& content,
                           std::function<void()> confirmCallback) {
    UIBaseWindow::Init();
    _confirmCallback = std::move(confirmCallback);
    ShowContent(title, content);
}

void CommonConfirmUI::ShowContent(const std::string& title, const std::string& content) {
    titleLabel->text(IDSHelper::GetText(title));
    contentLabel->text(IDSHelper::GetText(content));
}

void CommonConfirmUI::OnConfirm() {
    // Taking the callback out first lets it run only once, and leaves the member free for a
    // question that the callback itself opens.
    const auto callback = std::exchange(_confirmCallback, nullptr);
    CloseUI();  // before the callback, which may ask the next question
    if (callback) callback();
}

void CommonConfirmUIHelper::OpenCommonConfirmUI(const std::string& title, const std::string& content,
                                                std::function<void()> confirmCallback) {
    // Kept between calls, so that UIManager can show the same window again.
    static engine::Ref<CommonConfirmUI> _confirmUI;
    const std::string path = Str(Constant::UI_BATTLEARRAY_PATH, CommonConfirmUI::COMMON_CONFIRM_PREFAB);
    // If the window cannot be opened, the question is dropped and its callback does not run.
    if (UIManager::OpenOrShow(_confirmUI, path)) _confirmUI->Init(title, content, std::move(confirmCallback));
}

void CommonConfirmUIOneBtn::Created() { confirm->clicked.Add(this, &CommonConfirmUIOneBtn::OnConfirm); }

// The whole notice goes, not just this component.
void CommonConfirmUIOneBtn::OnConfirm() { ZQLoader::DestroyGameObject(node()); }

}  // namespace ZQ
