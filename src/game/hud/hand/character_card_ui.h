#pragma once
#include <vector>

#include "game/hud/hand/battle_card.h"

namespace engine {
class Grid;
}

namespace ZQ {

class CharacterCardDropComponent;
class CharacterComponent;
struct SDHeroCard;

// A card that is paid in gold: a troop, a hero or a mercenary to build, a building's next step, or the crystal's.
class CharacterCardUI : public BattleCard {
public:
    using Row = std::vector<engine::Ref<CharacterCardUI>>;
    static CharacterCardUI* Create(engine::Node* parent);                       // none without its layout
    static Row CreateRow(engine::Grid* grid, int count);                        // hidden ones that can be dragged
    static engine::Node* FindInRow(const Row& row, const std::string& cardID);  // or none

    void SetCardData(const SDCard& cardData) override;
    void SetUpgradeCard(bool value) { _isUpgradeCard = value; }
    void ShowCardInfo() override;
    void HideCardInfo() override;
    void ToggleSelection();  // for the slot that is clicked next
    void PlaySelectAnim();
    void PlayUnSelectAnim();

    void OnDragDropStart();
    void UpdateCardPos();
    void ReleaseCard(bool dropped);
    void OnDragDropRelease();  // ends a drag, and builds nothing

protected:
    void Enabled() override;
    void Frame() override;

private:
    void OnClick();
    static void UpgradeCrystal();
    void UpdateAvailability(int gold, int numberID);
    void UpdateDragItem();
    void RemoveModel();
    CharacterCardDropComponent* dragItem() const;  // or none

    const SDHeroCard* _heroCardData = nullptr;
    bool _isUpgradeCard = false;
    double _orderedAt = 0;  // by a click at this time: the rest of a double click buys no more
    engine::Ref<engine::Node> upgradeArrow, outline;
    engine::Ref<engine::Label> heroLeftWave;
    engine::Ref<CharacterComponent> _characterModel;  // under the finger, over the board

    BOOST_DESCRIBE_CLASS(CharacterCardUI, (BattleCard), (), (), (upgradeArrow, outline, heroLeftWave, OnClick))
};

}  // namespace ZQ
