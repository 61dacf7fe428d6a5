#pragma once
#include <string>
#include <vector>

#include "engine/widget.h"

namespace ZQ {

// On a button of the main window that SDGuideUnlock names: shows whether it is locked.
class GuideUnlockHelper : public engine::Component {
public:
    bool IsLocked() const { return _islocked; }
    void LockUI(int unlockGrade);
    void UnLockUI();

protected:
    void Created() override;

private:
    void ShowLocked(bool locked);

    engine::Ref<engine::Node> _lockUI;
    engine::Ref<engine::Sprite> grayUISprite;
    engine::Ref<engine::Label> grayUILabel;
    engine::Ref<engine::Label> lockDesLabel;  // its text in the layout has a place for the grade
    std::vector<engine::Ref<engine::Node>> effectList;
    Colour gray;
    bool _islocked = false;
    std::string _unlockDesStr;

    BOOST_DESCRIBE_CLASS(GuideUnlockHelper, (), (), (), (_lockUI, grayUISprite, grayUILabel, lockDesLabel, effectList))
};

}  // namespace ZQ
