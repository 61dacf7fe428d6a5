#include "game/social/trumpets/world_chat_mgr.h"

namespace ZQ {

void WorldChatMgr::PushWorldChatMsg(const std::string& from, const std::string& content) {
    if (_cnt < maxChcheCnt) worldChatModelList.emplace_back();
    worldChatModelList[_cnt % maxChcheCnt] = {from, content, _cnt};
    ++_cnt;
    OnRefresh();
}

void WorldChatMgr::Clear(bool clearInstance) {
    if (clearInstance) ClearInstance(instance);
}

}  // namespace ZQ
