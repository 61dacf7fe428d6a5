#pragma once
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class BattleSkillCellInfo;
class BattleTalentCell;
class Character;
class UIInfoPanel;

// For developers: the parts of the battle screen that no window uses, filled from the own front unit.
class BattleSpareParts : public UIBaseWindow {
public:
    static bool CanOpen();
    static void Open();

private:
    void Fill(const Character& unit);

    engine::Ref<UIInfoPanel> infoPanel;
    engine::Ref<BattleSkillCellInfo> skillCell;
    engine::Ref<BattleTalentCell> talentCell;

    BOOST_DESCRIBE_CLASS(BattleSpareParts, (UIBaseWindow), (DestroyUI), (), (infoPanel, skillCell, talentCell))
};

}  // namespace ZQ
