#pragma once
#include <functional>
#include <vector>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class BattlePressedBtns;
class DetaiInfoUI;
class RankingBattleSceneCell;
class RankingCardCell;
struct SDGrade;

// The ladder's window: where the player stands, a page for each grade, and the button that starts a match.
class ArenaUI : public UIBaseWindow {
public:
    static constexpr const char* UI_NAME = "ArenaUIPanel";

    void Init();
    void RefreshUI() override;
    void MoveToGrade(int grade);  // the page, at once
    void FlyToGrade(int grade);
    void InitPosition(int grade);     // the strip jumps there
    void SetLeftPosition(int grade);  // it glides there, and the arrows work again
    void RefreshHeightLightTip(int grade);
    void SetNextAndPreviousBtnAble(bool able);
    void OnShowCardInfo(BattlePressedBtns* card, bool isVisible);

protected:
    void Created() override;
    void Disabled() override { SetNextAndPreviousBtnAble(true); }

private:
    void ShowCurrentGrade(const SDGrade& row);
    void InitBattleSceneCell();
    engine::Routine JumpStrip(float target);
    engine::Routine GlideStrip(float target);
    static bool CheckCanClick();
    static void OnBtnClick(const engine::Button& button, const std::function<void()>& action);
    void OnBack();

    engine::Ref<engine::Button> next, previous, back, startBattle, battleArrayBtn;
    engine::Ref<RankingCardCell> rankingCardCell;
    std::vector<engine::Ref<RankingBattleSceneCell>> sceneList;  // from grade 1
    engine::Ref<engine::Slider> progressBar;                     // the position of their strip
    engine::Ref<engine::Label> currentGrade, minScore, maxScore, leftGrade, rightGrade, gradeProgressLabel, arenaName;
    engine::Ref<engine::Sprite> progress, gradeIcon;
    engine::Ref<DetaiInfoUI> awardInfoObj;

    BOOST_DESCRIBE_CLASS(ArenaUI, (UIBaseWindow), (), (),
                         (next, previous, back, startBattle, battleArrayBtn, rankingCardCell, sceneList, progressBar,
                          currentGrade, minScore, maxScore, leftGrade, rightGrade, gradeProgressLabel, arenaName,
                          progress, gradeIcon, awardInfoObj))
};

}  // namespace ZQ
