#include "game/rewards/props/knapsack_controller.h"

#include "game/core/ui/note_controller.h"
#include "net/messages/user.h"
#include "net/network_helper.h"

namespace ZQ {

void KnapsackController::SendGetKnapsackInfo() {
    PomeloMsgSender::GetKnapsackInfo([self = WeakSelf<KnapsackController>()](const auto& reply) {
        if (const auto knapsack = self.lock()) knapsack->GetKnapsackInfoCallback(reply);
    });
}

void KnapsackController::GetKnapsackInfoCallback(
    const Protocol::ServerResponseInterFace::SceneConnector::UserHandler::GetKnapsackInfo& reply) {
    _inited = true;
    if (!NetworkHelper::CheckPomeloCodeIsSuccess(reply.code)) return NoteController::ShowNote(reply.errorMsg);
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
