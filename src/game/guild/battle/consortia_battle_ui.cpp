/*
 * Runs the window in which an invitation is put together: the arrow buttons step the mode and the
 * scene, the input gives the slogan, and confirming sends all three. Created calls both steppers
 * with 0 to fill the labels and button states. After a confirmation the window stays open until
 * the reply calls back.
 */
#include "game/guild/battle/consortia_battle_ui.h"

#include <algorithm>

#include "game/guild/battle/war_texts.h"
#include "game/guild/consortia_helpers.h"

namespace ZQ {

void ConsortiaBattleUI::Created() {
    Init();
    nextGameModeBtn->clicked.Add(this, [this] { StepMode(1); });
    lastGameModeBtn->clicked.Add(this, [this] { StepMode(-1); });
    nextSceneBtn->clicked.Add(this, [this] { StepScene(1); });
    lastSceneBtn->clicked.Add(this, [this] { StepScene(-1); });
    detailBtn->clicked.Add(this, [this] { detailInfoObj->active(!detailInfoObj->active()); });
    confirmBtn->clicked.Add(this, &ConsortiaBattleUI::OnConfirmClick);
    cancleBtn->clicked.Add(this, &ConsortiaBattleUI::OnCloseClick);
    closeBtn->clicked.Add(this, &ConsortiaBattleUI::OnCloseClick);
    inputBtn->clicked.Add(this, &ConsortiaBattleUI::OnSloganChange);
    sloganInput->changed.Add(this, &ConsortiaBattleUI::OnSloganChange);
    StepMode(0);
    StepScene(0);
}

void ConsortiaBattleUI::Frame() {
    if (!sloganInput->editing()) confirmBtn->enabled(true);  // without words of the player's, the placeholder serves
}

void ConsortiaBattleUI::StepMode(int by) {
    constexpr int first = static_cast<int>(GAME_MODE_CLIENT::UNION_MATCH_ONE);
    constexpr int last = static_cast<int>(GAME_MODE_CLIENT::UNION_MATCH_ONE_EQUAL);
    // The clamp also brings the starting 0 into the range on the first StepMode(0).
    gameModeIndex = std::clamp(gameModeIndex + by, first, last);
    gameModeLabel->text(WarModeText(gameModeIndex));
    lastGameModeBtn->enabled(gameModeIndex > first);
    nextGameModeBtn->enabled(gameModeIndex < last);
}

void ConsortiaBattleUI::StepScene(int by) {
    // WarArena counts from 1, the index from 0: at index 0 a step of -1 asks for row 0, gets null
    // and changes nothing.
    const SDGrade* row = WarArena(sceneGradeIndex + by + 1);
    if (!row) return;
    sceneGradeIndex += by;
    sceneLabel->text(IDSHelper::GetText(row->SceneName));
    gradeLabel->text(IDSHelper::GetText(row->BattleGrade));
    gradeSprite->spriteName(row->GradeIcon);
    lastSceneBtn->enabled(sceneGradeIndex > 0);
    // With three rows and index 2 this asks for row 4, gets null and disables the button.
    nextSceneBtn->enabled(WarArena(sceneGradeIndex + 2));
}

void ConsortiaBattleUI::OnSloganChange() { confirmBtn->enabled(!sloganInput->value().empty()); }

void ConsortiaBattleUI::OnConfirmClick() {
    const std::string slogan = IsBlank(*sloganInput) ? sloganInput->placeholder : sloganInput->value();
    // The reply may come after the window is gone, so the callback holds a Ref and tests it.
    Consortia().SendUnionGameInvitation(gameModeIndex, sceneGradeIndex + 1, slogan, [window = engine::Ref(this)] {
        if (window) window->OnCloseClick();
    });
}

void ConsortiaBattleUI::OnCloseClick() {
    sloganInput->value("");
    // Comes after the value is emptied, as OnSloganChange disables the button for an empty slogan.
    confirmBtn->enabled(true);
    CloseUI();
}

}  // namespace ZQ
