#pragma once
#include <functional>
#include <string>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// A question with yes and no.
class CommonConfirmUI : public UIBaseWindow {
public:
    static constexpr const char* COMMON_CONFIRM_PREFAB = "CommonConfirmUI";

    // Title and content are text ids, or texts that are ready.
    void Init(const std::string& title, const std::string& content, std::function<void()> confirmCallback);
    void ShowContent(const std::string& title, const std::string& content);

protected:
    void Created() override;

private:
    void OnConfirm();

    engine::Ref<engine::Button> confirmBtn, cancleBtn, closeBtn;
    engine::Ref<engine::Label> titleLabel, contentLabel;
    std::function<void()> _confirmCallback;

    BOOST_DESCRIBE_CLASS(CommonConfirmUI, (UIBaseWindow), (), (),
                         (confirmBtn, cancleBtn, closeBtn, titleLabel, contentLabel))
};

struct CommonConfirmUIHelper {
    // The callback runs once, when the player says yes. A later question replaces it.
    static void OpenCommonConfirmUI(const std::string& title, const std::string& content,
                                    std::function<void()> confirmCallback);
};

// A notice with one button. Each opening makes a new one.
class CommonConfirmUIOneBtn : public engine::Component {
public:
    static constexpr const char* NAME = "CommonConfrim";

    void SetText(const std::string& text) { label->text(text); }

protected:
    void Created() override;

private:
    void OnConfirm();

    engine::Ref<engine::Button> confirm;
    engine::Ref<engine::Label> label;

    BOOST_DESCRIBE_CLASS(CommonConfirmUIOneBtn, (), (), (), (confirm, label))
};

}  // namespace ZQ
