#include "game/social/on_friend_matched.h"
#include "net/messages/fight.h"
#include "net/registry.h"

namespace ZQ {

void RegisterSocial() {
    OnPush<Protocol::ServerPushInterface::OnMatched>(PomeloClientType::SceneServer,
                                                     [](const auto&) { OnFriendMatched(); });
}

}  // namespace ZQ
