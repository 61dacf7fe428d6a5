/*
 * Declares the window for one box, opened from a slot. ShowUI sets the box, RefreshUI picks one of
 * three views, and the button handlers work on that same box until the window closes or is shown
 * for another slot.
 */
#pragma once
#include <memory>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class Box;
class BoxContainer;
class MainUIController;

// A box that is not ready yet: what is in it, and the three ways to get there.
class BoxInfoUI : public UIBaseWindow {
public:
    static constexpr const char* BOX_INFO_NAME = "BoxInfoPanel";
    // Set in Created; BoxController tests it before it refreshes or closes the window.
    static inline engine::Ref<BoxInfoUI> opened;  // there is one at most

    // Call it before the player can unlock or use keys: OnUnlock and OnConfirmTimeKey use the
    // controller without a test.
    void Init(MainUIController* controller);
    using UIBaseWindow::ShowUI;
    void ShowUI(BoxContainer* container);
    const std::shared_ptr<Box>& box() const { return _box; }
    void RefreshUI() override;
    void DestroyUI() override;

protected:
    void Created() override;
    void Frame() override;

private:
    void ShowContents();
    void InitLockInfo();
    void InitUnlockInfo();
    void InitTimeKeysUI();
    void InitTimeKeysTips();
    void ShowView(const engine::Node* view);
    void DropScene();

    void OnBtnClick();
    void OnFastOpen();
    void OnUnlock();
    bool OnUseTimeKeys();  // false: the box does not count down
    // Does not check the diamonds itself; OnFastOpen does that first.
    void Open();
    void OnConfirmTimeKey(int count);

    engine::Ref<engine::Label> boxName, cardNum, rareNum, EpicNum, gradeLabel;
    engine::Ref<engine::Label> openTimeBeforeLock, openDiamondBeforeLock, openTimeAfterLock, openDiamondAfterLock;
    engine::Ref<engine::Label> timeKeysCountLabel, timeKeysTipsLabel;
    engine::Ref<engine::TextureWidget> boxTexture;
    engine::Ref<engine::Node> epicInfo, waitOpenUI, openingUI, openedUI;
    engine::Ref<engine::Button> unlockBtn, fastOpen, fastOpenLocking, fastOpenAfterUnlock, bgBtn, closeBtn;
    engine::Ref<engine::Button> useTimeKeyBtn, timeKeysHelpBtn;
    // Shared, so the box stays valid here even after it has left the controller's list.
    std::shared_ptr<Box> _box;
    MainUIController* _controller = nullptr;
    // True while Frame has something to draw; once it is false, Frame returns at once until
    // InitLockInfo sets it again.
    bool _startLockingCountDown = false;

    BOOST_DESCRIBE_CLASS(BoxInfoUI, (UIBaseWindow), (), (),
                         (boxName, cardNum, rareNum, EpicNum, gradeLabel, openTimeBeforeLock, openDiamondBeforeLock,
                          openTimeAfterLock, openDiamondAfterLock, timeKeysCountLabel, timeKeysTipsLabel, boxTexture,
                          epicInfo, waitOpenUI, openingUI, openedUI, unlockBtn, fastOpen, fastOpenLocking,
                          fastOpenAfterUnlock, bgBtn, closeBtn, useTimeKeyBtn, timeKeysHelpBtn))
};

}  // namespace ZQ
