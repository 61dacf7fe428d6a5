#pragma once
#include "game/account/accout.h"

namespace ZQ {

enum class AwardType;

// Gold or diamonds that the server has booked and the counters do not show yet: coins fly, or a wheel turns. A price is
// below 0. It is credited once, when its holder says so or goes. After a login it is worth nothing: the new balance
// holds it.
//
//     _won = Credit(AwardType::Gold, 50);  // with the reply
//     _won.Book();                         // when the wheel stops
class Credit {
public:
    Credit() = default;
    // Nothing for other types. `since` is the statement under which its request or battle began: if there has been a
    // login since, the new balance may hold the amount, or a part of it.
    Credit(AwardType type, int amount, int since = Accout::statementNumber());
    Credit(Credit&& other) noexcept;
    Credit& operator=(Credit other) noexcept;  // what it held is credited
    ~Credit() { Book(); }

    int amount() const { return _statement == Accout::statementNumber() ? _amount : 0; }
    void Book();
    void LeaveToMainScreen();  // which lets it fly into the counter when it is shown
    int Take(int part);        // for another holder; 0 after a login

private:
    AwardType _type{};
    int _amount = 0, _statement = 0;
};

}  // namespace ZQ
