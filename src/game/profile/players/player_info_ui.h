#pragma once
#include "game/core/ui/ui_base_window.h"
#include "game/profile/players/profile_sheet.h"

namespace ZQ {

class BattlePressedBtns;
class DetaiInfoUI;
class IconCell;
struct SDPortrait;

// The own profile, on three pages: player, battles and VIP grade.
class PlayerInfoUI : public UIBaseWindow, public ProfileSheet {
public:
    static constexpr const char* PLAYER_INFO_NAME = "PlayerInfoPanel";

    void Refresh();
    void ShowAccountPortrait();
    void OnShowAwardInfo(BattlePressedBtns* held, bool isVisible);

protected:
    void Created() override;
    void Enabled() override;

private:
    void OnBack();
    void GotoCardPanel();
    void GotoMissionPanel();
    void GotoPartyPanel();
    void ChangePortraitUICallBack(IconCell* cell);
    void ConfirmPortrait();
    void CanclePortrait();
    void ShowChooser(bool isShown);

    engine::Ref<engine::Toggle> playerInfoTg;
    engine::Ref<engine::Label> numberIDLabel, rankNo;
    engine::Ref<engine::Button> close_, copyBtn, changePortBtn, upCardBtn, finishMissionBtn, donationCardBtn;
    engine::Ref<engine::Node> infoGameObj, shortcutsObj;
    engine::Ref<engine::Node> portraitGameObj;  // a chooser of portraits in place of infoGameObj
    engine::Ref<engine::Button> confirmBtn, cancletBtn;
    engine::Ref<DetaiInfoUI> awardInfoObj;
    const SDPortrait* _choice = nullptr;

    BOOST_DESCRIBE_CLASS(PlayerInfoUI, (UIBaseWindow, ProfileSheet), (), (),
                         (playerInfoTg, numberIDLabel, rankNo, close_, copyBtn, changePortBtn, upCardBtn,
                          finishMissionBtn, donationCardBtn, infoGameObj, shortcutsObj, portraitGameObj, confirmBtn,
                          cancletBtn, awardInfoObj))
};

}  // namespace ZQ
