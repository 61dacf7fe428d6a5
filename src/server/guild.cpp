#include "server/session.h"

namespace ZQ::Server {

void AnswerGuild() {}

}  // namespace ZQ::Server
