#include "server/session.h"

namespace ZQ::Server {

void AnswerCard() {}

}  // namespace ZQ::Server
