/*
 * Declares the window that gathers mode, scene and slogan for an invitation. Its two indices hold
 * the choice between clicks, the steppers change them and keep labels and arrows in line, and the
 * confirm handler reads them.
 */
#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// The player writes an invitation to a friendly battle.
class ConsortiaBattleUI : public UIBaseWindow {
public:
    static constexpr const char* UI_NAME = "UnionFriendBattlePanel";

protected:
    void Created() override;
    void Frame() override;

private:
    void StepMode(int by);
    void StepScene(int by);
    void OnSloganChange();
    void OnConfirmClick();
    void OnCloseClick();

    engine::Ref<engine::InputField> sloganInput;
    engine::Ref<engine::Label> gameModeLabel, sceneLabel, gradeLabel;
    engine::Ref<engine::Sprite> gradeSprite;
    engine::Ref<engine::Button> nextGameModeBtn, lastGameModeBtn, nextSceneBtn, lastSceneBtn;
    engine::Ref<engine::Button> confirmBtn, cancleBtn, detailBtn, closeBtn, inputBtn;
    engine::Ref<engine::Node> detailInfoObj;
    // sceneGradeIndex counts from 0, one less than the grade that is sent; gameModeIndex holds a
    // GAME_MODE_CLIENT value once StepMode has run.
    int sceneGradeIndex = 0, gameModeIndex = 0;

    BOOST_DESCRIBE_CLASS(ConsortiaBattleUI, (UIBaseWindow), (), (),
                         (sloganInput, gameModeLabel, sceneLabel, gradeLabel, gradeSprite, nextGameModeBtn,
                          lastGameModeBtn, nextSceneBtn, lastSceneBtn, confirmBtn, cancleBtn, detailBtn, closeBtn,
                          inputBtn, detailInfoObj))
};

}  // namespace ZQ
