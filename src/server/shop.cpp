#include "server/session.h"

namespace ZQ::Server {

void AnswerShop() {}

}  // namespace ZQ::Server
