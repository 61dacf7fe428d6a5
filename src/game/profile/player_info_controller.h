#pragma once
#include <functional>
#include <memory>
#include <set>
#include <string>

#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class BattlePressedBtns;
class OtherPlayerInfoUI;
class PlayerInfoModel;
class PlayerInfoUI;
class PortraitChangeUI;
struct SDPortrait;

// The players' profiles: the own one, and those of others.
class PlayerInfoController : public BaseUIController {
public:
    using Action = std::function<void()>;
    static inline std::shared_ptr<PlayerInfoController> instance;

    PlayerInfoController();
    ~PlayerInfoController() override;
    void RequestFirstData() override;  // of the profile that was looked at last
    void Clear(bool clearInstance) override;

    // isUnion: from a guild's member list; isMyUnion: that of the player's guild. onOpened may be empty.
    void AttempOpenPlayerInfoUI(int numberID, bool isUnion, bool isMyUnion, Action onOpened);
    void AttempOpenConsortiaMemberUI(int numberID, bool isMyUnion, Action onOpened);
    void OpenUnderName(int numberID, const std::string& name);  // another player, as a past battle knows him
    void SetlastWindow(UIBaseWindow* window);                   // where the own profile leads back to, once it is open
    void UpdateMyUserDetailConsortiaName(const std::string& name);
    void OnConsortiaPositionChanged();  // which the guild hears of only after the reply to a promotion

    // For its windows
    const PlayerInfoModel& playerInfoModel() const { return *_playerInfoModel; }
    int numberID() const { return _shown.numberID; }
    bool isConsortia() const { return _shown.isConsortia; }
    bool isMyConsortia() const { return _shown.isMyConsortia; }
    const std::string& nameThen() const { return _shown.name; }  // or empty
    void OpenPortraitChangeUI();
    void SendChangePortrait(const SDPortrait& choice);
    void OnShowSignRewardInfo(BattlePressedBtns* held, bool isVisible);
    bool CheckIfInAlreadyApplyAddFriendDic(int numberID) const { return alreadyApplyAddFriendDic.contains(numberID); }
    void PushAlreadyApplyAddFriendNumberIDIntoDic(int numberID) { alreadyApplyAddFriendDic.insert(numberID); }
    void ClearAlreadyApplyAddFriendDic() { alreadyApplyAddFriendDic.clear(); }

private:
    struct Opening {
        int numberID = 0;
        bool isConsortia = false, isMyConsortia = false;
        Action onPlayerInfoUIOpened;
        std::string name;
    };

    void AttempOpen(const Opening& opening);
    void Open(const Opening& opening);
    void DataChanged();
    void OpenPlayerInfoUI();
    void OpenOtherPlayerInfoUI();
    void ApplyPortrait(int portrait);

    std::shared_ptr<PlayerInfoModel> _playerInfoModel;
    Opening _shown;
    engine::Ref<PlayerInfoUI> playerInfoUI;
    engine::Ref<OtherPlayerInfoUI> otherPlayerInfoUI;
    engine::Ref<PortraitChangeUI> portraitChangeUI;
    std::set<int> alreadyApplyAddFriendDic;
};

}  // namespace ZQ
