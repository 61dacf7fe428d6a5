/*
 * Declares the main screen's window, which draws account data, marks and offers and turns clicks
 * into calls to other controllers. The hub opens it, then calls Init for the music and Refresh for
 * the first full drawing. From then on Enabled and Disabled keep track of whether it is shown, and
 * a redraw wanted while it is hidden is put off through a flag until Enabled. Its buttons and
 * marks sit in two base structs with descriptions of their own, and its methods are spread over
 * several source files by subject.
 */
#pragma once
#include <functional>
#include <string>

#include "engine/lists.h"
#include "engine/node.h"
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// Names are enough here, since the header uses these types only through pointers, references to
// engine objects and parameters.
class EveryDayBoxCell;
class MainUIController;
struct SDAwardDescription;

// The guide and the locks of the grades know these by the names of their nodes.
struct MainUIButtons {
    engine::Ref<engine::Button> trainingBtn, matchBtn, heroTest, adventure;
    engine::Ref<engine::Button> shopBtn, cardBtn, battleGroupBtn, tavernBtn, consortiaBtn, friendBtn, taskBtn;
    engine::Ref<engine::Button> rankBtn, ranklistBtn, recordBtn, mailBtn, settingBtn;
    engine::Ref<engine::Button> portraitBtn, aristoratGradeBtn, goldBtn, diamondBtn, propsInfoBtn;
    engine::Ref<engine::Button> signinBtn, popularizeBtn, activityBtn, nestedBoxBtn;
    engine::Ref<engine::Button> firstRechargeBtn, newRechargeBtn, conditionBtn, growthFundBtn;
};
// The list repeats the fields by hand. A button added above but not here would be missing for any
// code that walks the description.
BOOST_DESCRIBE_STRUCT(MainUIButtons, (),
                      (trainingBtn, matchBtn, heroTest, adventure, shopBtn, cardBtn, battleGroupBtn, tavernBtn,
                       consortiaBtn, friendBtn, taskBtn, rankBtn, ranklistBtn, recordBtn, mailBtn, settingBtn,
                       portraitBtn, aristoratGradeBtn, goldBtn, diamondBtn, propsInfoBtn, signinBtn, popularizeBtn,
                       activityBtn, nestedBoxBtn, firstRechargeBtn, newRechargeBtn, conditionBtn, growthFundBtn))

// What says that something waits behind a button.
struct MainUIMarks {
    engine::Ref<engine::Node> mailTips, friendTips, travenTips, signTips, popularTips, taskTips, achievementTips;
    engine::Ref<engine::Node> shopRedDot, cardRedDot, nestedboxRedDot, consortiaRedDot, activityRedDot;
    engine::Ref<engine::Node> newRechargeRedDot, growthFundRedObj, gradePackTipObj, championshipTipObj;
    engine::Ref<engine::Node> vipLvlGetAward, propsEffect;
};
// Has to be kept in step with the fields above, as for the buttons.
BOOST_DESCRIBE_STRUCT(MainUIMarks, (),
                      (mailTips, friendTips, travenTips, signTips, popularTips, taskTips, achievementTips, shopRedDot,
                       cardRedDot, nestedboxRedDot, consortiaRedDot, activityRedDot, newRechargeRedDot,
                       growthFundRedObj, gradePackTipObj, championshipTipObj, vipLvlGetAward, propsEffect))

// The main screen's window. It holds no data: every button leads to a feature's controller.
class MainUI : public UIBaseWindow, public MainUIButtons, public MainUIMarks {
public:
    // Set in Created, and emptied in Destroyed only while it still points to the window that goes.
    static inline MainUI* instance = nullptr;
    static constexpr const char* mainUIPrefabName = "MainUIPanel";

    // FlyInGold and FlyInDiamonds get the nodes of these sprites and check after their wait that
    // they still exist.
    engine::Ref<engine::Sprite> goldSprite, diamondSprite;  // where winnings fly to

    // To be called once the window is open. It takes the music ID from the controller and starts
    // the track, which plays until Destroyed.
    void Init(MainUIController* controller);
    // Showing and hiding also open and close the cameras of the box scene. Disabled closes them
    // once more, for a window that is switched off without HideUI.
    void ShowUI(bool setCurrent) override;
    void HideUI() override;
    // Redraws the shop's red dot and nothing else; Refresh is the one for the whole window.
    void RefreshUI() override;
    // True from Enabled until Disabled. The hub goes by it when it chooses between drawing at once
    // and SetNeedRefresh.
    bool active() const { return _active; }

    // Draws the whole window and drops a pending request, whether or not the window is shown.
    void Refresh();
    void SetNeedRefresh() { _needRefresh = true; }  // Refresh when it is shown next
    // A change of cards has no smaller redraw of its own and costs a full Refresh at the next
    // showing.
    void SetNeedRefreshCard() { SetNeedRefresh(); }
    // Leaves the grade label alone, but includes the experience bar, which RefreshAristocratGrade
    // redraws as well.
    void RefreshAccountInfo();
    void RefreshAristocratGrade();
    void RefreshAristocratGradeTips();
    void RefreshAllMissionTips();
    void RefreshActivityRedDot();
    void RefreshNewRechargeRedDot();
    void RefreshNestedboxRedDot();
    void RefreshTaskProcess();
    void CheckShowNestedBoxBtn();

    // What the buttons do, for windows that lead to the same places.
    void OnTrainingClick();
    void OnBattleStartClick();
    void OnShowCardClick();
    void OnFriendClick();
    void OnHeroTestClick();
    void OnShowShopClick();
    void OnChampionBtnClick();
    void OnRecordClick();
    void OnBoxClick();

protected:
    void Created() override;
    void Enabled() override;
    void Frame() override;
    void Disabled() override;
    void Destroyed() override;

private:
    engine::Routine OpenTrainingFirst();
    void ShowBattleAwards();
    void AskForChangedData();
    void RefreshVipExperience();

    // main_ui_buttons.cpp
    void RegisterButtons();
    // Stands between a click and its action: the guide and the grade locks can stop it here.
    void OnBtnClick(const engine::Button& button, const std::function<void()>& action);
    void TogglePropsInfo();

    // main_ui_marks.cpp
    void RefreshTavernTips();
    void RefreshFeatureMarks();
    void RefreshShopRedDot();
    void RefreshChampionshipTip();
    void RefreshConditionPurchase();
    void RefreshConditionRestTime();
    void RefreshGrowthFund();
    void RefreshOfferButtons();
    void RefreshPropsEffect();
    void ShowOffer(engine::Button* button, bool isOffered);
    void WhenArrived(bool (*hasArrived)(), std::function<void()> draw);

    // main_ui_tasks.cpp
    void FinishedTempTaskCallback(int type);
    void ShowMissionInfo(const engine::Node& cell, const SDAwardDescription* award);

    // Of exp and expLabel one is visible at a time: exp while there is a next grade, expLabel
    // after the last.
    engine::Ref<engine::Label> gold, diamond, nickName, exp, scoreLabel, aristocratGradeLabel, expLabel;
    engine::Ref<engine::Label> conditionRestLabel, curBattleName;
    engine::Ref<engine::Sprite> portrait, aristoGradeBar, gradeSprite;
    // Its visibility is mirrored in _showPropsInfoBtn, so whoever shows or hides it has to change
    // both.
    engine::Ref<UIBaseWindow> propsMainUI;
    engine::Ref<engine::Grid> offerGrid;  // its buttons come and go
    engine::Ref<engine::Node> currencryObj, haveNestedboxWidget, noNestedBoxWidget;
    std::vector<engine::Ref<EveryDayBoxCell>> tempList;
    // What a task's box holds, while it is held.
    engine::Ref<engine::Node> missionInfoObj;
    engine::Ref<engine::Label> nameLabel, descriptionLabel;
    engine::Ref<engine::Sprite> iconSprite, frameSprite;

    std::string _musicID;
    // _needRefresh outlives hiding and is used up by Refresh, while _showPropsInfoBtn falls back
    // to false whenever the window is disabled.
    bool _active = false, _needRefresh = false, _showPropsInfoBtn = false, _isChampionshipCoroutine = false;

    // OnBoxClick is described along with the fields because RegisterButtons binds no button to it;
    // the description makes it reachable by name.
    BOOST_DESCRIBE_CLASS(MainUI, (UIBaseWindow, MainUIButtons, MainUIMarks), (goldSprite, diamondSprite, OnBoxClick),
                         (),
                         (gold, diamond, nickName, exp, scoreLabel, aristocratGradeLabel, expLabel, conditionRestLabel,
                          curBattleName, portrait, aristoGradeBar, gradeSprite, propsMainUI, offerGrid, currencryObj,
                          haveNestedboxWidget, noNestedBoxWidget, tempList, missionInfoObj, nameLabel, descriptionLabel,
                          iconSprite, frameSprite))
};

}  // namespace ZQ
