#pragma once
#include <memory>
#include <string_view>

namespace ZQ {

class PomeloClient;

// On the way into the game, into a battle or out of a lesson the player can only wait. A server that leaves such a
// request unanswered counts as gone: its connection is closed, and the game state does what it does after every loss.
//
// The deadline holds as long as what this returns is kept. Requests of all other routes have none.
std::shared_ptr<void> SetReplyDeadline(std::string_view route, std::weak_ptr<PomeloClient> connection);

}  // namespace ZQ
