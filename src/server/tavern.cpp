#include "server/session.h"

namespace ZQ::Server {

void AnswerTavern() {}

}  // namespace ZQ::Server
