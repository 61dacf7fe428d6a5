/*
 * Registers one guide request and three of the academy, whose handlers are separate namespaces
 * within SceneConnector.
 */
#include "net/messages/training.h"

#include "net/registry.h"

namespace ZQ {

void RegisterTrainingMessages() {
    using namespace Protocol::ServerInterFace::SceneConnector;
    Register<GuideHandler::FinishGuideStep, TrainingHandler::FinishTrainingStep, TrainingHandler::GetTrainingInfo,
             TrainingHandler::GetTrainingChapterStarAward>();
}

}  // namespace ZQ
