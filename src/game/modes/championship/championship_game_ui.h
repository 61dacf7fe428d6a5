#pragma once
#include <vector>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class CurrentAwardUI;
class LoseCountUI;
class SingleAwardInfoUI;
class WinAwardButton;
class WinCountProcess;
class WinCountUI;
enum class ChampionshipGameState;

// The run of an enrolled player: wins and lives, the road of awards, and the button for the next match.
class ChampionshipGameUI : public UIBaseWindow {
public:
    void Init();
    void ShowUI(bool setCurrent) override;
    void RefreshUI() override;
    void RefreshWinAwardButtons();
    void RefreshRelife();

    // After a win: first the shield, whose clip then asks for the awards.
    void PlayBattleResultAnim();
    void PlayShowAnim();

protected:
    void Created() override;
    void Frame() override;

private:
    void SwitchGameState();
    void SetCountDownTips();
    void SetGameBtnState();
    void AttempShowFinalNextAward();
    float GetCurrentPlayPosition(int winCount) const;  // x in the world
    void RegisterWabPressCallback();
    void OnShowChampionSingleInfoUI(int winCount, bool pressed);
    void OnMatchBtnClick();
    void OpenMask();
    void CloseMask();

    // Of a popup in the world, for an odd and an even number of wins
    static constexpr float _oneHeight = 0.3546244f, _twoHeight = 0.07083531f;

    engine::Ref<engine::Label> gameTimeLabel, gameTimeTips, getAwardTipsLabel, modeNameLabel;
    engine::Ref<engine::Button> closeBtn, goldBtn, diamondBtn, helpBtn, matchBtn, getAwardBtn, tvBtn;
    engine::Ref<WinCountUI> winCountUI;
    engine::Ref<LoseCountUI> loseCountUI;
    engine::Ref<WinCountProcess> winCountProcess;
    engine::Ref<CurrentAwardUI> currentAwardUI;
    engine::Ref<SingleAwardInfoUI> otherSingleAwardInfoUI, turnTableAwardInfoUI;
    engine::Ref<engine::Node> maskObj;  // takes all touches while a match is being started
    std::vector<engine::Ref<WinAwardButton>> wabList;
    ChampionshipGameState _championshipGameState{};  // as it is drawn

    BOOST_DESCRIBE_CLASS(ChampionshipGameUI, (UIBaseWindow), (), (),
                         (gameTimeLabel, gameTimeTips, getAwardTipsLabel, modeNameLabel, closeBtn, goldBtn, diamondBtn,
                          helpBtn, matchBtn, getAwardBtn, tvBtn, winCountUI, loseCountUI, winCountProcess,
                          currentAwardUI, otherSingleAwardInfoUI, turnTableAwardInfoUI, maskObj, wabList))
};

}  // namespace ZQ
