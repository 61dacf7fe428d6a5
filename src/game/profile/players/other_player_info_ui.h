#pragma once
#include "game/core/ui/ui_base_window.h"
#include "game/profile/players/profile_sheet.h"

namespace ZQ {

class BattlePressedBtns;
class DetaiInfoUI;
namespace Protocol {
struct PlainReply;
}

// Another player's profile, with what may be done to him as a friend and as a member of the guild.
class OtherPlayerInfoUI : public UIBaseWindow, public ProfileSheet {
public:
    static constexpr const char* OTHER_PLAYER_INFO_NAME = "OtherPlayerInfoPanel";

    void RefreshUI() override;
    void RefreshConsortiaButtons();
    void OnShowAwardInfo(BattlePressedBtns* held, bool isVisible);

protected:
    void Created() override;

private:
    void CentreHead();
    void OnBack();
    void OnAddFriendClick();
    static void OnAddFriendCallback(const Protocol::PlainReply& reply, int invitee);
    void RefreshApplyAddFriendBtnState();
    void ShotOffConsortiaMember();
    void DemotionConsortiaMember();
    void PromoteConsortiaMember();
    std::function<void()> Later(void (OtherPlayerInfoUI::*operation)());  // if the window still exists then

    engine::Ref<engine::Button> shotOffBtn, promoteBtn, demotionBtn, addFriendBtn, close_;
    engine::Ref<engine::Node> consortiaObj;
    engine::Ref<engine::Table> headTable;
    engine::Ref<DetaiInfoUI> awardInfoObj;
    int numberID = 0;

    BOOST_DESCRIBE_CLASS(OtherPlayerInfoUI, (UIBaseWindow, ProfileSheet), (), (),
                         (shotOffBtn, promoteBtn, demotionBtn, addFriendBtn, close_, consortiaObj, headTable,
                          awardInfoObj))
};

}  // namespace ZQ
