#include "net/messages/training.h"

#include <algorithm>

#include "core/base/setting.h"
#include "core/base/text.h"
#include "data/tables/guide.h"
#include "server/guide.h"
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

}  // namespace

int FirstGuideStep() { return SettingInt("guideDone", 0) ? GuideSteps().back() : GuideSteps().front(); }

void AnswerTraining() { Handle<GuideHandler::FinishGuideStep>(FinishStep); }

}  // namespace ZQ::Server
