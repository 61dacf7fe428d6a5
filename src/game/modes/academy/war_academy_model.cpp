/*
 * Holds what the server told of the player's chapters and stages, joined with the rows of the
 * stage table, and answers which of them are open. SetProgress replaces the whole record;
 * FinishTraining and SendGetStarAwardCallback then keep it current without asking again. A chapter
 * opens by the player's grade and, beyond the prologue, by the prologue's last stage. Within a
 * chapter the stages open one after another.
 */
#include "game/modes/academy/war_academy_model.h"

#include <algorithm>

#include "base/zq_logger.h"
#include "data/tables/modes.h"
#include "game/account/accout.h"
#include "net/messages/training.h"

namespace ZQ {
namespace {

constexpr int lastPrologueStage = 5;

WarChapterData ChapterOf(const WarAcademyModel::Progress::ChapterData& told) {
    WarChapterData chapter{.chapter = told.chapter,
                           .totalStars = told.stars,
                           .isGotChapterStarAward = told.isGotChapterStarAward == 1,
                           .starsLimit = told.awardRequiredStars,
                           .starAwardIDList = told.starAwardIDList};
    for (const auto& stage : told.stageData)
        chapter.warStageDic[stage.stage] = {stage.stage, stage.stars, stage.isFinished == 1, stage.awardIDList};
    return chapter;
}

}  // namespace

// ---- What the server said

void WarAcademyModel::SetProgress(const Progress& progress) {
    _getWarAcademyDataSucess = true;
    // The chapters are built anew, so pointers from GetChapterData and GetStageData must not be
    // kept across this call.
    _chapterDic.clear();
    for (const auto& chapter : progress.chapterList) _chapterDic.push_back(ChapterOf(chapter));
    if (progress.chapterList.present()) HoldChapterData();
}

void WarAcademyModel::HoldChapterData() {
    for (const SDTraining& row : SDTraining::GetDataList()) {
        // Taken from the whole table, before the test for what the server sent, so it can name a
        // chapter that GetChapterData does not find.
        _maxChapterID = std::max(_maxChapterID, row.Chapter);
        WarChapterData* chapter = FindChapter(row.Chapter);
        if (!chapter) continue;
        // The name of the chapter is read from the row of its first stage.
        if (row.Stage == 1) chapter->chapterName = row.ChapterName;
        // The test comes first because the brackets would insert a stage that the server did not
        // send.
        if (chapter->warStageDic.contains(row.Stage)) chapter->warStageDic[row.Stage].traning = &row;
    }
}

void WarAcademyModel::FinishTraining(const SDTraining& training, int stars) {
    WarChapterData* chapter = FindChapter(training.Chapter);
    if (!chapter || !chapter->warStageDic.contains(training.Stage)) return;
    WarStageData& stage = chapter->warStageDic[training.Stage];
    // Adds just the gain, and so must come before stage.stars is raised: 3 stars after an earlier
    // 2 add 1, and 1 star after 2 adds nothing.
    chapter->totalStars += std::max(stars - stage.stars, 0);
    stage.stars = std::max(stage.stars, stars);
    stage.isFinished = true;
}

void WarAcademyModel::SendGetStarAwardCallback(int chapter) {
    if (WarChapterData* data = FindChapter(chapter)) data->isGotChapterStarAward = true;
}

// ---- Chapters and stages

WarChapterData* WarAcademyModel::FindChapter(int chapter) {
    // Casting the const away is allowed, as the chapters belong to this object, which is not const
    // in this method.
    return const_cast<WarChapterData*>(GetChapterData(chapter));
}

const WarChapterData* WarAcademyModel::GetChapterData(int chapter) const {
    const auto found = std::ranges::find(_chapterDic, chapter, &WarChapterData::chapter);
    return found != _chapterDic.end() ? &*found : nullptr;
}

const WarStageData* WarAcademyModel::GetStageData(int chapter, int stage) const {
    const WarChapterData* data = GetChapterData(chapter);
    return data && data->warStageDic.contains(stage) ? &data->warStageDic.at(stage) : nullptr;
}

// Finds the highest chapter that is open at the present grade, finished or not; until the prologue
// is done it is chapter 0. The numbers are compared because the list keeps the server's order. The
// result is null when nothing fits.
const WarChapterData* WarAcademyModel::GetMaxFinishedChapterData() const {
    if (!CheckIfGuideChapterFinished()) return GetChapterData(0);
    const WarChapterData* highest = nullptr;
    for (const WarChapterData& data : _chapterDic)
        if (CheckIfUnlockChapterInCurrentGrade(data.chapter) && (!highest || data.chapter > highest->chapter))
            highest = &data;
    if (!highest) ZQLogger::LogError(LogModule::Debug, "WarChapterData error");
    return highest;
}

WarStageState WarAcademyModel::CheckWarStageState(int chapter, int stage) const {
    // Past this line both the chapter and the stage are known to exist, so the lookups below need
    // no test.
    if (!CheckIfUnlockChapterInCurrentGrade(chapter) || !GetStageData(chapter, stage)) return WarStageState::Locked;
    const auto& stages = GetChapterData(chapter)->warStageDic;
    const auto asked = stages.find(stage);
    if (asked->second.isFinished) return WarStageState::Finished;
    // The entry before decides: with stages 1 and 2 finished, 3 is NotClearance and 4 is Locked.
    // The test for begin() stands first, since std::prev must not step in front of it.
    const bool isNext = asked == stages.begin() || std::prev(asked)->second.isFinished;
    return isNext ? WarStageState::NotClearance : WarStageState::Locked;
}

bool WarAcademyModel::CheckIfFinishStage(int chapter, int stage) const {
    const WarStageData* data = GetStageData(chapter, stage);
    return data && data->isFinished;
}

bool WarAcademyModel::CheckIfGuideChapterFinished() const {
    const WarChapterData* prologue = GetChapterData(0);
    // A prologue that is missing or has no stages counts as finished, because all_of is true for
    // an empty range.
    return !prologue ||
           std::ranges::all_of(prologue->warStageDic, [](const auto& stage) { return stage.second.isFinished; });
}

// ---- What the grade opens

bool WarAcademyModel::CheckIfUnlockChapter(int grade, int chapter) const {
    if (!GetStageData(chapter, 1) || grade < GetUnlockGrade(chapter)) return false;
    // Chapter 0 has to be answered before the second half, which asks CheckWarStageState and so
    // comes back here for chapter 0. For chapter 3 the path is 3, then stage 5 of chapter 0, then
    // chapter 0, where it ends. The prologue is judged at the present grade, whatever grade was
    // passed.
    return chapter <= 0 || CheckWarStageState(0, lastPrologueStage) == WarStageState::Finished;
}

bool WarAcademyModel::CheckIfUnlockChapterInCurrentGrade(int chapter) const {
    return CheckIfUnlockChapter(Accout::grade(), chapter);
}

int WarAcademyModel::GetUnlockGrade(int chapter) const {
    const WarStageData* first = GetStageData(chapter, 1);
    // Without a table row the grade is 0, so the grade does not hold the chapter back.
    return first && first->traning ? first->traning->UnlockGrade : 0;
}

// Looks for a chapter that is open at the present grade and was not at the last one: with an
// unlock grade of 3, going from 2 to 3 reports it and going from 3 to 4 does not. The first in the
// server's order is kept in newUnlockChapter until WarAcademyUI has shown it.
int WarAcademyModel::CheckIfUnlockNewChapter() {
    for (const WarChapterData& data : _chapterDic)
        if (CheckIfUnlockChapterInCurrentGrade(data.chapter) &&
            !CheckIfUnlockChapter(Accout::lastGrade(), data.chapter))
            return newUnlockChapter = data.chapter;
    return -1;
}

}  // namespace ZQ
