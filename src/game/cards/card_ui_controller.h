#pragma once
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "battle/units/talent_cards_model.h"
#include "engine/routine.h"
#include "game/account/credit.h"
#include "game/cards/box_card.h"
#include "game/cards/cards_model.h"
#include "game/core/ui/awaited_opening.h"
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class BattlePressedBtns;
class CardInfoPanel;
class CardsPanelUI;
class PortraitCell;
class PromoteBtn;
class SkillCardInfoPanel;
struct SDCard;

// The player's cards and their windows. Every gain and every upgrade passes through here.
class CardUIController : public BaseUIController {
public:
    static inline std::shared_ptr<CardUIController> instance;
    static constexpr float effectLastTime = 0.6f;  // seconds that a skill card flashes and its numbers count

    CardUIController();
    void RequestFirstData() override { GetDataFromServer(); }
    bool inited() const override { return _inited; }
    void inited(bool value) { _inited = value; }
    void Clear(bool clearInstance) override;

    void GetDataFromServer() { _cardsModel.GetCardFromServer(); }
    void ShowCardUI(const NetworkMsgResponse& response);  // how the request for the card list ended

    // ---- The collection
    CardsModel& cardsModel() { return _cardsModel; }
    bool getCardDataSuccess() const { return _cardsModel.getCardDataSuccess(); }
    const ServerCards& collectedCards() const { return _cardsModel.collectedCards(); }
    const ServerCards& heroCollectedCards() const { return _cardsModel.heroCollectedCards(); }
    const ServerCards& skillCollectedCards() const { return _cardsModel.skillCollectedCards(); }
    const ServerCards& unCollectedCards() const { return _cardsModel.unCollectedCards(); }
    const ServerCards& heroUnCollectedCards() const { return _cardsModel.heroUnCollectedCards(); }
    const ServerCards& skillUnCollectedCards() const { return _cardsModel.skillUnCollectedCards(); }
    const std::map<int, int>& cardsGrade() const { return _cardsModel.cardsGrade(); }
    const std::vector<RedundantCard>& redundantCardsDic() const { return _cardsModel.redundantCardsDic(); }
    BattleCardGroupData* GetBattleCardGroupDataByGroupID(int groupID) const;

    // The player has gained them. Gives them back with a mark on those that he did not hold.
    std::vector<BoxCard> UpdateCards(std::vector<BoxCard> cards);

    // Held cards: none when the player does not hold it.
    std::shared_ptr<ServerCard> GetCollectedCardElement(int cid) const;
    std::shared_ptr<ServerCard> GetServerCardByCid(int cid) const { return GetCollectedCardElement(cid); }
    std::shared_ptr<ServerCard> GetServerCardByIconName(const std::string& iconName) const;
    int GetCardIndexByIconName(const std::string& iconName) const;  // among the held heroes, or -1
    int GetCollectedCardLevel(int cid) const { return _cardsModel.GetCardLevel(cid); }
    bool CheckIfCardIsNew(int cid) const { return !GetCollectedCardElement(cid); }
    bool CheckIsCollectedCardBySDCardId(const std::string& sdCardId) const;
    bool CheckIsMasterCard(const std::string& sdCardId) const { return CheckIsCollectedCardBySDCardId(sdCardId); }

    // Rows: none where the table has none. All forms and levels of a card share their IconName.
    static const SDCard* GetSDCardElement(int cid, int level);
    static const SDCard* GetNextLevelSDCard(const SDCard& row);
    static int GetGradeBySDCardId(const SDCard& row);        // the first grade that brings it, or -1
    const SDCard* GetMasterSDCard(const SDCard& row) const;  // that of the held card which the row is a form of
    bool isCardCanLookup(const SDCard& row) const;           // the player's grade brings it
    std::string NextLevelExpText(const SDCard& row, int level) const;  // VIP experience; empty when there is none

    // ---- Talents, by the card's number in three digits or any of its row ids
    void AddNewTalent(const std::string& cardID, const std::string& talentID);
    void ChangeTalent(const std::string& cardID, const std::string& originID, const std::string& targetID);
    void ClearTalents() { _talentCardsModel.Clear(); }
    const std::vector<std::string>* GetTalent(const std::string& cardID) const;  // or none
    static TalentProperty GetCardTalentProperty(const std::string& cardID);

    // ---- New cards that the player has not looked at
    bool CheckCardUIWhetherHasRedDot() const { return !_savedNoCheckedList.empty(); }
    bool CheckHeroCardWhetherHasRedDot() const { return HasNewCard(heroCollectedCards()); }
    bool CheckSkillCardWhetherHasRedDot() const { return HasNewCard(skillCollectedCards()); }
    bool CheckCardWhetherShowNewTips(const std::string& sdCardId) const;
    void DeleteCardFromNewList(int cid);

    // ---- Windows: none until they are first opened
    CardsPanelUI* cardsPanelUI() const { return _cardsPanelUI; }
    CardInfoPanel* cardInfoUI() const { return _cardInfoUI; }
    SkillCardInfoPanel* skillCardInfoUI() const { return _skillCardInfoUI; }

    void AttemptOpenCardUI(UIBaseWindow* lastWindow);
    void OpenCardInfoUI(const std::shared_ptr<ServerCard>& card, UIBaseWindow* lastWindow, bool isShowNextBtn,
                        UIBaseWindow* topWindow);
    void OpenCardInfoUIFromCardUI(const std::shared_ptr<ServerCard>& card);
    void OpenCardInfoUIFromConsortiaUI(const std::shared_ptr<ServerCard>& card, UIBaseWindow* topWindow);
    void OpenCardInfoUIFromBuyCardUI(const std::shared_ptr<ServerCard>& card);
    void OpenSkillInfoPanel(const std::shared_ptr<ServerCard>& card, UIBaseWindow* lastWindow, UIBaseWindow* topWindow);
    void OpenSkillInfoPanelFromCardUI(const std::shared_ptr<ServerCard>& card);
    void OpenSkillInfoPanelFromConsortiaUI(const std::shared_ptr<ServerCard>& card, UIBaseWindow* topWindow);
    void OpenSkillInfoPanelFromBuyCardPanel(const std::shared_ptr<ServerCard>& card);

    void RefresCardhUI();  // cards have changed: draws whatever shows them anew
    void RefreshServerCardInfoUI(const std::shared_ptr<ServerCard>& card, const SDCard* row);  // none: its own
    void RefreshSDCardInfoUI(const SDCard* row);
    void OnShowSkillInfo(BattlePressedBtns* cell, bool isVisible);
    void SetSkillInfoUnVisible();
    // False when it has the focus already.
    bool SwitchBlueFocus(PortraitCell* cell);
    bool CheckNeedAndSwitchBlueFocus(PromoteBtn* button);

    CardType cardType() const { return _cardType; }  // the collection's tab
    void cardType(CardType value) { _cardType = value; }
    bool boxToCard() const { return _boxToCard; }  // a box shows its cards: the collection's tiles do not answer
    void boxToCard(bool value) { _boxToCard = value; }
    bool isShowNextAndLastBtn() const { return _isShowNextAndLastBtn; }
    bool needSwitchToMasterCardBlueFocus = false;  // the focus leaves a promoted form for the card itself

    // ---- Upgrades. The callback makes the window's button work again.
    void UpgradeHeroCard(int cid, const SDCard* row, std::function<void()> callback);
    void UpgradeSkillCard(int cid, const SDCard* row, std::function<void()> callback);
    void ResetRefreshCoroutine();  // the hero's window moves on before it has shown the new level
    static void FinishUpgradeGuide();
    bool isUpgrading() const { return _isUpgrading; }  // a hero's window does not show the new level yet
    void isUpgrading(bool value) { _isUpgrading = value; }
    int isUpgradingLevel() const { return _isUpgradingLevel; }  // the level before; -1 for a card that is not held
    bool isUpgradingSkill() const { return _skillUpgrade.has_value(); }  // its steps change the window

    // The steps of a skill card's upgrade report their ends here.
    void SetCountFadeAnimateFnished() { _countFadeAnimFinish = true; }
    void SetShowCardCntProcessFnished() { _showCardCntProcessFnished = true; }
    void SetCardCoutLabelFinished() { _cardCoutLabelFinished = true; }
    void SetAllPropertyValueChangeFnished() { _allPropertyValueChangeFnished = true; }
    void FinishAllAnims() { SetAllAnimFlags(true); }
    void ReSetAllAnims();
    bool fadedoutAnimFinish = false, fadedinAnimFinish = false, cardsliderAnimFinish = false;
    // Which clips play.
    CountAnimType countAnimType = CountAnimType::numIdle;

private:
    // The server has taken the gold; here it leaves when the animation is over.
    struct SkillUpgrade {
        std::shared_ptr<ServerCard> card;
        Credit price;
        enum class Step { Fade, Count, Properties } step = Step::Fade;  // whose end it waits for
    };

    void OpenCardUI();
    void AddNewCard(const BoxCard& gain);
    bool HasNewCard(const ServerCards& cards) const;
    static void SaveNoCheckedList(const std::vector<int>& list);

    void OnGetUpgradeHeroCardInfo(const CardReply::Upgrade& reply);
    void UpdateHeroUpgradeInfo(int cid, int count, int level);
    static engine::Routine RefreshAfterUpgrade(std::weak_ptr<CardUIController> self, std::shared_ptr<ServerCard> card);

    void OnGetUpgradeSkillInfo(const CardReply::Upgrade& reply);
    void UpdateSkillUpgradeInfo(const CardReply::Upgrade& reply);
    static engine::Routine AnimateSkillUpgrade(std::weak_ptr<CardUIController> self);
    void AdvanceSkillUpgrade();
    void ShowSkillEffect();
    static engine::Routine EndSkillEffect(std::weak_ptr<CardUIController> self);
    void BookSkillUpgrade();  // once; nothing when none waits
    void SetAllAnimFlags(bool finished);

    CardsModel _cardsModel{this};
    TalentCardsModel _talentCardsModel;
    std::map<int, int> rarityExp;  // by rarity * 1000 + the level reached
    std::vector<int> _savedNoCheckedList;
    bool _inited = false;
    AwaitedOpening _opening;  // of the collection

    engine::Ref<CardsPanelUI> _cardsPanelUI;
    engine::Ref<CardInfoPanel> _cardInfoUI;
    engine::Ref<SkillCardInfoPanel> _skillCardInfoUI;
    engine::Ref<PortraitCell> _lastClickCell;
    engine::Ref<PromoteBtn> _lastClickPromoteBtn;
    CardType _cardType = CardType::HeroCard;
    bool _boxToCard = false, _isShowNextAndLastBtn = false;

    bool _isUpgrading = false;
    int _isUpgradingLevel = -1;
    engine::RoutineId _refreshCoroutine = 0;
    std::function<void()> _setHeroUpgradeBtnTouchable, _upgradeSkillCardCallback;

    std::optional<SkillUpgrade> _skillUpgrade;
    bool _countFadeAnimFinish = false, _showCardCntProcessFnished = false;
    bool _allPropertyValueChangeFnished = false, _cardCoutLabelFinished = false;
};

}  // namespace ZQ
