#include "battle/frame/record.h"

#include "base/json.h"
#include "base/log.h"

namespace ZQ {

namespace {

// None where the text is no list of ids: a player without cards is refused when the battle begins.
List<std::string> ReadCards(const std::string& text) {
    std::string error;
    auto cards = FromJson<List<std::string>>(text, &error);
    if (!cards) EngineLog("Cards of a record: ", error);
    return cards.value_or(List<std::string>());
}

}  // namespace

void RecordPlayer::SetCards(const std::string& cardIDStr) { cards = ReadCards(cardIDStr); }

void RecordPlayer::SetDefaultCards(const std::string& defaultCardStr) { defaultCards = ReadCards(defaultCardStr); }

}  // namespace ZQ
