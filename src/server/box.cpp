#include "server/session.h"

namespace ZQ::Server {

void AnswerBox() {}

}  // namespace ZQ::Server
