#pragma once
#include "engine/lists.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

struct SDCard;

// A card's level beside its next one. It only shows: cards are upgraded in their own windows.
class UpgradeCardPanel : public UIBaseWindow {
public:
    static constexpr const char* UPDATE_INFO_PREFAB_NAME = "UpgradeCardPanel";

    void InitCard(const SDCard& sdCard);  // below the top level
    void SetBackUI(UIBaseWindow* window) { _lastWindow = window; }
    void SwitchPropertyVisible(int cardType);

protected:
    void Created() override;

private:
    void RefreshSkillCard();
    void RefreshHeroCard();
    void OnCancel();

    engine::Ref<engine::Button> upgradeBTN, cancleBTN;
    engine::Ref<engine::Label> nameLabel, costLabel;
    engine::Ref<engine::Sprite> bIconSprite, aIconSprite, upgradeBG;  // b: before, a: after
    engine::Ref<engine::Label> bLevelLabel, bLifeabel, bAttackLabel, aLevelLabel, aLifeabel, aAttackLabel;
    engine::Ref<engine::Node> heroPropertyObj;
    engine::Ref<engine::Grid> skillPropertyGrid;
    const SDCard *_sdCard = nullptr, *nextLevelSDCard = nullptr;

    BOOST_DESCRIBE_CLASS(UpgradeCardPanel, (UIBaseWindow), (), (),
                         (OnCancel, upgradeBTN, cancleBTN, nameLabel, costLabel, bIconSprite, aIconSprite, upgradeBG,
                          bLevelLabel, bLifeabel, bAttackLabel, aLevelLabel, aLifeabel, aAttackLabel, heroPropertyObj,
                          skillPropertyGrid))
};

}  // namespace ZQ
