/*
 * Hands the six championship requests to Register in one call. A request added to the header has
 * to be listed here as well to be registered.
 */
#include "net/messages/championship.h"

#include "net/registry.h"

namespace ZQ {

void RegisterChampionshipMessages() {
    using namespace Protocol::ServerInterFace::SceneConnector;
    Register<ChampionshipHandler::InitChampionship, ChampionshipHandler::SignUpCurrentChampionship,
             ChampionshipHandler::GetFinalAwardByVictoryCount, ChampionshipHandler::AcquireFinalAward,
             ChampionshipHandler::AcquireSingleAward, ChampionshipHandler::IncreaseLife>();
}

}  // namespace ZQ
