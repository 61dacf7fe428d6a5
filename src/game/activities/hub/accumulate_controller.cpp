/*
 * Loads an accumulate activity, shows its panel and tells whether it needs a red dot. A reply goes
 * into the model first, then its times and count are passed on, and the base class finishes. The
 * count itself lives in the account, reached through the counter methods that each kind of
 * activity overrides.
 */
#include "game/activities/hub/accumulate_controller.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/activities/hub/accumulate_ui.h"
#include "game/activities/hub/wonderful_activity_controller.h"
#include "game/core/ui/refusal.h"
#include "game/core/ui/ui_manager.h"
#include "game/core/while_alive.h"

namespace ZQ {

std::shared_ptr<AccumulateController> AccumulateController::Make(WonderfulActivityType type) {
    switch (type) {
        case WonderfulActivityType::ACCUMULATE_CURRENCY:
            return std::make_shared<AccumulateCurrencyController>(type);
        case WonderfulActivityType::ACCUMULATE_JEWEL:
            return std::make_shared<AccumulateDiaomdController>(type);
        case WonderfulActivityType::ACCUMULATE_GOLD:
            return std::make_shared<AccumulateGoldController>(type);
    }
    return nullptr;
}

// The panel is part of the hub's window, which stays the current one.
engine::Node* AccumulateController::ShowUI() {
    // The panel is opened once and kept. After a failed opening _ui stays null, so the next call
    // tries again.
    if (!_ui) {
        _ui = UIManager::OpenUI(Str(Constant::UI_ACTIVITY_PATH, AccumulateUI::UI_NAME), false);
        if (!_ui) return nullptr;
    }
    // Done at each showing, as the count may have risen since the last one.
    _ui->Get<AccumulateUI>()->Refresh(_model, counter());
    return _ui;
}

void AccumulateController::GetDataFromServer() {
    PomeloMsgSender::SendGetAccumulateActivity(
        static_cast<int>(_activityType), WhileAlive(this, &AccumulateController::OnGetAccumulateAcitivtyCallBack));
}

void AccumulateController::OnGetAccumulateAcitivtyCallBack(const AccumulateModel::Activity& reply) {
    // A refused reply leaves the former data in place, but the base class still has to hear of the
    // result below.
    if (!NoteIfRefused(reply)) _model->data = reply;
    GetDataCallback({reply.code, reply.errorMsg});
}

void AccumulateController::GetDataCallback(const NetworkMsgResponse& response) {
    if (NetworkHelper::CheckPomeloCodeIsSuccess(response.code)) {
        _startTimeStamp = _model->data.startTime;
        _endTimeStamp = _model->data.endTime;
        // Overwrites the account's total with the server's, which makes up for any drift; for the
        // gold activity that is the gold spent.
        counter(_model->data.currentConsumeCount);
    }
    // Comes last, so that the base class already finds the new times and count.
    WonderfulActivetyBaseController::GetDataCallback(response);
}

bool AccumulateController::CheckRedDot() { return _model->CheckCanAcquire(counter()); }

}  // namespace ZQ
