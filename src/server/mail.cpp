#include "server/session.h"

namespace ZQ::Server {

void AnswerMail() {}

}  // namespace ZQ::Server
