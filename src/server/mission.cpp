#include "server/session.h"

namespace ZQ::Server {

void AnswerMission() {}

}  // namespace ZQ::Server
