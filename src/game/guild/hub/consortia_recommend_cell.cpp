/*
 * Fills a list cell with one guild and passes a click on to the list's window.
 */
#include "game/guild/hub/consortia_recommend_cell.h"

#include "game/guild/consortia_helpers.h"
#include "game/guild/hub/add_consortia_ui.h"

namespace ZQ {

void ConsortiaRecommendCell::Created() {
    // Reads data at the time of the click, so a reused cell hands over the guild of its latest
    // Init.
    checkInfoBtn->clicked.Add(this, [this] { list->Choose(data); });
}

void ConsortiaRecommendCell::Init(const std::shared_ptr<ConsortiaData>& guild, AddConsortiaUI* window) {
    data = guild;
    list = window;
    // All three must hold: the player's own guild shows canotJoinObj even if isCanJoin is true.
    const bool canJoin = data->isCanJoin && data->joinLimit != ConsortiaJoinLimitType::NoOneCanJoin &&
                         !Consortia().CheckIfIsMyConsortia(data->consortiaID);
    portraitSprite->spriteName(LogoSprite(data->portrait));
    nameLabel->text(data->name);
    canJoinObj->active(canJoin);
    canotJoinObj->active(!canJoin);
    memberCountLabel->text(Str(data->memberCount));
    swordLabel->text(Str(data->intergration));
}

}  // namespace ZQ
