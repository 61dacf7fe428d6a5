/*
 * Declares the controller that owns the ladder's selected grade and its limits, while the window
 * does the moving.
 */
#pragma once
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class ArenaUI;
class BattlePressedBtns;

// The ladder, from which a match begins.
class ArenaController : public BaseUIController {
public:
    static inline std::shared_ptr<ArenaController> instance;

    ArenaController();
    void Clear(bool clearInstance) override;

    void OpenArenaUI(UIBaseWindow* lastWindow);
    ArenaUI* arenaUI() const;  // or none
    int maxGrade() const { return _maxGrade; }

    void MoveToCurrentArena();
    void MoveToGrade(int grade);
    void MoveToNext();
    void MoveToPrevious();
    // Only records the grade; neither page nor strip moves.
    void SetCurSelectGrade(int grade) { _curSelectGrade = grade; }
    void OnShowCardInfo(BattlePressedBtns* card, bool isVisible);

private:
    void InitUI();
    void TurnTo(int grade);

    // The limits start crossed so that the first row replaces both: an id of 7 gives 7 and 7. This
    // holds for grades from 1 to 100.
    int _curSelectGrade = 0, _minGrade = 100, _maxGrade = 1;
    engine::Ref<ArenaUI> _arenaUI;
};

}  // namespace ZQ
