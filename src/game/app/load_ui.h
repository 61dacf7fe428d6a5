#pragma once
#include <functional>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// The loading screen. Its bar follows the scene that is being loaded, but never jumps; the screen closes once the bar
// is seen to be full. It hangs under the root that stays, and so lives on over the next scene.
class LoadUI : public UIBaseWindow {
public:
    static constexpr const char* LOAD_UI_NAME = "LoadUI";
    static LoadUI* instance;

    // Closes the screen when its bar is full, and then calls this, once.
    std::function<void()> OnLoadUIClose;
    void DestroyUICoroutine();
    void DesotryUI();  // at once, without that call

    void Reset();
    void RandomTips();
    void ToggleTips() { RandomTips(); }
    void RandomSprite();  // another picture in the background

protected:
    void Created() override;
    void Started() override;
    void Enabled() override;
    void Disabled() override;
    void Frame() override;
    void Destroyed() override;

private:
    static engine::Routine CloseWhenFull(engine::Ref<LoadUI> screen);
    bool isFull() const;
    void PlaceEffect(float x);

    engine::Ref<engine::Slider> loadBar;
    engine::Ref<engine::Button> tipsBTN;
    engine::Ref<engine::Label> tipsText, percentage;
    engine::Ref<engine::Node> effect, effectLeft, effectRight;  // a glow, and the ends of its way along the bar

    float nextProgress = 0;  // the furthest that any load has been seen
    engine::Vec3 effectLeftPos{0}, effectRightPos{0};
    engine::Ref<engine::Node> _picture;

    BOOST_DESCRIBE_CLASS(LoadUI, (UIBaseWindow), (), (),
                         (loadBar, tipsBTN, tipsText, percentage, effect, effectLeft, effectRight))
};

}  // namespace ZQ
