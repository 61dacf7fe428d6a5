/*
 * Holds the widgets of the hero window, the pages and tags that draw parts of it, and the state
 * kept between taps. _serverCard is the card itself and _sdCard the row on display, and the two
 * may differ in form. InitServerCard sets both and has to come before any tap on upgrade or a
 * neighbour, since those handlers use them untested.
 */
#pragma once
#include <memory>

#include "engine/widget.h"
#include "game/cards/cells/upgrade_progress.h"
#include "game/cards/hero/card_property_tag.h"
#include "game/cards/hero/promote_tag.h"
#include "game/cards/hero/skill_page_tag.h"
#include "game/core/ui/ui_base_window.h"
#include "game/rewards/talents/talent_tag.h"

namespace ZQ {

class BattlePressedBtns;
class ServerCard;
struct SDCard;

// All about one hero: its figure, its forms, its values, skills and talents. Here it is upgraded.
class CardInfoPanel : public UIBaseWindow {
public:
    static constexpr const char* CARD_INFO_PREFAB_NAME = "CardInfoUI";

    // Shows the card in the form and level of that row; without one, in its own.
    void InitServerCard(const std::shared_ptr<ServerCard>& serverCard, const SDCard* exactSDCard);
    // Keeps the address of the row, which must therefore stay valid. The level label, the cost and
    // _serverCard stay as they were.
    void InitSDCard(const SDCard& card);  // another form of the same card
    void RefreshUI() override;
    const SDCard* sdCard() const { return _sdCard; }  // the row that is shown
    // -1 until a card has been set.
    int cardID() const;

    // Call it after a redraw, as InitSDCard hides the effect again.
    void ShowUpgradeEffect() { upgradeEffectObj->active(true); }
    void OnShowSkillInfo(BattlePressedBtns* button, bool isVisible);
    void SetSkillInfoUnVisible() { skillInfoObj->active(false); }

    engine::Ref<TalentTag> talentTag;

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;

private:
    void RefreshServerCard();
    void ShowUpgrade();
    void ShowNeighbourButtons();
    void RefreshAccoutInfo();
    void OnGoldChanged();
    void OnDiamondChanged();
    void OnCheckCardsFlowEffectObj();
    void ShowGoldCost();

    void OnBtnClick();
    void Perform(const engine::Button* clicked);
    void OnUpgradeClick();
    void UpgradeHeroCardCallback();
    void OnGetLastCard() { StepToCard(-1, 0.3); }
    void OnGetNextCard() { StepToCard(1, 0.5); }
    void StepToCard(int step, double pause);
    void OnGoToShopBtnClick();
    void OnBack();

    engine::Ref<engine::Label> cardName, level, gold, diamond, rarityLabel, goldCostLabel, exp;
    engine::Ref<engine::Label> skillNameLabel, descriptionLabel;
    engine::Ref<engine::TextureWidget> characterRenderTex;
    engine::Ref<engine::Sprite> iconSprite;
    engine::Ref<UpgradeProgress> progress;
    engine::Ref<engine::Node> costObj, expObj, upgradeEffectObj, skillInfoObj;
    engine::Ref<CardPropertyTag> cardPropertyTag;
    engine::Ref<PromoteTag> promoteTag;
    engine::Ref<SkillPageTag> skillPageTag;
    engine::Ref<engine::Button> skillBtn, propertyBtn;
    engine::Ref<engine::Button> upgrade, lastCardBTN, nextCardBTN, helpButton, addGold, addDiamond, goToShop, backBTN;

    // Null until InitServerCard has found a row; RefreshUI does nothing until then.
    std::shared_ptr<ServerCard> _serverCard;
    // Not owned. InitSDCard may change it alone, so its form need not be that of _serverCard.
    const SDCard* _sdCard = nullptr;
    // Whether _serverCard is in the collected list; without that there are no neighbour buttons.
    bool _isCollected = false;
    // Renewed by ShowUpgrade only. A mere change of form passes on the value of the last full
    // draw.
    bool canUpgrade = false;  // by its copies
    // Starting at -1 lets the first tap through: even at time 0 the difference is 1, more than
    // either pause.
    double _lastOrNextClickTime = -1;

    BOOST_DESCRIBE_CLASS(CardInfoPanel, (UIBaseWindow), (talentTag), (),
                         (cardName, level, gold, diamond, rarityLabel, goldCostLabel, exp, skillNameLabel,
                          descriptionLabel, characterRenderTex, iconSprite, progress, costObj, expObj, upgradeEffectObj,
                          skillInfoObj, cardPropertyTag, promoteTag, skillPageTag, skillBtn, propertyBtn, upgrade,
                          lastCardBTN, nextCardBTN, helpButton, addGold, addDiamond, goToShop, backBTN))
};

}  // namespace ZQ
