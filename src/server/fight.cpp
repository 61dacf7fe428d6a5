#include "server/session.h"

namespace ZQ::Server {

void AnswerFight() {}

}  // namespace ZQ::Server
