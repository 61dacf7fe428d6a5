#include "server/session.h"

namespace ZQ::Server {

void AnswerRanking() {}

}  // namespace ZQ::Server
