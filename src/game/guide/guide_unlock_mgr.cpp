/*
 * Ties button names to the grade that opens them and to the helpers that paint them. The table is
 * read at most once, by the constructor or by a later CheckLevel; each helper then adds itself and
 * is locked or opened on the spot. Later progress arrives through CheckLevel, CheckLessons and
 * UnlockNewLevelBtn, which open a range of grades with UnlockBetween and never lock a button
 * again.
 */
#include "game/guide/guide_unlock_mgr.h"

#include <limits>
#include <utility>

#include "base/convert_helper.h"
#include "base/log.h"
#include "data/tables/activities.h"
#include "data/tables/general.h"
#include "data/tables/guide.h"
#include "game/account/accout.h"
#include "game/activities/tavern/tavern_controller.h"
#include "game/core/ui/note_controller.h"
#include "game/guide/guide_unlock_helper.h"

namespace ZQ {
namespace {

constexpr int afterPrologue = 0, afterFourthStage = -1;  // the two rows that are no grades
constexpr int tavernGrade = 2;

}  // namespace

GuideUnlockMgr::GuideUnlockMgr() : _currentAristocratGrade(Accout::vipGrade()), _gradeOfLastRise(Accout::vipGrade()) {
    // Takes the last row for the highest grade, so the table has to end with it. This must be set
    // before InitMainLock compares against it.
    if (const auto rows = SDGuideUnlock::GetDataList(); !rows.empty())
        _maxLimitGrade = ConvertHelper::ConvertToInt(rows.back().Id);
    InitMainLock();
}

void GuideUnlockMgr::InitMainLock() {
    // A player at the highest grade gets no locks at all. Returning here leaves _needInitData set,
    // so CheckLevel can try again when the server tells another grade.
    if (!_needInitData || !Accout::lockUI() || _currentAristocratGrade >= _maxLimitGrade) return;
    _needInitData = false;
    for (const SDGuideUnlock& row : SDGuideUnlock::GetDataList())
        for (std::size_t i = 0; i < row.UnlockBytton.size(); ++i) {
            // Buttons and descriptions are parallel lists. A button without its description gets
            // no lock and stays open, as there would be no note to show for it.
            if (i < row.Description.size())
                _btnUnlockDic[row.UnlockBytton[i]] = {ConvertHelper::ConvertToInt(row.Id), row.Description[i]};
            else
                EngineLog("The lock of ", row.UnlockBytton[i], " has no description");
        }
}

void GuideUnlockMgr::Clear(bool clearInstance) {
    _guideUnlockHelperDic.clear();
    if (clearInstance) ClearInstance(instance);
}

void GuideUnlockMgr::AddHelper(GuideUnlockHelper* helper, const std::string& btnName) {
    if (!Accout::lockUI()) return;
    _guideUnlockHelperDic[btnName] = helper;
    const auto lock = _btnUnlockDic.find(btnName);
    if (lock == _btnUnlockDic.end()) return;
    const int grade = lock->second.grade;
    // The two special rows ask for progress in the lessons, because a plain comparison would open
    // 0 and -1 for any grade from 0 up. For other rows the grade decides: with grade 2, a button
    // of row 3 is locked and one of row 2 is open.
    const bool isOpen = grade == afterPrologue      ? Accout::iSNewComerGuideFinsih()
                        : grade == afterFourthStage ? Accout::isForthBattleFinish()
                                                    : _currentAristocratGrade >= grade;
    if (isOpen)
        helper->UnLockUI();
    else
        helper->LockUI(grade);
}

Colour GuideUnlockMgr::GetLockBtnColor() {
    if (!_btnColor) _btnColor = ColourFromHex(SDConstant::GetValue("MainUILockedColor")).value_or(Colour{0, 0, 0, 1});
    return *_btnColor;
}

int GuideUnlockMgr::GetBtnUnlockLevel(const std::string& btnName) const {
    const auto lock = _btnUnlockDic.find(btnName);
    return lock != _btnUnlockDic.end() ? lock->second.grade : -1;
}

bool GuideUnlockMgr::Refuses(const std::string& btnName) { return instance && instance->CheckIsLocked(btnName, true); }

bool GuideUnlockMgr::CheckIsLocked(const std::string& btnName, bool needNote) const {
    const auto button = _guideUnlockHelperDic.find(btnName);
    // A button that has not registered, or whose helper is gone, counts as open.
    if (button == _guideUnlockHelperDic.end() || !button->second || !button->second->IsLocked()) return false;
    // The lookup with at() relies on AddHelper being the one that locks, and it does so only for
    // names found in _btnUnlockDic.
    if (needNote) NoteController::ShowNote(_btnUnlockDic.at(btnName).description);
    return true;
}

bool GuideUnlockMgr::CheckNormalUnlock() const {
    const SDVipExp* grade = SDVipExp::GetElement(Str(_currentAristocratGrade));
    return grade && grade->NormalTavernCount > 0;
}

void GuideUnlockMgr::CheckLevel() {
    // Leaves _gradeOfLastRise alone, so a rise is still noticed afterwards: if the grade goes from
    // 1 to 3 here, UnlockNewLevelBtn(3) still starts from 1.
    if (std::exchange(_currentAristocratGrade, Accout::vipGrade()) == Accout::vipGrade()) return;
    UnlockBetween(std::numeric_limits<int>::min(), _currentAristocratGrade);
    InitMainLock();
}

void GuideUnlockMgr::CheckLessons() {
    // The same value at both ends picks just that one row.
    if (Accout::iSNewComerGuideFinsih()) UnlockBetween(afterPrologue, afterPrologue);
    if (Accout::isForthBattleFinish()) UnlockBetween(afterFourthStage, afterFourthStage);
}

void GuideUnlockMgr::UnlockNewLevelBtn(int newGrade) {
    if (!Accout::lockUI()) return;
    _currentAristocratGrade = newGrade;
    // A rise from 1 to 4 opens grades 2 to 4 and, as it passes tavernGrade, asks for the tavern
    // list. The same grade told again gives the empty range 5 to 4 and asks for nothing.
    const int formerGrade = std::exchange(_gradeOfLastRise, newGrade);
    UnlockBetween(formerGrade + 1, newGrade);
    if (formerGrade < tavernGrade && tavernGrade <= newGrade) {
        if (const auto tavern = TavernController::instance) tavern->GetTavernList();
    }
}

void GuideUnlockMgr::UnlockBetween(int lowestGrade, int highestGrade) {
    for (const auto& [name, lock] : _btnUnlockDic) {
        if (lock.grade < lowestGrade || lock.grade > highestGrade) continue;
        const auto button = _guideUnlockHelperDic.find(name);
        if (button != _guideUnlockHelperDic.end() && button->second) button->second->UnLockUI();
    }
}

}  // namespace ZQ
