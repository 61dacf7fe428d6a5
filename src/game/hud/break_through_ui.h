#pragma once
#include "engine/node.h"
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

struct BreakThroughEffect;

// Who broke through, and what for.
class BreakThroughUI : public UIBaseWindow {
public:
    static constexpr const char* UI_NAME = "FirstBlood";

    static void Open(const BreakThroughEffect& effect);  // in the window that is there, or in a new one
    static void Close();
    static bool IsOpen();
    void ShowEffect(const BreakThroughEffect& effect);

private:
    engine::Ref<engine::Label> descLabel, effectName;
    engine::Ref<engine::Sprite> portrait;

    BOOST_DESCRIBE_CLASS(BreakThroughUI, (UIBaseWindow), (), (), (descLabel, effectName, portrait))
};

}  // namespace ZQ
