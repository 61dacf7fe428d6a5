#pragma once
#include "engine/animation.h"
#include "engine/widget.h"

namespace ZQ {

class TowerNextWaveCardList;
struct SDTowerWave;

// What only a climb adds to the battle screen: the next wave with the button that calls it, and the awards so far.
class TowerUI : public engine::Component {
public:
    static constexpr const char* TOWER_UI_NAME = "TowerUI";
    static inline TowerUI* instance = nullptr;

    void Hide() { node()->active(false); }
    void DestroyUI() { engine::Node::Destroy(node()); }

protected:
    void Created() override { instance = this; }
    void Started() override;
    void Destroyed() override;

private:
    static constexpr const char *PULLOUT_ANIM = "pullout", *CALLIN_ANIM = "callin";

    void ShowNextWaveInfo(const SDTowerWave* wave);
    engine::Routine SlideToWave(const SDTowerWave* wave);
    void OnFoldClick();
    void OnSalarySend(int amount);
    void OnGetAward(int gold, int diamonds);
    void PlayAnim(const std::string& state);

    engine::Ref<TowerNextWaveCardList> nextWaveList;
    engine::Ref<engine::Button> startBattle, foldBtn;
    engine::Ref<engine::Label> goldLabel, diamondLabel;
    float waitTime = 1;                 // seconds that the panel stays away when a wave begins
    std::string salaryEffect = "1116";  // SDEffect
    bool _isFlod = false;               // by its button; a wave unfolds it without asking

    BOOST_DESCRIBE_CLASS(TowerUI, (), (), (),
                         (nextWaveList, startBattle, foldBtn, waitTime, goldLabel, diamondLabel, salaryEffect))
};

}  // namespace ZQ
