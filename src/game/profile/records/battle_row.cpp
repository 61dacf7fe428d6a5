/*
 * Fills the part that rows of past battles have in common: two players, the battle's age and the
 * button to watch it. ShowBattle looks up the battle to choose between the championship and the
 * ordinary layout, then writes both sides through one helper. Derived rows decide who stands left
 * and right and what a click on the button does.
 */
#include "game/profile/records/battle_row.h"

#include <array>

#include "base/text.h"
#include "battle/frame/fight_common_mgr.h"
#include "data/client_system_helper.h"
#include "data/ids_helper.h"
#include "data/tables/battle.h"
#include "game/core/widgets/tint.h"
#include "game/profile/player_info_controller.h"

namespace ZQ {

// The number is an index into the table: 1 gives the text for IDS_Win, while -1 or 5 gives an
// empty string. The order of the entries must therefore stay in step with the result numbers.
std::string BattleRow::GetResult(int result) {
    static constexpr std::array texts{"IDS_Lose", "IDS_Win", "IDS_Draw", "IDS_PerfectWin", "IDS_PerfectLose"};
    return result >= 0 && result < std::ssize(texts) ? IDSHelper::GetText(texts[result]) : "";
}

void BattleRow::ShowBattle(const Protocol::History1V1& entry, const Participant* left, const Participant* right) {
    const SDBattle* battle = SDBattle::GetElement(Str(entry.battleId));
    // A battle missing from the table counts as an ordinary one.
    const bool isChampionship = battle && FightCommonMgr::isChampionShips(battle->BattleType);
    championshipInfo->active(isChampionship);
    battleInfo->active(!isChampionship);

    const auto show = [](const Participant* player, engine::Sprite* portrait, engine::Label* name,
                         engine::Label* score) {
        // A missing player blanks the fields, so a row filled before does not keep its former
        // player.
        portrait->spriteName(player ? Str(player->portrait) : "");
        name->text(player ? player->nickname : "");
        score->text(player ? Str(player->integral) : "");
    };
    show(left, leftUserPortrait, isChampionship ? leftChampionshipPlayer : leftUserNickName, leftUserScore);
    show(right, rightUserPortrait, isChampionship ? rightChampionshipPlayer : rightUserNickName, rightUserScore);

    SetUsable(view, entry.canReplay != 0);
    // The age arrives as text: "90000" becomes 90, and text that is no number counts as 0.
    passTime->text(ClientSystemHelper::GetShowRoughTime(ParseNumber<long long>(entry.pastTime).value_or(0) / 1000));
}

// Greys the button and disables it together, so its look and its behaviour agree.
void BattleRow::SetUsable(engine::Button* button, bool isUsable) {
    SetGrey(button, !isUsable);
    button->enabled(isUsable);
}

void BattleRow::OpenProfileOf(const Participant& player) {
    PlayerInfoController::instance->OpenUnderName(player.numberID, player.nickname);
}

}  // namespace ZQ
