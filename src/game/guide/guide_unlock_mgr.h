#pragma once
#include <map>
#include <optional>
#include <string>

#include "base/shapes.h"
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class GuideUnlockHelper;

// Keeps buttons of the main window locked until the VIP grade that SDGuideUnlock names. Two rows are no grades: 0
// opens with the end of the prologue, -1 with its fourth stage.
class GuideUnlockMgr : public BaseUIController {
public:
    static inline std::shared_ptr<GuideUnlockMgr> instance;

    // CheckIsLocked with its note, whether there is a manager or not.
    static bool Refuses(const std::string& btnName);

    GuideUnlockMgr();

    void AddHelper(GuideUnlockHelper* helper, const std::string& btnName);  // in place of one of that name
    Colour GetLockBtnColor();
    int GetBtnUnlockLevel(const std::string& btnName) const;  // -1 for one that has no lock
    bool CheckIsLocked(const std::string& btnName, bool needNote) const;
    bool CheckNormalUnlock() const;  // the grade may drink in the tavern

    void CheckLevel();    // the server has told the grade
    void CheckLessons();  // and the academy's progress, later than the buttons were made
    void UnlockNewLevelBtn(int newGrade);

    void Clear(bool clearInstance) override;

private:
    struct Lock {
        int grade;
        std::string description;  // a text id
    };

    void InitMainLock();
    void UnlockBetween(int lowestGrade, int highestGrade);

    std::map<std::string, engine::Ref<GuideUnlockHelper>> _guideUnlockHelperDic;
    std::map<std::string, Lock> _btnUnlockDic;
    int _currentAristocratGrade = 0;
    int _gradeOfLastRise = 0;
    int _maxLimitGrade = 0;
    bool _needInitData = true;
    std::optional<Colour> _btnColor;
};

}  // namespace ZQ
