#pragma once
#include <string>

#include "engine/widget.h"

namespace ZQ {

// The overlay while the game waits for the server. It leaves by itself when no reply comes.
class WaitingPanel : public engine::Component {
public:
    static constexpr const char* WAITING_PANEL = "WaitPanel";

    void SetText(const std::string& text) { label->text(text); }
    void ResetEnableTime();  // waits as long again
    virtual void Hide();

protected:
    void Enabled() override { ResetEnableTime(); }
    void Frame() override;

private:
    engine::Ref<engine::Label> label;
    double _enableTime = 0;

    BOOST_DESCRIBE_CLASS(WaitingPanel, (), (), (), (label))
};

// The same while the login is held by someone who is about to leave.
class FakeLockUI : public WaitingPanel {
public:
    static constexpr const char* FAKE_LOCK_PREFAB_NAME = "FakeLockUI";

    void Hide() override;

    BOOST_DESCRIBE_CLASS(FakeLockUI, (WaitingPanel), (), (), ())
};

}  // namespace ZQ
