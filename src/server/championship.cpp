#include "server/session.h"

namespace ZQ::Server {

void AnswerChampionship() {}

}  // namespace ZQ::Server
