/*
 * Keeps the state behind the trumpet banner: a queue for the player's own trumpets, one for each
 * priority that the join reply lists, and the handles of the cool-down and the retry.
 * Announcements of the channel enter through PushScreenAnnounce, the player's through
 * PushSelfAnnounce, and PopScreenAnnounce takes both out.
 */
#pragma once
#include <functional>
#include <map>

#include "engine/routine.h"
#include "game/core/ui/base_ui_controller.h"
#include "game/social/trumpets/screen_announce_selector.h"

namespace ZQ::Protocol::ServerResponseInterFace::Chat::ChatHandler {
struct JoinTrumpetChannel;
}

namespace ZQ {

class AccurateTimer;
class ScreenAnnounceUI;

// The trumpet channel: what rolls over the top of the screen, the player's own trumpets first, then by priority.
class ScreenAnnounceController : public BaseUIController {
public:
    static inline std::shared_ptr<ScreenAnnounceController> instance;

    void RequestFirstData() override;
    bool inited() const override { return _inited; }
    void Clear(bool clearInstance) override;

    void PushScreenAnnounce(int priority, int type, const std::vector<std::string>& paramsStr);
    void PushSelfAnnounce(const std::string& from, std::string content, const std::function<void()>& onLost);
    const AccurateTimer* sendTimer() const { return _sendTimer.get(); }  // the cool-down; none: the player may send
    std::optional<ScreenAnnounceModel> PopScreenAnnounce();
    static bool isInBattle();

private:
    using Joined = Protocol::ServerResponseInterFace::Chat::ChatHandler::JoinTrumpetChannel;

    void JoinChat();
    void OnJoinChatCallback(const Joined& reply);
    static engine::Routine ReconnectDelay(std::weak_ptr<ScreenAnnounceController> controller);
    void OnSendChat(const std::string& from, const std::string& content);
    void TimeComedCallback();

    // PopScreenAnnounce relies on the descending order to serve high priorities first.
    std::map<int, ScreenAnnounceSelector, std::greater<>> screenPriorityAnnounceModels;
    // The 1000 is a label on its entries; this queue goes first because PopScreenAnnounce asks it
    // first, not by comparison.
    ScreenAnnounceSelector selfAnnounceModelSelector{1000, 20};
    engine::Ref<ScreenAnnounceUI> screenAnnounceUI;
    std::shared_ptr<AccurateTimer> _sendTimer;
    engine::RoutineId _rejoin = 0;
    // True after the first join reply, even a refused one.
    bool _inited = false;
};

}  // namespace ZQ
