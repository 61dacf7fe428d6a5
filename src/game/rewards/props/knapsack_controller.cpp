/*
 * Asks for the player's props and spreads the reply over the models of cards, time keys, horn and
 * talent. A prop that the reply doesn't list is set to nothing rather than left at its old value.
 */
#include "game/rewards/props/knapsack_controller.h"
#include "game/core/on_reply.h"

#include <algorithm>

#include "game/rewards/boxes/box_info_ui.h"
#include "net/messages/user.h"

namespace ZQ {

void KnapsackController::SendGetKnapsackInfo() {
    PomeloMsgSender::GetKnapsackInfo(OnReply(this, &KnapsackController::GetKnapsackInfoCallback, _inited));
}

void KnapsackController::GetKnapsackInfoCallback(const Info& reply) {
    _getKnapsackInfoSucess = true;
    const auto told = [&reply](PropsType type) {  // nothing of what is not in the list
        const auto found = std::ranges::find(reply.propsInfoList, static_cast<int>(type), &Info::PropsInfo::propsType);
        return found == reply.propsInfoList.end() ? Info::PropsInfo{} : *found;
    };
    // Emptied first, so that cards from an earlier reply don't count beside the new ones.
    _virtualCoinCardModel = {};
    for (const PropsType card : {PropsType::JewelCard, PropsType::GoldCard})
        _virtualCoinCardModel.AddVirtualCoinCard(card, told(card).propsExpiredTime);
    _timeKeyModel.Init(told(PropsType::TimeKeys).propsCount, told(PropsType::TimeKeys).reducedTime);
    _hornModel.SetTrumptCnt(told(PropsType::Horn).propsCount);
    _talentModel.SetTalentReelCnt(told(PropsType::Talent).propsCount);
    // Comes last, so the window finds all the models up to date.
    if (BoxInfoUI::opened) BoxInfoUI::opened->DataChanged();
}

void KnapsackController::Clear(bool clearInstance) {
    // Without clearInstance nothing happens, and the models keep their contents.
    if (clearInstance) ClearInstance(instance);
}

}  // namespace ZQ
