/*
 * Shows one talent and carries a tap on it through to the server. A tap becomes either a new
 * choice or an exchange, a window asks for consent, and its callback sends the request. A granted
 * reply is booked in the card and knapsack controllers, and then the page is drawn again from
 * them. A Choice is copied along this whole path, and the later steps are static, so they work
 * from what was asked rather than from what the cell shows by then.
 */
#include "game/rewards/talents/talent_cell.h"

#include "base/convert_helper.h"
#include "base/zq_logger.h"
#include "data/card_helper.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/rewards.h"
#include "game/cards/card_ui_controller.h"
#include "game/core/ui/refusal.h"
#include "game/core/ui/ui_manager.h"
#include "game/rewards/props/knapsack_controller.h"
#include "game/rewards/talents/talent_confirm_ui.h"
#include "game/rewards/talents/talent_tag.h"
#include "net/messages/card.h"

namespace ZQ {
namespace {

// The table keeps its ids as text, while the requests take numbers.
int TalentNumber(const SDTalentTree& talent) { return ConvertHelper::ConvertToInt(talent.Id); }

// A refusal is shown. After a log-out there is nothing to book.
bool TalentIsGranted(const Protocol::PlainReply& reply) {
    return !NoteIfRefused(reply) && CardUIController::instance && KnapsackController::instance;
}

// The window type supplies both the layout name and InitData. If the window does not open, the
// callback is dropped and nothing is sent.
template <class Window>
void AskForTalent(const SDTalentTree& talent, std::function<void()> callback) {
    if (auto* window = UIManager::Open<Window>(Str(Constant::UI_CARD_PATH, Window::UI_NAME), true))
        window->InitData(talent, std::move(callback));
}

}  // namespace

void TalentCell::Created() { cellBtn->clicked.Add(this, &TalentCell::OnClick); }

// The cell has to sit below a TalentTag, as the result is dereferenced at once.
TalentTag& TalentCell::tag() const { return *node()->Above<TalentTag>(); }

// The row's select state is left alone here; TalentLevelGroup switches it. The talent is kept as a
// pointer, so the table row must outlive the cell.
void TalentCell::InitTalentCell(const SDTalentTree& talentData, TalentLevelGroup* levelGroup) {
    _curTalentData = &talentData;
    _levelGroup = levelGroup;
    desc->text(IDSHelper::GetText(talentData.Description));
    descDrak->text(desc->text());
    const bool isChosen = tag().IsChosen(talentData.Id);
    chosenObj->active(isChosen);
    desc->node()->active(isChosen);
    descDrak->node()->active(!isChosen);
}

void TalentCell::SetSelectState(bool on) {
    _isSelectState = on;
    lightSprite->node()->active(on);
}

// A talent already chosen does not react. With 2 as the highest chosen floor, the other talents of
// floors 1 and 2 can be exchanged, floor 3 reacts only while its row offers the choice, and floor
// 4 not at all. The card's level is not tested here: the row tests it before it shows its button.
bool TalentCell::CheckCanClick() const {
    if (!_curTalentData || tag().IsChosen(_curTalentData->Id)) return false;
    const int maxFloor = tag().GetMaxFloor();
    return _curTalentData->Floor <= maxFloor || (_curTalentData->Floor == maxFloor + 1 && _isSelectState);
}

void TalentCell::OnClick() {
    if (!CheckCanClick()) return;
    if (tag().GetMaxFloor() < _curTalentData->Floor)
        AddNewTalent();
    else
        ChangeTalent();
}

// ---- Choosing

void TalentCell::AddNewTalent() {
    const Choice choice{this, tag().serverCard()->cardID(), _curTalentData};
    AskForTalent<TalentSelectConfirmUI>(*_curTalentData, [choice] { OnAddNewTalentConfirmCallback(choice); });
}

void TalentCell::OnAddNewTalentConfirmCallback(const Choice& choice) {
    PomeloMsgSender::SendAddNewTalentSkill(choice.cardID, TalentNumber(*choice.talent),
                                           [choice](const auto& reply) { OnAddNewTalentCallback(reply, choice); });
    ZQLogger::Log(LogModule::Debug, "Add new talent");
}

void TalentCell::OnAddNewTalentCallback(const Protocol::PlainReply& reply, const Choice& choice) {
    if (!TalentIsGranted(reply)) return;
    // Both bookings come before the refresh, because the page reads the chosen talents and the
    // reel count back from these controllers.
    CardUIController::instance->AddNewTalent(CardHelper::ConvertCardToCid(choice.cardID), choice.talent->Id);
    KnapsackController::instance->talentModel().ReduceTalentReelCnt(choice.talent->Cost);
    // The cell may be gone when the reply comes; the booking above still counts.
    if (!choice.cell) return;
    choice.cell->tag().Refresh();
    choice.cell->_levelGroup->HideTalentTips();
}

// ---- Exchanging

void TalentCell::ChangeTalent() {
    // Looks for the chosen talent on the same floor, which is the one to give up. Ids without a
    // table row are passed over, and if none matches, no window opens.
    for (const std::string& id : tag().GetTalents()) {
        const SDTalentTree* opposite = SDTalentTree::GetElement(id);
        if (!opposite || opposite->Floor != _curTalentData->Floor) continue;
        const Choice choice{this, tag().serverCard()->cardID(), _curTalentData, opposite};
        AskForTalent<TalentChangeConfrimUI>(*_curTalentData, [choice] { OnChangeTalentConfirmCallback(choice); });
        return;
    }
}

void TalentCell::OnChangeTalentConfirmCallback(const Choice& choice) {
    // The talent given up goes first, the new one second.
    PomeloMsgSender::SendChangeTalentSkill(choice.cardID, TalentNumber(*choice.opposite), TalentNumber(*choice.talent),
                                           [choice](const auto& reply) { OnChangeTalentCallback(reply, choice); });
    ZQLogger::Log(LogModule::Debug, "ChangeTalent");
}

void TalentCell::OnChangeTalentCallback(const Protocol::PlainReply& reply, const Choice& choice) {
    if (!TalentIsGranted(reply)) return;
    CardUIController::instance->ChangeTalent(CardHelper::ConvertCardToCid(choice.cardID), choice.opposite->Id,
                                             choice.talent->Id);
    // An exchange costs ResetCost, the same amount its window showed, and not Cost.
    KnapsackController::instance->talentModel().ReduceTalentReelCnt(choice.talent->ResetCost);
    if (choice.cell) choice.cell->tag().Refresh();
}

}  // namespace ZQ
