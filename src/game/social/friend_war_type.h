#pragma once

namespace ZQ {

// Which friendly battle the next match belongs to; Default while none is arranged.
enum class FriendWarType { FriendshipGame, ConsortiaFriendshipGame, Default };

// Among friends: the player has invited, or was invited. In a guild: the player may invite, or is waiting already.
enum class FriendBattleInviteType { activeInvite, inactiveInvited };

}  // namespace ZQ
