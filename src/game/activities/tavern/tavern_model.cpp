/*
 * Asks the server for the tavern's wines and for recruits, and keeps the state of both wines. Each
 * reply is stored first and then handed to the controller, which redraws the window from this
 * model.
 */
#include "game/activities/tavern/tavern_model.h"

#include "game/activities/tavern/drink_server_model.h"
#include "game/activities/tavern/tavern_controller.h"
#include "game/core/while_alive.h"
#include "net/network_helper.h"

namespace ZQ {
namespace {

void SetWine(TavernWine& wine, const TavernModel::Wines::TavernInfo& info) {
    // A tavernFlag of 1 makes the wine drinkable whatever restTime says, as long as recruits are
    // left.
    wine.Init(info.restTime, info.restCount, info.tavernFlag == 1);
    wine.SetTotalCnt(info.totalCount);
}

}  // namespace

TavernModel::TavernModel(TavernController& controller)
    : normalWine(TavernWineType::normal), rareWine(TavernWineType::senior), _controller(controller) {}

void TavernModel::GetTavernList() {
    PomeloMsgSender::SendGetTavernInfo(WhileAlive(this, &TavernModel::OnGetTavernList));
}

void TavernModel::OnGetTavernList(const Wines& reply) {
    // Set before the code is checked: a refused reply also counts as the first answer.
    _controller.SetInited();
    if (NetworkHelper::CheckPomeloCodeIsSuccess(reply.code)) {
        _getDataSucceed = true;
        SetWine(normalWine, reply.normalTavern);
        SetWine(rareWine, reply.seniorTavern);
    }
    // Called for success and refusal alike, and after the wines are set, since it may open the
    // window that draws them.
    _controller.OnTavernListCallback({reply.code, reply.errorMsg});
}

void TavernModel::Drink(TavernWineType tavernWineType) {
    // The type is captured with the request, so OnDrink knows which wine the reply belongs to.
    const auto answered = [this, tavernWineType](const auto& reply) { OnDrink(tavernWineType, reply); };
    PomeloMsgSender::SendDrink(static_cast<int>(tavernWineType), WhileAlive(this, answered));
}

void TavernModel::OnDrink(TavernWineType tavernWineType, const Recruit& reply) {
    if (!NetworkHelper::CheckPomeloCodeIsSuccess(reply.code))
        return BaseUIController::ShowGetMsgFailed({reply.code, reply.errorMsg});
    ShowDrinkResult({reply.restTime, reply.restCount, tavernWineType, reply.bid, reply.cardList});
}

void TavernModel::ShowDrinkResult(const DrinkServerModel& result) {
    TavernWine& wine = result.type == TavernWineType::normal ? normalWine : rareWine;
    // The server's flag is cleared, so the countdown alone decides: with restTime 60000 and a
    // recruit left, the wine is ready once more than 60 seconds have passed. The total count stays
    // as it was.
    wine.Init(result.restTime, result.restCount, false);
    _controller.Refresh();
    _controller.ShowBoxOpeningPanel(result);
}

}  // namespace ZQ
