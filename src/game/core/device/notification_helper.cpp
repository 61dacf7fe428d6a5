/*
 * Hands reminders to the device when the game is paused and clears them when it resumes. OnPaused
 * asks the box, tavern and championship helpers, which take the time left from their controllers
 * and pass it through RemindIn to NotificationMessage. The weekly shop reminder goes there
 * directly, by its hour. NotificationMessage turns dates into a delay in seconds, and Add gives
 * that to the host.
 */
#include "game/core/device/notification_helper.h"

#include "base/format.h"
#include "base/zq_logger.h"
#include "data/card_helper.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/rewards.h"
#include "engine/host.h"
#include "game/activities/tavern/tavern_controller.h"
#include "game/modes/championship/championship_controller.h"
#include "game/modes/championship/championship_model.h"
#include "game/rewards/boxes/box_controller.h"
#include "net/messages/tavern.h"

namespace ZQ {
namespace {

using namespace std::chrono;

constexpr const char* ajc = "com.orvane.orvanesdk.NotificationMgr";
constexpr long long secondsOfWeek = 7 * 24 * 3600;

enum Kind { BoxUnlocked = 1, NormalWine = 2, SeniorWine = 3, Shop = 4, Championship = 5 };

// The host takes texts by position: the delay in seconds, message, title, the message again, and
// the id.
void Add(long long delay, const std::string& message, const std::string& title, int id) {
    engine::Host::Current().Call({ajc, "AddNotification", {Str(delay), message, title, message, Str(id)}});
}

// The message is ready text, while the title is a text id that is looked up here. A delay of 0 or
// less sends nothing, because the date is then no longer ahead in NotificationMessage.
void RemindIn(double delay, const std::string& message, const char* title, Kind kind) {
    const DateTime due = LocalNow() + duration_cast<milliseconds>(duration<double>(delay));
    NotificationHelper::NotificationMessage(message, due, false, IDSHelper::GetText(title), kind);
}

void RemindOfBox() {
    const auto box = BoxController::instance ? BoxController::instance->GetUnlockingBox() : nullptr;
    if (!box) return;
    // The table row depends on both the grade and the bid of the box, and it supplies the name
    // that is put into the message.
    const SDBox* row = SDBox::GetElement(SDStaticDataHelper::GetSDDataIDByLevelAndCid(box->grade, box->bid));
    if (!row) return;
    const std::string text = IDSHelper::GetText(Constant::BOX_NOTIFICATION_MSG);
    RemindIn(box->restTime(), Format(text, IDSHelper::GetText(row->Name)), Constant::BOX_NOTIFICATION_ALERT,
             BoxUnlocked);
}

void RemindOfTavern() {
    if (!TavernController::instance) return;
    for (const TavernWine* wine : TavernController::instance->GetCountdownTavernWines()) {
        const auto seconds = static_cast<double>(wine->restShowTime());
        // Every wine that is not normal is announced as the rare one, and wines of the same kind
        // share an id.
        if (wine->wineType() == TavernWineType::normal)
            RemindIn(seconds, IDSHelper::GetText(Constant::TAVERN_NORMAL_NOTIFICATION),
                     Constant::TAVERN_NORMAL_NOTIFICATION_ALERT, NormalWine);
        else
            RemindIn(seconds, IDSHelper::GetText(Constant::TAVERN_RARE_NOTIFICATION),
                     Constant::TAVERN_RARE_NOTIFICATION_ALERT, SeniorWine);
    }
}

void RemindOfChampionship() {
    const auto& championship = ChampionshipController::instance;
    if (!championship || !championship->championshipModel()) return;
    const auto seconds = static_cast<float>(championship->championshipModel()->MatchStartLeftTime());
    // At 0 or below the start no longer lies ahead, so there is nothing to announce.
    if (seconds > 0)
        RemindIn(seconds, IDSHelper::GetText(Constant::CHAMPION_SHIP_START_NOTIFICATION),
                 Constant::CHAMPION_SHIP_START_NOTIFICATION_ALERT, Championship);
}

}  // namespace

void NotificationHelper::Created() {
    engine::Host& host = engine::Host::Current();
    host.paused.Add(this, &NotificationHelper::OnPaused);
    host.resumed.Add(this, &NotificationHelper::OnResumed);
    // Reminders left from an earlier run are cleared as soon as the component is made, without
    // waiting for a resume.
    OnResumed();
}

void NotificationHelper::OnPaused() {
    RemindOfBox();
    RemindOfTavern();
    // The 12 selects the overload that takes an hour, so this comes on Sundays at noon.
    NotificationMessage(IDSHelper::GetText(Constant::SHOP_NOTIFICATION_MSG), 12, true,
                        IDSHelper::GetText(Constant::SHOP_NOTIFICATION_ALERT), Shop);
    RemindOfChampionship();
}

void NotificationHelper::OnResumed() { engine::Host::Current().Call({ajc, "CleanAllNotification", {}}); }

void NotificationHelper::NotificationMessage(const std::string& message, DateTime newDate, bool isRepeatDay,
                                             const std::string& title, int id) {
    const DateTime now = LocalNow();
    const auto secondsBetween = [](DateTime from, DateTime to) { return duration_cast<seconds>(to - from).count(); };
    // A single reminder needs a date ahead and a repeated one a date behind. Other combinations,
    // and a date equal to now, send nothing.
    if (newDate > now && !isRepeatDay) {
        const auto delay = secondsBetween(now, newDate);
        ZQLogger::Log(LogModule::Debug, "send notifacation in t ", delay);
        Add(delay, message, title, id);
    } else if (newDate < now && isRepeatDay) {
        // The remainder is the time since that weekday and hour last came round, and the rest of
        // the week is the delay. For a date 8 days ago the remainder is 86400, which leaves 518400
        // seconds, or 6 days. An exact number of weeks gives a full week, never 0.
        Add(secondsOfWeek - secondsBetween(newDate, now) % secondsOfWeek, message, title, id);
    }
}

void NotificationHelper::NotificationMessage(const std::string& message, int hour, bool isRepeatDay,
                                             const std::string& title, int id) {
    // 5 February 2017 was a Sunday. Its being long past is what the repeated case needs, where
    // only weekday and hour matter; with isRepeatDay false nothing is sent.
    const DateTime sunday = local_days(2017y / February / 5) + hours(hour);
    NotificationMessage(message, sunday, isRepeatDay, title, id);
}

}  // namespace ZQ
