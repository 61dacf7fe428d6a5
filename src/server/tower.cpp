#include "server/session.h"

namespace ZQ::Server {

void AnswerTower() {}

}  // namespace ZQ::Server
