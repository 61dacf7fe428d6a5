#pragma once
// What the source files of friends, chat, mail and announcements share.

#include "base/text.h"
#include "data/constant.h"
#include "game/core/on_reply.h"
#include "game/core/ui/ui_manager.h"

namespace ZQ {

inline std::string FriendAsset(const char* name) { return Str(Constant::UI_FRIEND_PATH, name); }

}  // namespace ZQ
