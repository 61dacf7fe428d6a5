#pragma once
#include "game/cards/card_ui_controller.h"

namespace ZQ {

// None when the player does not hold it.
inline std::shared_ptr<ServerCard> HeldCard(int cid) {
    return CardUIController::instance ? CardUIController::instance->GetServerCardByCid(cid) : nullptr;
}

inline int HeldCopies(int cid) {
    const auto card = HeldCard(cid);
    return card ? card->cardCnt() : 0;
}

}  // namespace ZQ
