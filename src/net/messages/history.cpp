/*
 * Puts the battle history requests into the message registry; each request type brings its answer
 * type along as its Reply alias.
 */
#include "net/messages/history.h"

#include "net/registry.h"

namespace ZQ {

void RegisterHistoryMessages() {
    using namespace Protocol::ServerInterFace::SceneConnector;
    Register<HistoryHandler::GetHistory1V1List, HistoryHandler::Get1V1Record, HistoryHandler::GetShare1v1Record,
             HistoryHandler::GetTV1v1Record, HistoryHandler::GetTVList, HistoryHandler::VoteTVRecord>();
}

}  // namespace ZQ
