#pragma once
#include <string>

#include "engine/widget.h"

namespace ZQ {

enum class BattleProgressType { Building, Rush, Wait, Refresh, Crystal };  // Building: all that is ordered for a slot

// The bar that runs down between giving a command and its turn. It shows one command at a time.
class BattleProgress : public engine::Component {
public:
    void Show(BattleProgressType type);
    void SetData(int expectedFrame, int startFrame, const std::string& iconName);
    void Hide();

    BattleProgressType curType() const { return _curType; }
    bool isShow() const { return _isShow; }

protected:
    void Frame() override;

private:
    void ShowTimeLeft();

    engine::Ref<engine::Sprite> icon, slider;
    engine::Ref<engine::Label> sec;
    BattleProgressType _curType = BattleProgressType::Building;
    bool _isShow = false;
    int _allFrame = 1, _expectedFrame = 0;

    BOOST_DESCRIBE_CLASS(BattleProgress, (), (), (), (icon, slider, sec))
};

}  // namespace ZQ
