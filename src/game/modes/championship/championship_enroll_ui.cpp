/*
 * Draws the enrolment window from the championship model and keeps it up to date while it is open.
 * A full refresh fills in price, number of players, mode and opening hours, then the parts that
 * depend on the enrolment state. Each frame compares the model's state with the one last drawn,
 * redraws those parts on a change and updates the countdown. A click on the enrol button leads to
 * the join window only while enrolment is open.
 */
#include "game/modes/championship/championship_enroll_ui.h"

#include "base/date_time.h"
#include "base/format.h"
#include "base/text.h"
#include "data/client_system_helper.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "game/core/ui/note_controller.h"
#include "game/core/widgets/tint.h"
#include "game/modes/championship/awards/final_award_ui.h"
#include "game/modes/championship/championship_controller.h"
#include "game/modes/championship/championship_helper.h"
#include "game/modes/championship/championship_model.h"
#include "game/modes/shop_buttons.h"

namespace ZQ {
namespace {

// Text keys for one enrolment state, kept together so that countdown and button can't disagree.
// They are views, so they must point to text that outlives them.
struct EnrolmentTexts {
    std::string_view countDown, button;
};

EnrolmentTexts TextsOfEnrolment(ChampionEnrollState state) {
    switch (state) {
        case ChampionEnrollState::NotStart:
            return {Constant::IDS_CHAMPIONSHIP_FROM_START_TIPS, "IDS_Championship_NotStart"};
        case ChampionEnrollState::Enrolling:
            return {Constant::IDS_CHAMPIONSHIP_FROM_END, "IDS_Championship_Enrolling"};
        default:
            return {Constant::IDS_CHAMPIONSHIP_ALREADY_END, "IDS_Championship_Over"};
    }
}

// Hour and minute in the player's local time, on a 24-hour clock: five past nine in the evening
// gives 21:05.
std::string HourText(long long timePort) { return DateText(ToLocalTime(timePort), "%H:%M"); }

}  // namespace

void ChampionshipEnrollUI::Created() {
    // Keeps the label's text as a pattern before the first refresh overwrites it; read any later,
    // the places for the two hours would be gone.
    _defaultStr = openLabel->text();
    closeBtn->clicked.Add(this, [this] {
        CloseUI();
        ShowLastWindow();
    });
    helpBtn->clicked.Add(this, [] {
        ChampionshipHelper::OpenHelp(Constant::IDS_CHAMPIONSHIP_ENROLL_TITLE,
                                     Constant::IDS_CHAMPIONSHIP_ENROLL_CONTENT);
    });
    erollBtn->clicked.Add(this, &ChampionshipEnrollUI::OnEnrollClick);
    LeadToShop(this, goldBtn, diamondBtn);
}

void ChampionshipEnrollUI::RefreshUI() {
    RefreshCommon();
    SetCountDownTips();
    SetEnrollBtnState();
}

void ChampionshipEnrollUI::RefreshCommon() {
    const ChampionshipModel& model = ChampionshipHelper::Model();
    costDiamondLabel->text(Str(model.costJewel()));
    peopleNumLabel->text(Str(model.peopleCnt()));
    modeNameLabel->text(ChampionshipHelper::ModeName());
    modeDesLabel->text(ChampionshipHelper::ModeDescription());
    // Formats the kept pattern, not the label's current text, so the window can be refreshed
    // repeatedly.
    openLabel->text(Format(_defaultStr, HourText(model.todayChampionshipStartTimePort()),
                           HourText(model.todayChampionshipEndTimePort())));
    // The final awards may come after the window is drawn, so the top prize is filled in once they
    // are there, and left as it is if the model has none.
    ChampionshipHelper::WhenFinalAwardsArrive(this, [this, &model] {
        if (const auto* award = model.AttempGetMaxWinAward()) maxFinalAward->Init(model.winLimit(), *award);
    });
}

// Also stores the state that SetEnrollBtnState and Frame read, so it has to run before the button
// is drawn.
void ChampionshipEnrollUI::SetCountDownTips() {
    _championEnrollState = ChampionshipHelper::Model().championEnrollState();
    countDownTips->text(IDSHelper::GetText(TextsOfEnrolment(_championEnrollState).countDown));
}

void ChampionshipEnrollUI::SetEnrollBtnState() {
    SetGrey(erollBtn.get(), _championEnrollState != ChampionEnrollState::Enrolling);
    erollTipsLabel->text(IDSHelper::GetText(TextsOfEnrolment(_championEnrollState).button));
}

void ChampionshipEnrollUI::Frame() {
    // The model belongs to the controller, so there is nothing to read without one.
    if (!ChampionshipController::instance) return;
    const ChampionshipModel& model = ChampionshipHelper::Model();
    if (model.championEnrollState() != _championEnrollState) {
        SetCountDownTips();
        SetEnrollBtnState();
    }
    countDownLabel->node()->active(_championEnrollState != ChampionEnrollState::Over);
    countDownLabel->text(ClientSystemHelper::GetShowTime(model.enrollLeftTime()));
}

// Asks the model afresh instead of using the drawn state, and answers with a note outside the
// enrolment period.
void ChampionshipEnrollUI::OnEnrollClick() {
    if (ChampionshipHelper::Model().championEnrollState() == ChampionEnrollState::Enrolling)
        ChampionshipController::instance->OpenJoinChampionshipUI(this);
    else
        NoteController::ShowNote(Constant::IDS_CHAMPIONSHIP_ENROLL_NOT_START);
}

}  // namespace ZQ
