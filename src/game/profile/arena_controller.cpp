/*
 * Opens the ladder's window and keeps the grade selected in it, within the range found in the
 * grade table. Opening moves the window to the player's own grade at once, while the arrows turn
 * one grade at a time with a flight. The moving methods use the window directly, so it must be
 * open before they are called.
 */
#include "game/profile/arena_controller.h"

#include <algorithm>

#include "base/convert_helper.h"
#include "base/text.h"
#include "base/zq_logger.h"
#include "data/constant.h"
#include "data/tables/general.h"
#include "game/account/accout.h"
#include "game/core/ui/ui_manager.h"
#include "game/profile/ladder/arena_ui.h"

namespace ZQ {

ArenaController::ArenaController() {
    // The range is read once, so the grade table must be loaded before the controller is made.
    for (const SDGrade& row : SDGrade::GetDataList()) {
        const int grade = ConvertHelper::ConvertToInt(row.Id);
        _minGrade = std::min(_minGrade, grade);
        _maxGrade = std::max(_maxGrade, grade);
    }
}

void ArenaController::Clear(bool clearInstance) {
    if (_arenaUI) {
        _arenaUI->DestroyUI();
        ZQLogger::Log(LogModule::Debug, "clear arena ui");
    }
    if (clearInstance) ClearInstance(instance);
}

ArenaUI* ArenaController::arenaUI() const { return _arenaUI; }

void ArenaController::OpenArenaUI(UIBaseWindow* lastWindow) {
    if (_arenaUI) {
        _arenaUI->ShowUI(true);
        MoveToCurrentArena();
    } else {
        InitUI();
    }
    _lastWindow = lastWindow;
    // The earlier window stays if the ladder could not be opened.
    if (_arenaUI && lastWindow) lastWindow->HideUI();
}

void ArenaController::InitUI() {
    _arenaUI = UIManager::Open<ArenaUI>(Str(Constant::UI_ARENA_PATH, ArenaUI::UI_NAME), true);
    // Init calls back into MoveToCurrentArena, which uses _arenaUI, so the field must be assigned
    // first.
    if (_arenaUI) _arenaUI->Init();
}

void ArenaController::MoveToCurrentArena() {
    _curSelectGrade = Accout::grade();
    _arenaUI->InitPosition(_curSelectGrade);
    _arenaUI->RefreshHeightLightTip(_curSelectGrade);
    MoveToGrade(_curSelectGrade);
}

void ArenaController::MoveToGrade(int grade) { _arenaUI->MoveToGrade(grade); }

void ArenaController::MoveToNext() {
    // With a highest grade of 10, a click at 9 turns to 10 and a click at 10 does nothing.
    if (_curSelectGrade < _maxGrade) TurnTo(_curSelectGrade + 1);
}

void ArenaController::MoveToPrevious() {
    if (_curSelectGrade > _minGrade) TurnTo(_curSelectGrade - 1);
}

void ArenaController::TurnTo(int grade) {
    _curSelectGrade = grade;
    _arenaUI->FlyToGrade(grade);
    // The arrows go off before the glide begins, because its end turns them on again; meanwhile no
    // second turn can start from them.
    _arenaUI->SetNextAndPreviousBtnAble(false);
    _arenaUI->SetLeftPosition(grade);
}

void ArenaController::OnShowCardInfo(BattlePressedBtns* card, bool isVisible) {
    if (_arenaUI) _arenaUI->OnShowCardInfo(card, isVisible);
}

}  // namespace ZQ
