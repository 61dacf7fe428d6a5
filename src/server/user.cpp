#include "server/session.h"

namespace ZQ::Server {

void AnswerUser() {}

}  // namespace ZQ::Server
