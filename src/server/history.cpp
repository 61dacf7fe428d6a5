#include "server/history.h"

namespace ZQ::Server {

std::optional<Protocol::HistoryForShare> BattleToShare(Account&, int /*recordId*/) { return std::nullopt; }

void AnswerHistory() {}

}  // namespace ZQ::Server
