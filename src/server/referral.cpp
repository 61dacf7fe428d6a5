#include "server/session.h"

namespace ZQ::Server {

void AnswerReferral() {}

}  // namespace ZQ::Server
