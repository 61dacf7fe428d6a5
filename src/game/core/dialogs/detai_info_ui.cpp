/*
 * Looks up two text ids, puts the texts and two sprites into the box and makes it visible; from
 * its creation until then the box is hidden.
 */
#include "game/core/dialogs/detai_info_ui.h"

#include "data/ids_helper.h"
#include "engine/node.h"

namespace ZQ {

void DetaiInfoUI::Created() { HideUIDirctly(); }

void DetaiInfoUI::ShowDetailInfo(const std::string& ids_des, const std::string& ids_awardName,
                                 const std::string& iconName, const std::string& frameName) {
    node()->active(true);
    descriptionLabel->text(IDSHelper::GetText(ids_des));
    awardNameLabel->text(IDSHelper::GetText(ids_awardName));
    iconSprite->spriteName(iconName);
    frameSprite->spriteName(frameName);
}

}  // namespace ZQ
