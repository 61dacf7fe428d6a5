#pragma once
#include "engine/node.h"
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// How much the player has given today, and may give.
class DonateInfoUI : public UIBaseWindow {
public:
    void OpenDonateInfoUI() { node()->active(true); }
    void CloseDonateInfoUI() { node()->active(false); }

protected:
    void Enabled() override { Show(); }
    void Frame() override { Show(); }  // the controller fetches the next day's budget when the time has run out

private:
    void Show();

    engine::Ref<engine::Label> alreddyDonateLabel, normalLabel, rareLabel, timeLabel;

    BOOST_DESCRIBE_CLASS(DonateInfoUI, (UIBaseWindow), (), (), (alreddyDonateLabel, normalLabel, rareLabel, timeLabel))
};

}  // namespace ZQ
