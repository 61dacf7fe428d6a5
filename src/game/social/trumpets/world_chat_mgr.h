#pragma once
#include <string>
#include <vector>

#include "engine/handlers.h"
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

struct WorldChatModel {
    std::string from, msg;
    int index = 0;  // counts from the login
};

// The latest lines of the world chat, in a ring.
class WorldChatMgr : public BaseUIController {
public:
    static inline std::shared_ptr<WorldChatMgr> instance;
    static constexpr int maxChcheCnt = 50;

    void PushWorldChatMsg(const std::string& from, const std::string& content);
    int cnt() const { return _cnt; }  // of all lines that ever came
    const WorldChatModel& line(int index) const { return worldChatModelList[index % maxChcheCnt]; }
    void Clear(bool clearInstance) override;

    engine::Handlers OnRefresh;

private:
    std::vector<WorldChatModel> worldChatModelList;
    int _cnt = 0;
};

}  // namespace ZQ
