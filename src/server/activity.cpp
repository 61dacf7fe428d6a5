#include "server/session.h"

namespace ZQ::Server {

void AnswerActivity() {}

}  // namespace ZQ::Server
