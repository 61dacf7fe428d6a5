/*
 * Owns the models of the player's props and hands them out as references that can be written to,
 * so other code changes the same objects that a reply fills. The next reply sets them anew from
 * its own counts and times.
 */
#pragma once
#include "game/core/ui/base_ui_controller.h"
#include "game/rewards/props/talent_model.h"
#include "game/rewards/props/time_key_model.h"
#include "game/rewards/props/virtual_coin_card_model.h"
#include "game/social/horn_model.h"

namespace ZQ {

namespace Protocol::ServerResponseInterFace::SceneConnector::UserHandler {
struct GetKnapsackInfo;
}

// The player's props. Awards and spending change them here, too.
class KnapsackController : public BaseUIController {
public:
    static inline std::shared_ptr<KnapsackController> instance;

    // These references point into the controller and are valid only while it lives.
    TimeKeyModel& timeKeyModel() { return _timeKeyModel; }
    VirtualCoinCardModel& virtualCoinCardModel() { return _virtualCoinCardModel; }
    HornModel& hornModel() { return _hornModel; }
    TalentModel& talentModel() { return _talentModel; }

    void SendGetKnapsackInfo();
    // True from the first handled reply on; later requests don't reset it.
    bool getKnapsackInfoSucess() const { return _getKnapsackInfoSucess; }

    void RequestFirstData() override { SendGetKnapsackInfo(); }
    bool inited() const override { return _inited; }
    void Clear(bool clearInstance) override;

private:
    using Info = Protocol::ServerResponseInterFace::SceneConnector::UserHandler::GetKnapsackInfo;
    void GetKnapsackInfoCallback(const Info& reply);

    TimeKeyModel _timeKeyModel;
    VirtualCoinCardModel _virtualCoinCardModel;
    HornModel _hornModel;
    TalentModel _talentModel;
    // The callback sets the first itself, while _inited is handed to OnReply with the request.
    bool _getKnapsackInfoSucess = false, _inited = false;
};

}  // namespace ZQ
