#pragma once
#include <vector>

#include "game/modes/academy/war_chapter_data.h"

namespace ZQ {

namespace Protocol::ServerResponseInterFace::SceneConnector::TrainingHandler {
struct GetTrainingInfo;
}

// How far the player has come in the academy. Chapter 0 is the prologue, which all others wait for.
class WarAcademyModel {
public:
    using Progress = Protocol::ServerResponseInterFace::SceneConnector::TrainingHandler::GetTrainingInfo;

    int newUnlockChapter = -1;  // opened by the last promotion, and not yet shown

    int maxChapterID() const { return _maxChapterID; }
    bool getWarAcademyDataSucess() const { return _getWarAcademyDataSucess; }

    const WarChapterData* GetChapterData(int chapter) const;
    const WarStageData* GetStageData(int chapter, int stage) const;
    const WarChapterData* GetMaxFinishedChapterData() const;  // where the window opens

    WarStageState CheckWarStageState(int chapter, int stage) const;
    bool CheckIfFinishStage(int chapter, int stage) const;
    bool CheckIfGuideChapterFinished() const;
    bool CheckIfUnlockChapter(int grade, int chapter) const;
    bool CheckIfUnlockChapterInCurrentGrade(int chapter) const;
    int GetUnlockGrade(int chapter) const;
    int CheckIfUnlockNewChapter();  // since the account's last grade; or -1

    void SetProgress(const Progress& progress);
    void FinishTraining(const SDTraining& training, int stars);
    void SendGetStarAwardCallback(int chapter);  // the award is taken

private:
    WarChapterData* FindChapter(int chapter);
    void HoldChapterData();

    std::vector<WarChapterData> _chapterDic;  // in the server's order
    bool _getWarAcademyDataSucess = false;
    int _maxChapterID = 0;
};

}  // namespace ZQ
