/*
 * Keeps `_amount` and the purse's `open` in step: the constructor adds to both, Take subtracts
 * from both, and what Take returns goes to the counters.
 */
#include "game/account/credit.h"

#include <utility>

#include "net/messages/award.h"

namespace ZQ {

Credit::Credit(AwardType type, int amount, int since) : _type(type), _statement(Accout::statementNumber()) {
    Accout::Purse* purse = Accout::PurseOf(type);
    if (!purse) return;
    _amount = purse->Unstated(amount, since);
    purse->open += _amount;
}

Credit::Credit(Credit&& other) noexcept
    : _type(other._type), _amount(std::exchange(other._amount, 0)), _statement(other._statement) {}

// By value: after the swaps `other` holds the former amount, and its destructor books it.
Credit& Credit::operator=(Credit other) noexcept {
    std::swap(_type, other._type);
    std::swap(_amount, other._amount);
    std::swap(_statement, other._statement);
    return *this;
}

int Credit::Take(int part) {
    if (!amount()) return 0;
    _amount -= part;
    Accout::PurseOf(_type)->open -= part;
    return part;
}

void Credit::Book() {
    // Taken first, so a second call finds 0. A price of -30 comes back as -30 and becomes
    // ReduceGold(30).
    const int amount = Take(_amount);
    if (!amount) return;
    if (_type == AwardType::Gold)
        amount > 0 ? Accout::RaiseGold(amount) : Accout::ReduceGold(-amount);
    else
        amount > 0 ? Accout::RaiseDiamond(amount) : Accout::ReduceDiamond(-amount);
}

void Credit::LeaveToMainScreen() {
    if (_type == AwardType::Gold)
        Accout::PrepareRaiseGold(Take(_amount));
    else
        Accout::PrepareRaiseDiamond(Take(_amount));
}

}  // namespace ZQ
