/*
 * Reports steps of the guide and stages of the academy, fetches the academy's chapters, and claims
 * a chapter's star award. The two reports are marked Resend and number themselves when built; the
 * query and the claim do neither. Chapters hold their stages, so one query gives the whole
 * picture, and later replies to finished stages bring the new star count of the chapter.
 */
#pragma once
// The guide through the menus and the war academy.

#include "net/message.h"
#include "net/messages/award.h"

namespace ZQ::Protocol {

namespace ServerResponseInterFace::SceneConnector::GuideHandler {
struct FinishGuideStep : PlainReply {
    // Taken from the server; nothing here assumes that it is step + 1.
    int nextStep = 0;
};
BOOST_DESCRIBE_STRUCT(FinishGuideStep, (PlainReply), (nextStep))
}  // namespace ServerResponseInterFace::SceneConnector::GuideHandler

namespace ServerResponseInterFace::SceneConnector::TrainingHandler {
struct FinishTrainingStep : PlainReply {
    using Award = Protocol::Award;
    using Card = Protocol::Card;
    // Full awards, ready to show, whereas the lists in GetTrainingInfo hold only ids that must be
    // looked up.
    List<Award> firstTryAwardList;
    int isFirstTry = 0;
    // For the chapter, not for the stage just finished; the latter's stars are handed back by
    // SendFinishTraining.
    int chapterStars = 0;
};
BOOST_DESCRIBE_STRUCT(FinishTrainingStep, (PlainReply), (firstTryAwardList, isFirstTry, chapterStars))

struct GetTrainingInfo : PlainReply {
    struct StageData {
        int stage = 0;
        int stars = 0;
        int isFinished = 0;
        List<int> awardIDList;
    };
    struct ChapterData {
        int chapter = 0;
        int stars = 0;
        // Compared with stars above: 7 stars where 9 are required means 2 are still missing.
        int awardRequiredStars = 0;  // for the star award
        // Needed besides the stars, as having enough of them does not tell whether the award was
        // already taken.
        int isGotChapterStarAward = 0;
        List<int> starAwardIDList;
        List<StageData> stageData;
    };
    // A chapter that is missing here is locked, so do not take the position in the list for the
    // chapter number.
    List<ChapterData> chapterList;  // the unlocked ones
};
BOOST_DESCRIBE_STRUCT(GetTrainingInfo::StageData, (), (stage, stars, isFinished, awardIDList))
BOOST_DESCRIBE_STRUCT(GetTrainingInfo::ChapterData, (),
                      (chapter, stars, awardRequiredStars, isGotChapterStarAward, starAwardIDList, stageData))
BOOST_DESCRIBE_STRUCT(GetTrainingInfo, (PlainReply), (chapterList))

using GetTrainingChapterStarAward = AwardReply;
}  // namespace ServerResponseInterFace::SceneConnector::TrainingHandler

namespace ServerInterFace::SceneConnector::GuideHandler {
struct FinishGuideStep {
    static constexpr std::string_view InterfaceName = "sceneConnector.guideHandler.finishGuideStep";
    static constexpr auto flags = Resend;
    using Reply = ServerResponseInterFace::SceneConnector::GuideHandler::FinishGuideStep;
    int step = 0;
    // Drawn afresh for each request built, because the sender gives only the step; a copy of the
    // request keeps it.
    int reportNumber = NewReportNumber();
};
BOOST_DESCRIBE_STRUCT(FinishGuideStep, (), (step, reportNumber))
}  // namespace ServerInterFace::SceneConnector::GuideHandler

namespace ServerInterFace::SceneConnector::TrainingHandler {
struct FinishTrainingStep {
    static constexpr std::string_view InterfaceName = "sceneConnector.trainingHandler.finishTrainingStep";
    static constexpr auto flags = Resend;
    using Reply = ServerResponseInterFace::SceneConnector::TrainingHandler::FinishTrainingStep;
    // A stage is named by both numbers together.
    int chapter = 0, stage = 0;
    int stars = 0;
    int reportNumber = NewReportNumber();
};
BOOST_DESCRIBE_STRUCT(FinishTrainingStep, (), (chapter, stage, stars, reportNumber))

struct GetTrainingInfo {
    static constexpr std::string_view InterfaceName = "sceneConnector.trainingHandler.getTrainingInfo";
    using Reply = ServerResponseInterFace::SceneConnector::TrainingHandler::GetTrainingInfo;
};
BOOST_DESCRIBE_STRUCT(GetTrainingInfo, (), ())

struct GetTrainingChapterStarAward {
    static constexpr std::string_view InterfaceName = "sceneConnector.trainingHandler.getTrainingChapterStarAward";
    using Reply = ServerResponseInterFace::SceneConnector::TrainingHandler::GetTrainingChapterStarAward;
    int chapter = 0;
};
BOOST_DESCRIBE_STRUCT(GetTrainingChapterStarAward, (), (chapter))
}  // namespace ServerInterFace::SceneConnector::TrainingHandler

}  // namespace ZQ::Protocol

namespace ZQ::PomeloMsgSender {

inline SendHandle SendFinishNormalGuide(int guideStep,
                                        const ReplyTo<SceneConnector::GuideHandler::FinishGuideStep>& callback) {
    return Send(SceneConnector::GuideHandler::FinishGuideStep{guideStep}, callback);
}

inline SendHandle SendFinishTraining(
    int chapter, int stage, int stars,
    const ReplyTo<SceneConnector::TrainingHandler::FinishTrainingStep, int>& callback) {
    // The stars go out in the request and come back to the callback, since the reply has no field
    // for those of a single stage.
    return Send(SceneConnector::TrainingHandler::FinishTrainingStep{chapter, stage, stars}, callback, stars);
}

inline SendHandle GetUnlockedWarChapterDataList(
    const ReplyTo<SceneConnector::TrainingHandler::GetTrainingInfo>& callback) {
    return Send(SceneConnector::TrainingHandler::GetTrainingInfo{}, callback);
}

inline SendHandle SendGetStarAward(
    int chapter, const ReplyTo<SceneConnector::TrainingHandler::GetTrainingChapterStarAward, int>& callback) {
    // The chapter returns with the reply so that the callback knows which one to mark as claimed.
    return Send(SceneConnector::TrainingHandler::GetTrainingChapterStarAward{chapter}, callback, chapter);
}

}  // namespace ZQ::PomeloMsgSender
