#include "net/messages/training.h"

#include <algorithm>

#include "base/setting.h"
#include "base/text.h"
#include "data/card_helper.h"
#include "data/tables/cards.h"
#include "data/tables/guide.h"
#include "server/awards.h"
#include "server/find.h"
#include "server/guide.h"
#include "server/holdings.h"
#include "server/refusals.h"
#include "server/world.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;

// The ids of the guide's steps, and behind them one that is no step: the end.
std::vector<int> GuideSteps() {
    std::vector<int> steps;
    for (const SDGuide& step : SDGuide::GetDataList()) steps.push_back(ParseNumber<int>(step.Id).value_or(0));
    steps.push_back(steps.empty() ? 1 : *std::max_element(steps.begin(), steps.end()) + 1);
    return steps;
}

// A report of another step changes nothing; it only hears where the player is.
GuideHandler::FinishGuideStep::Reply FinishStep(Session& session, const GuideHandler::FinishGuideStep& request) {
    int& current = session.account->info.nextGuideStep;
    const auto steps = GuideSteps();
    const auto finished = std::find(steps.begin(), steps.end() - 1, request.step);
    if (request.step == current && finished != steps.end() - 1) current = *(finished + 1);
    return {Done, current};
}

bool IsGuidesFirstBattle(const TrainingHandler::FinishTrainingStep& won, int guideStep) {
    const SDGuide* step = SDGuide::GetElement(Str(guideStep));
    const std::vector<std::string> place{Str(won.chapter), Str(won.stage)};
    return step && step->GuideName == "firstbattle" && std::ranges::equal(step->paramsList, place);
}

using Academy = TrainingHandler::GetTrainingInfo::Reply;

// What the player has reached in the academy. It begins with the starter answer.
struct Reached {
    static constexpr std::string_view keptAs = "academy";
    Academy academy;
};
BOOST_DESCRIBE_STRUCT(Reached, (), (academy))

Academy& AcademyOf(Account& account) {
    auto& reached = account.Of<std::optional<Reached>>();
    if (!reached) reached = {account.world.Starter<TrainingHandler::GetTrainingInfo>()};
    return reached->academy;
}

// Those that the starter answer has gained since the player was last here.
void AddNewStages(Account& account) {
    auto& chapters = AcademyOf(account).chapterList;
    for (const auto& starter : account.world.Starter<TrainingHandler::GetTrainingInfo>().chapterList) {
        auto* chapter = Find(chapters, &Academy::ChapterData::chapter, starter.chapter);
        if (!chapter) chapter = &chapters.emplace_back(starter);
        for (const auto& stage : starter.stageData)
            if (!Find(chapter->stageData, &Academy::StageData::stage, stage.stage)) chapter->stageData.push_back(stage);
    }
}

Academy::ChapterData* FindChapter(Account& account, int number) {
    return Find(AcademyOf(account).chapterList, &Academy::ChapterData::chapter, number);
}

Academy TellAcademy(Session& session, const TrainingHandler::GetTrainingInfo&) { return AcademyOf(*session.account); }

// A card that no upgrade follows has no use for copies. Its first is the card itself, or the shop would buy it as a
// spare.
auto FirstVictoryAwards(Account& account, const Academy::StageData& stage) {
    auto awards = AwardsOf(stage.awardIDList);
    for (auto& award : awards)
        for (auto& card : award.cardList) {
            const SDCard* row = CardHelper::GetSDCardElement(card.cid, 1);
            if (row && row->UpgradeGoldCost < 0 && !HoldingsOf(account).cards.contains(card.cid)) --card.count;
        }
    return awards;
}

// Awards come with the first victory, stars may be improved.
TrainingHandler::FinishTrainingStep::Reply FinishStage(Session& session,
                                                       const TrainingHandler::FinishTrainingStep& request) {
    Academy::ChapterData* chapter = FindChapter(*session.account, request.chapter);
    if (!chapter || request.stars < 1 || request.stars > 3) return Refuse(notPossible);
    auto* stage = Find(chapter->stageData, &Academy::StageData::stage, request.stage);
    if (!stage || (stage != &chapter->stageData.front() && !(stage - 1)->isFinished)) return Refuse(notPossible);

    TrainingHandler::FinishTrainingStep::Reply reply{Done, {}, !stage->isFinished, 0};
    if (!stage->isFinished)
        reply.firstTryAwardList = HandOver(*session.account, FirstVictoryAwards(*session.account, *stage));
    stage->isFinished = 1;
    chapter->stars += std::max(0, request.stars - stage->stars);
    stage->stars = std::max(stage->stars, request.stars);
    reply.chapterStars = chapter->stars;
    // Whoever is cut off after that victory must not begin there again. All other steps are the client's business.
    const int guideStep = session.account->info.nextGuideStep;
    if (IsGuidesFirstBattle(request, guideStep)) FinishStep(session, {guideStep});
    return reply;
}

TrainingHandler::GetTrainingChapterStarAward::Reply ClaimStars(
    Session& session, const TrainingHandler::GetTrainingChapterStarAward& request) {
    Academy::ChapterData* chapter = FindChapter(*session.account, request.chapter);
    if (!chapter || chapter->isGotChapterStarAward || chapter->stars < chapter->awardRequiredStars)
        return Refuse(notPossible);
    chapter->isGotChapterStarAward = 1;
    return {Done, HandOver(*session.account, AwardsOf(chapter->starAwardIDList))};
}

void SkipPrologue(Account& account) {
    Academy::ChapterData* prologue = FindChapter(account, 0);
    if (!prologue) return;
    for (Academy::StageData& stage : prologue->stageData) {
        stage.isFinished = 1;
        auto cards = FirstVictoryAwards(account, stage);
        std::erase_if(cards, [](const auto& award) { return award.awardType != static_cast<int>(AwardType::Card); });
        HandOver(account, std::move(cards));
    }
}

}  // namespace

void BeginGuide(Account& newcomer) {
    const bool isDone = SettingInt("guideDone", 0) != 0;
    newcomer.info.nextGuideStep = isDone ? GuideSteps().back() : GuideSteps().front();
    newcomer.info.lockUI = !isDone;
    if (isDone) SkipPrologue(newcomer);
}

void AnswerTraining() {
    Handle<GuideHandler::FinishGuideStep>(FinishStep);
    Handle<TrainingHandler::GetTrainingInfo>(TellAcademy);
    Handle<TrainingHandler::FinishTrainingStep>(FinishStage);
    Handle<TrainingHandler::GetTrainingChapterStarAward>(ClaimStars);
    OnLogin(AddNewStages);
}

}  // namespace ZQ::Server
