#include "game/rewards/props/knapsack_controller.h"

#include "game/core/ui/refusal.h"
#include "game/core/while_alive.h"
#include "net/messages/user.h"

namespace ZQ {

void KnapsackController::SendGetKnapsackInfo() {
    PomeloMsgSender::GetKnapsackInfo(WhileAlive(this, &KnapsackController::GetKnapsackInfoCallback));
}

void KnapsackController::GetKnapsackInfoCallback(
    const Protocol::ServerResponseInterFace::SceneConnector::UserHandler::GetKnapsackInfo& reply) {
    _inited = true;
    if (NoteIfRefused(reply)) return;
    _getKnapsackInfoSucess = true;
    for (const auto& props : reply.propsInfoList) {
        switch (const auto type = static_cast<PropsType>(props.propsType)) {
            case PropsType::JewelCard:
            case PropsType::GoldCard:
                _virtualCoinCardModel.AddVirtualCoinCard(type, props.propsExpiredTime);
                break;
            case PropsType::TimeKeys:
                _timeKeyModel.Init(props.propsCount, props.reducedTime);
                break;
            case PropsType::Horn:
                _hornModel.SetTrumptCnt(props.propsCount);
                break;
            case PropsType::Talent:
                _talentModel.SetTalentReelCnt(props.propsCount);
                break;
        }
    }
}

void KnapsackController::Clear(bool clearInstance) {
    if (clearInstance) ClearInstance(instance);
}

}  // namespace ZQ
