// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/frame/record.h"

namespace ZQ {

void RecordPlayer::SetCards(const std::string& cardIDStr) {}

void RecordPlayer::SetDefaultCards(const std::string& defaultCardStr) {}

}  // namespace ZQ
