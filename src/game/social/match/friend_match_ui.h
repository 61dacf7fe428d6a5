/*
 * Declares the waiting window shared by the inviter and the invited friend. FriendUIController
 * opens it and calls Init with the friend before anything else; OnMatched and SetTime then only
 * change the text and the mask.
 */
#pragma once
#include <memory>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"
#include "game/social/friend_war_type.h"

namespace ZQ {

class FriendData;

// Decides what the cancel button does: in wait it withdraws the invitation, in beRejected it only
// removes the window.
enum class FriendMatchState { wait, beRejected };

// Two friends before their match: the inviter can cancel, the other accepts or refuses.
class FriendMatchUI : public UIBaseWindow {
public:
    static constexpr const char* FRIEND_MATCH_NAME = "FriendMatchPanel";

    // Draws at once, so the widgets must already be in place.
    void Init(std::shared_ptr<FriendData> targetFriendData, FriendBattleInviteType inviteType);
    void OnMatched();
    void SetTime(float seconds);  // until the battle must be ready
    void OnReject();

protected:
    void Created() override;
    void Frame() override;

private:
    void Refresh();
    // 1 accepts and 0 refuses; the number goes into the reply message unchanged.
    void Answer(int accept);
    void OnCancel();

    engine::Ref<engine::Label> info, targetNickName, meNickName;
    engine::Ref<engine::Sprite> targetPortrait, mePortrait;
    engine::Ref<engine::Node> refuseObj, agreeObj, cancleObj, matchedMask;
    engine::Ref<engine::Button> agreeBtn, refuseBtn, cancleBtn;
    FriendMatchState _state = FriendMatchState::wait;
    // Null until Init; kept because the answer needs the friend's number.
    std::shared_ptr<FriendData> _targetFriendData;
    FriendBattleInviteType _friendBattleInviteType = FriendBattleInviteType::activeInvite;

    BOOST_DESCRIBE_CLASS(FriendMatchUI, (UIBaseWindow), (), (),
                         (info, targetNickName, meNickName, targetPortrait, mePortrait, refuseObj, agreeObj, cancleObj,
                          matchedMask, agreeBtn, refuseBtn, cancleBtn))
};

}  // namespace ZQ
