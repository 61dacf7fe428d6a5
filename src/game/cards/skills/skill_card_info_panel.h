/*
 * Declares the window of one skill card: its drawing, its buttons and the steps of the upgrade
 * animation. InitCard chooses the card and RefreshUI draws it; the public steps each start a clip,
 * an effect or a count, and Frame and two routines carry them on until they report to the
 * controller. The steps share the counters and flags at the end of the class, so their order
 * matters.
 */
#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/animation.h"
#include "engine/lists.h"
#include "game/cards/card_types.h"
#include "game/cards/cells/upgrade_progress.h"
#include "game/cards/skills/display_skill_property.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class PropertyCell;
class ServerCard;
struct SDCard;

// All about one skill card. Here it is upgraded; the controller calls the steps of that animation in their order.
class SkillCardInfoPanel : public UIBaseWindow {
public:
    static constexpr const char* SKILL_CARD_INFO_PREFAB_NAME = "SkillCardInfoPanel";

    // Needs no window, just the id of a row; an unknown id gives an empty list.
    static std::vector<DisplaySkillProperty> ParseDisplaySkillProperty(const std::string& sdCardId);

    void InitCard(const std::shared_ptr<ServerCard>& card);
    void RefreshUI() override;
    void Clear() { DestroyUI(); }
    int cardID() const;
    // A window that is not running shows no card, even though it still holds its last one.
    bool IsShowing(int card) const { return running() && cardID() == card; }
    std::optional<std::string> GetNextLevelPropertyValue(const std::string& propertyStr) const;

    // The upgrade's animation: skill_card_info_panel_upgrade.cpp
    void PlayFadeoutAndinAnimation();
    void PlayOnlyFadeOutAnim();
    // Counts down from the number that the fade has put into _tempValue, so the fade has to finish
    // first.
    void StartCardCoutLabelReturnZero();
    // Keeps the updated card for StartCardSliderAnim, which reads it without a test; this step
    // must therefore come before that one.
    void ShowCardCntProcess(const std::shared_ptr<ServerCard>& updatedServerCard);
    void ShowSkillEffect() { skillEffectObj->active(true); }
    void CloseSkillEffect() { skillEffectObj->active(false); }
    void PlayCardIconAnim(CardIconAnimType type);
    void ShowPropertyValueChange();
    // Asks the cells whether any of them has a change to show.
    bool CheckIfNeedPropertyValueChange() const;
    void CheckIfAllPropertyEndChangeValueAnimate();
    void StartCardSliderAnim();
    void CloseAllAnims();  // the window stands as if none had run

protected:
    void Created() override;
    void Frame() override;
    void Disabled() override;

private:
    using Self = engine::Ref<SkillCardInfoPanel>;

    void ShowCard();
    bool ShowUpgrade();
    void CreatePropertyCells();
    void FillPropertyCells(bool canUpdate);
    void DestroyPropertyCells();
    void OnUpgradeClick();
    void UpgradeSkillCardCallback();
    void OnGoToBtn();
    void OnClose();
    // The routines are static and take a reference to the window, since they can outlive it; after
    // each wait they test it.
    static engine::Routine Close(Self window);

    static engine::Routine FadeCount(Self window);
    static engine::Routine SlideCard(Self window);
    void DrainBar();
    void CountDown();
    void ShowCountedCopies();
    void CardCntProcessReturnLeftCount();

    engine::Ref<engine::Button> closeBtn, upgradeBtn, goToBtn;
    engine::Ref<engine::Sprite> frameSprite, portrait;
    engine::Ref<engine::Label> nameLabel, nameInofLabel, cardTypeLabel, descriptionLabel, rarityLabel, levelLabel;
    engine::Ref<engine::Label> costLabel, expLabel;
    engine::Ref<UpgradeProgress> progress;
    engine::Ref<engine::Node> canUpgradeObj, notUpgradeObj, expObj;
    engine::Ref<engine::Grid> propertyGrid;
    engine::Ref<engine::Node> skillEffectObj, processEffectObj, fadeEffectObj, cardsliderEffectObj, cardBGEffectObj;
    engine::Ref<engine::Animator> countAnimator, cardSliderAnimator, cardIconAnimator;

    // The first is the card on show; the second is set by ShowCardCntProcess and supplies the
    // copies and the row for the bar after the upgrade.
    std::shared_ptr<ServerCard> _serverCard, _updatedServerCard;
    const SDCard* _sdCard = nullptr;  // during an upgrade still the row of the former level
    // Cell i shows entry i of _dspList.
    std::vector<engine::Ref<PropertyCell>> _propertyCellList;
    std::vector<DisplaySkillProperty> _dspList;
    // 0 means that no routine was started or that it has been stopped.
    engine::RoutineId _fade = 0, _slide = 0, _closing = 0;
    // The first lets Frame drain the bar, the second lets it count the label down; each is cleared
    // when its part ends.
    bool _startCardCnt = false, _startCardCoutLabelAnimate = false;
    float _totalTime = 0;  // how far the bar has drained, 0 to 1
    float _tempValue = 0;  // the copies that the label counts down
    // Whole copies and at least 1, so that the count always gets below zero and ends.
    int dtSpeed = 0;       // copies a second

    BOOST_DESCRIBE_CLASS(SkillCardInfoPanel, (UIBaseWindow), (), (),
                         (closeBtn, upgradeBtn, goToBtn, frameSprite, portrait, nameLabel, nameInofLabel, cardTypeLabel,
                          descriptionLabel, rarityLabel, levelLabel, costLabel, expLabel, progress, canUpgradeObj,
                          notUpgradeObj, expObj, propertyGrid, skillEffectObj, processEffectObj, fadeEffectObj,
                          cardsliderEffectObj, cardBGEffectObj, countAnimator, cardSliderAnimator, cardIconAnimator))
};

}  // namespace ZQ
