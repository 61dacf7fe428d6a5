/*
 * Builds the player's own profile window from two bases. VipPage brings the window with its hooks,
 * and since ProfileSheet has no virtual methods, the overrides here belong to VipPage's side.
 * ProfileSheet brings the widgets and filling code that other profiles use as well.
 */
#pragma once
#include "game/activities/vip/vip_page.h"
#include "game/profile/players/profile_sheet.h"

namespace ZQ {

// Forward declarations are enough, since these types appear here only behind pointers.
class BattlePressedBtns;
class IconCell;
struct SDPortrait;

// The own profile, on three pages: player, battles and VIP grade.
class PlayerInfoUI : public VipPage, public ProfileSheet {
public:
    static constexpr const char* PLAYER_INFO_NAME = "PlayerInfoPanel";

    void RefreshBranch() override;
    void RefreshUI() override;
    void ShowAccountPortrait();
    void ToFirstPage();
    void SetToggleObjState(bool player, bool battle, bool vipGift);  // what each tab shows, whichever is on
    void OnShowAwardInfo(BattlePressedBtns* held, bool isVisible);

protected:
    void Created() override;
    void Enabled() override;
    void RefreshTimeClock() override;

private:
    void OnBack();
    void GotoCardPanel();
    void GotoMissionPanel();
    void GotoPartyPanel();
    void ChangePortraitUICallBack(IconCell* cell);
    void ConfirmPortrait();
    void CanclePortrait();
    void ShowChooser(bool isShown);

    engine::Ref<engine::Toggle> playerInfoTg, battleInfoTg, vipGiftInfoTg;
    engine::Ref<engine::Label> numberIDLabel, rankNo;
    engine::Ref<engine::Button> close_, copyBtn, changePortBtn, upCardBtn, finishMissionBtn, donationCardBtn;
    engine::Ref<engine::Node> infoGameObj, shortcutsObj;
    engine::Ref<engine::Node> portraitGameObj;  // a chooser of portraits in place of infoGameObj
    engine::Ref<engine::Button> confirmBtn, cancletBtn;
    engine::Ref<engine::Label> currentLv, nextLv, vipExp;
    engine::Ref<engine::Node> reddot, getWeekAwardFlag, getOnceAwardFlag;  // an award waits; it has been taken
    // Not owned: the row has to outlive its use here. Null means that no portrait is picked.
    const SDPortrait* _choice = nullptr;

    // Boost.Describe sees only the members listed here, so a new widget field that is to be found
    // by name must be added. _choice is left out because it is state and not a widget.
    BOOST_DESCRIBE_CLASS(PlayerInfoUI, (VipPage, ProfileSheet), (), (),
                         (playerInfoTg, battleInfoTg, vipGiftInfoTg, numberIDLabel, rankNo, close_, copyBtn,
                          changePortBtn, upCardBtn, finishMissionBtn, donationCardBtn, infoGameObj, shortcutsObj,
                          portraitGameObj, confirmBtn, cancletBtn, currentLv, nextLv, vipExp, reddot, getWeekAwardFlag,
                          getOnceAwardFlag))
};

}  // namespace ZQ
