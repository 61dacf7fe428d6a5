#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

namespace Protocol {
struct AwardReply;
}

// Redeems a gift code. Every opening makes a new one.
class GiftPackagUI : public UIBaseWindow {
public:
    static constexpr const char* PATH = "GiftPackage";

protected:
    void Created() override;

private:
    void OnGetAwardClick();
    static void OnGetAwardCallback(GiftPackagUI* window, const Protocol::AwardReply& callback);

    engine::Ref<engine::InputField> code;
    engine::Ref<engine::Button> getAward, close;

    BOOST_DESCRIBE_CLASS(GiftPackagUI, (UIBaseWindow), (), (), (code, getAward, close))
};

}  // namespace ZQ
