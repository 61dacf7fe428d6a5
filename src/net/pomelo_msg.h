#pragma once
#include <functional>
#include <string>

namespace ZQ {

struct Route;

// A request or notify as its connection keeps it.
struct PomeloMsg {
    const Route* route = nullptr;
    std::string body;                           // the JSON that travels; a second sending is the same to the letter
    std::function<void(const void*)> callback;  // none: a notify
    int numberID = 0;                           // the account that sent it

    // What SendHandle::OnLost left here.
    enum class Outcome { Open, Answered, Lost } outcome = Outcome::Open;
    std::function<void()> onLost;

    void Lose();
};

}  // namespace ZQ
