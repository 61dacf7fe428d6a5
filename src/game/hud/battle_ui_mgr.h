#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "base/fixed_num.h"
#include "engine/node.h"
#include "game/core/ui/ui_base_window.h"

namespace engine {
class Button;
class Label;
class Sprite;
}  // namespace engine

namespace ZQ {

class ArmorInfoUI;
class AttackInfoUI;
class BattleBottomBase;
class BattleBuildUI;
class BattleCardInfo;
class BattleCharacterHelpTips;
class BattleCharacterUI;
class BattleHelpUI;
class BattleHomeBaseUI;
class BattlePlayerInfo;
class BattlePressedBtns;
class BattleProgress;
class BattleSkillInfo;
class BattleSkillInfoUI;
class BattleUITop;
class BattleUpgradeUI;
class Building;
class Character;
class CharacterCardUI;
class GuideEndUI;
class PlayerCommand;
class SkillCardInfo;
class SkipTutotrialWindowUI;
class SubStrate;
class SubStrateHomeBase;
enum class ArmorType;
enum class AtkType;
enum class BattleProgressType;
struct SDCard;
struct SDTraining;
struct SkillBase;

// What the player reads and presses during a battle: the window "BattleUI". Open it once the battle has its players.
class BattleUIMgr : public UIBaseWindow {
public:
    static inline BattleUIMgr* instance = nullptr;

    // ---- The bottom of the screen, where one window shows at a time
    void ShowBuildingUI();  // the hand, unless the mercenaries are shown
    void OnReturnBtnClick();
    void BackToBuildingUI() { OnReturnBtnClick(); }
    void OnHomeToCard();  // a tap on nothing
    void OnCharacterSelected(const Character& character);
    void OnHomeBaseSelected(SubStrateHomeBase* homeBase);
    void ShowUpgradeUI(const Building& building);
    void ShowReturnBtn(bool isShow);  // in place of rush, wait and mercenaries
    void ShowCurrentBottomWindow();   // these two only cover and uncover it
    void HideCurrentBottomWindow();
    void HideAll();  // the battle is over

    // ---- The hand
    CharacterCardUI* selectCardInfo() const { return _selectCardInfo; }  // tapped, and waits for a slot
    void SetSelectCharacter(CharacterCardUI* card);
    void ClearSelectCharacter();
    bool isDrag() const { return _isDrag; }
    void SetIsDrag(bool value) { _isDrag = value; }
    bool CanDragCard() const;
    const BattleUITop* top() const { return battleUITop; }
    void RefreshCardSeat(int numberID);
    engine::Node* GetCardGo(const std::string& cardID) const;  // of the hand or the upgrades, whichever shows; or none

    // Sends the command of a button, which then rests, and shows its bar.
    void Order(engine::Button* button, const std::shared_ptr<PlayerCommand>& command, BattleProgressType type);
    void ShowBattleProgress(int expectedFrame, int startFrame, BattleProgressType type);
    void HideBattleProgress(BattleProgressType type);  // if it shows that kind
    void ShowPopulationNotEnoughAnim();
    void ShowNetwork(bool isBadNetwork) { _lastNetworkStatue = isBadNetwork; }  // is noted, and shows nothing

    // ---- What explains a thing while it is held; positions are those of the world
    void ShowCardInfo(const SDCard& card, engine::Vec3 position);
    void HideCardInfo();
    void ShowCrystalCardInfo(const SDCard& card, engine::Vec3 position);
    void HideCrystalCardInfo() { HideSkillInfo(); }
    void ShowSkillInfo(const SkillBase& skill, engine::Vec3 position, int cardLvl);
    void HideSkillInfo();
    void ShowSkillCardInfo(const SkillBase& skill, engine::Vec3 position);
    void HideSkillCardInfo();
    void ShowArmorInfo(ArmorType armorType, FixedNum armorValue);
    void HideArmorInfo();
    void ShowAtkInfo(AtkType atkType);
    void HideAtkInfo();
    void ShowBtnTips(const std::string& text, engine::Vec3 localPosition);
    void HideBtnTips();
    void BindBtnTips(BattlePressedBtns* button, std::function<std::string()> textID);

    // ---- The tutorial, which knows controls by the names of their nodes
    bool CheckBtnCanClick(const std::string& name) const;                   // every control asks before it acts,
    void OnBattleGuideMgrBtnClick(const std::string& name);                 // and tells afterwards
    void BindButton(engine::Button* button, std::function<void()> action);  // with both
    void BindOrder(engine::Button* button, std::function<bool()> order);  // false: it was refused, and nothing is told
    void ShowGuideBtns(const std::string& btn, const std::string& anim, const std::string& effectName);
    void DisableGuideBtns(const std::vector<std::string>& names);
    void EnableGuideBtn(const std::string& name);
    void ShowCharacterHelpTips(const std::string& cardID, const std::string& textAndAudio, float seconds);
    bool CharacterHelpTipsIsShow() const;

    engine::Ref<BattleBuildUI> bottomBuildUI;
    engine::Ref<BattleUpgradeUI> bottomUpgradeUI;
    engine::Ref<BattleCharacterUI> bottomCharacterUI;
    engine::Ref<BattleHomeBaseUI> bottomHomeBaseUI;
    engine::Ref<BattleSkillInfoUI> bottomSkillInfoUI;
    engine::Ref<BattleBottomBase> curBottomWindow, lastBottomWindow;
    engine::Ref<SubStrateHomeBase> curSelectedhomebase;
    engine::Ref<BattleProgress> battleProgress;

protected:
    void Created() override;
    void Started() override;
    void Frame() override;
    void Destroyed() override;

private:
    // battle_ui_mgr.cpp
    void InitPlayerInfo();
    void InitForMode();
    void LeaveBattle();
    void RefreshBuildingUI(SubStrate& slot);
    void RefreshCrystalCard();
    void OnSelectSubstrate();
    bool OnMercnaryClick();
    bool CheckSwitchSkillCanClick();

    // battle_ui_mgr_buttons.cpp
    void BindButtons();
    bool OnRushClick();
    bool OnWaitClick();
    void OnPauseClick();
    void OnSkipClick();
    void OnBattleHelpBtnClick();
    void OnBackFront();
    void OnBackHome();
    void UpdateCameraBtn();
    void UpdateRushCD();

    // battle_ui_mgr_guide.cpp
    static const SDTraining* training();  // of a stage of the academy, else none
    static bool IsStageFinished();
    static bool CheckBtnCanbeClick(const std::string& name);
    void LockByGuideStep();
    void HideGuideBtns();
    bool IsHiddenByGuide(const std::string& name) const;
    engine::Node* GuideControl(const std::string& name) const;  // that can be hidden and revealed, or none
    engine::Node* DisableCover(const std::string& name) const;  // or none
    void OnOutOfFog(const std::string& cardNumber);
    engine::Routine ShowBtnEffect(float seconds, std::string effectName);
    engine::Routine PointAtCard(std::string cardID, float seconds);

    engine::Ref<BattlePlayerInfo> selfPlayerInfo, competitorPlayerInfo;
    engine::Ref<BattleUITop> battleUITop;
    engine::Ref<engine::Button> rushBtn, waitBtn, returnBtn, mercenary, backHome, backFront;
    engine::Ref<engine::Button> pause, skipGuide, battleHelpBtn;
    engine::Ref<engine::Sprite> rushCD, waitCD;
    engine::Ref<engine::Animator> leftOperation, rightOperation, upOperation, populationAnim;

    engine::Ref<BattleCardInfo> battleCardInfoUI;
    engine::Ref<BattleSkillInfo> battleSkillInfo;
    engine::Ref<SkillCardInfo> skillCardInfo;
    engine::Ref<ArmorInfoUI> armorInfo;
    engine::Ref<AttackInfoUI> atkInfo;
    engine::Ref<engine::Node> btnInfo;
    engine::Ref<engine::Label> btnInfoLabel;
    engine::Ref<BattleHelpUI> battleHelp;

    engine::Ref<BattleCharacterHelpTips> characterHelpTips;
    engine::Ref<engine::Node> exchangeDisableSprite, switchCardDisableSprite, soldDisableSprite;
    std::vector<engine::Ref<engine::Node>> btnEffects;
    engine::Ref<GuideEndUI> _guideEndUI;
    engine::Ref<SkipTutotrialWindowUI> _skipTutorialWindowUI;
    std::vector<std::string> _hideGuideBtns;
    std::vector<std::string> _displayerCards;  // enemies that have had their hint
    engine::RoutineId _helpTipsRoutine = 0;
    bool _rushAndWaitLock = false, _mercenaryLock = false;  // the account has not learnt them yet

    engine::Ref<CharacterCardUI> _selectCardInfo;
    bool _isDrag = false, _isTowerClimb = false, _lastNetworkStatue = false;

    BOOST_DESCRIBE_CLASS(
        BattleUIMgr, (UIBaseWindow),
        (bottomBuildUI, bottomUpgradeUI, bottomCharacterUI, bottomHomeBaseUI, bottomSkillInfoUI, battleProgress), (),
        (selfPlayerInfo, competitorPlayerInfo, battleUITop, rushBtn, waitBtn, returnBtn, mercenary, backHome, backFront,
         pause, skipGuide, battleHelpBtn, rushCD, waitCD, leftOperation, rightOperation, upOperation, populationAnim,
         battleCardInfoUI, battleSkillInfo, skillCardInfo, armorInfo, atkInfo, btnInfo, btnInfoLabel, battleHelp,
         characterHelpTips, exchangeDisableSprite, switchCardDisableSprite, soldDisableSprite, btnEffects, OnBackHome))
};

}  // namespace ZQ
