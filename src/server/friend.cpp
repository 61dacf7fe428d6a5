#include "server/session.h"

namespace ZQ::Server {

void AnswerFriend() {}

}  // namespace ZQ::Server
