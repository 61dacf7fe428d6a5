#pragma once

namespace ZQ {

// The server has paired the player with a friend, or with a member of the guild.
void OnFriendMatchedMsgHandler();

}  // namespace ZQ
