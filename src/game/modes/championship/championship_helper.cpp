/*
 * Gives the championship's windows what they have in common: the current controller's model,
 * layout paths, the mode's name and description, help texts, and a way to put off drawing until
 * the final awards are fetched. The mode texts start from the model's mode, which selects a pair
 * of text ids that IDSHelper then turns into text. The postponed drawing is a coroutine that looks
 * at the model once a frame.
 */
#include "game/modes/championship/championship_helper.h"

#include "base/text.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "game/app/coroutine_helper.h"
#include "game/core/dialogs/help_window.h"
#include "game/modes/championship/championship_controller.h"
#include "game/modes/championship/championship_model.h"
#include "net/messages/fight.h"

namespace ZQ {
namespace {

struct ModeTexts {
    std::string_view name, description;
};

ModeTexts TextsOfMode() {
    switch (ChampionshipHelper::Model().mode()) {
        case GAME_MODE_CLIENT::CHAMPIONSHIP_RANDOM:
            return {Constant::IDS_CHAMPIONSHIP_RANDOM_MODE_NAME, Constant::IDS_CHAMPIONSHIP_RANDOM_MODE_DESCRIPTION};
        case GAME_MODE_CLIENT::CHAMPIONSHIP_DOUBLE_GOLD:
            return {Constant::IDS_CHAMPIONSHIP_DOUBLE_GOLD_MODE_NAME,
                    Constant::IDS_CHAMPIONSHIP_DOUBLE_GOLD_MODE_DESCRIPTION};
        case GAME_MODE_CLIENT::CHAMPIONSHIP_DOUBLE_CRYSTAL:
            return {Constant::IDS_CHAMPIONSHIP_DOUBLE_CRYSTAL_MODE_NAME,
                    Constant::IDS_CHAMPIONSHIP_DOUBLE_CRYSTAL_MODE_DESCRIPTION};
        default:
            return {};
    }
}

// Both arguments are taken by value because the routine can outlive the call that started it.
engine::Routine DrawWithFinalAwards(engine::Ref<engine::Component> window, std::function<void()> draw) {
    while (window && !ChampionshipHelper::Model().getFinalAwardDataSuccess()) co_await engine::NextFrame{};
    // The loop also ends when the window has gone, so it is tested again before drawing.
    if (window) draw();
}

}  // namespace

ChampionshipModel& ChampionshipHelper::Model() { return *ChampionshipController::instance->championshipModel(); }

std::string ChampionshipHelper::PathOf(std::string_view layout) {
    return Str(Constant::UI_CHAMPIONSHIP_UI_PATH, layout);
}

std::string ChampionshipHelper::ModeName() { return IDSHelper::GetText(TextsOfMode().name); }

std::string ChampionshipHelper::ModeDescription() { return IDSHelper::GetText(TextsOfMode().description); }

void ChampionshipHelper::WhenFinalAwardsArrive(engine::Component* window, std::function<void()> draw) {
    CoroutineHelper::StartCoroutineBehaviour(DrawWithFinalAwards(window, std::move(draw)));
}

void ChampionshipHelper::OpenHelp(std::string_view title, std::string_view text) {
    // Without a help controller the request is dropped.
    if (const auto help = HelpWindowController::instance) help->OpenHelpWindow(Str(title), Str(text));
}

}  // namespace ZQ
