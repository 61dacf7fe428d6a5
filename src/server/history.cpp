#include "server/session.h"

namespace ZQ::Server {

void AnswerHistory() {}

}  // namespace ZQ::Server
