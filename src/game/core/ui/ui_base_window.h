#pragma once
#include "engine/component.h"

namespace engine {
class Animator;
}

namespace ZQ {

// Every screen and pop-up. Opened once by its controller, afterwards only shown and hidden.
class UIBaseWindow : public engine::Component {
public:
    virtual void HideUI();  // with its closing clip, then inactive, unless it is shown again meanwhile
    virtual void ShowUI(bool setCurrent);
    virtual void RefreshUI() {}  // draw again from current data, but keep what the player is at; every ShowUI calls it
    virtual void DestroyUIAfterAnimation();
    virtual void DestroyUI();
    virtual void OnTopSize() {}
    virtual void OnDisTopSize() {}
    // The windows that this one was opened from: hidden now, shown again by ShowLastWindow.
    virtual void SetBackWindow(UIBaseWindow* lastWindow, UIBaseWindow* topWindow);

    double shownAt() const { return _shownAt; }  // by ShowUI, also where it still showed its last content

    void Init();         // looks for the animator; windows call it themselves
    void DataChanged();  // RefreshUI, at once when it shows, else when it is shown next
    void HideUIDirctly();
    void CloseUI();
    void HideBackWindow();
    void ShowLastWindow();

protected:
    engine::Ref<engine::Animator> _animator;
    float _hideTime = 0.3f;
    engine::Ref<UIBaseWindow> _lastWindow, _topWindow;
    bool _showAgain = false;

private:
    void Leave(void (UIBaseWindow::*end)());  // with the closing clip
    void EndHiding();

    double _shownAt = 0;

    BOOST_DESCRIBE_CLASS(UIBaseWindow, (), (CloseUI, ShowLastWindow, HideUI), (), ())
};

}  // namespace ZQ
