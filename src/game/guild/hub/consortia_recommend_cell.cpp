#include "game/guild/hub/consortia_recommend_cell.h"

#include "game/guild/consortia_helpers.h"

namespace ZQ {

void ConsortiaRecommendCell::Created() { checkInfoBtn->clicked.Add(this, &ConsortiaRecommendCell::OnClick); }

void ConsortiaRecommendCell::Init(const std::shared_ptr<ConsortiaData>& guild) {
    data = guild;
    Refresh();
}

void ConsortiaRecommendCell::Refresh() {
    const bool canJoin = data->isCanJoin && data->joinLimit != ConsortiaJoinLimitType::NoOneCanJoin &&
                         !Consortia().CheckIfIsMyConsortia(data->consortiaID);
    portraitSprite->spriteName(LogoSprite(data->portrait));
    nameLabel->text(data->name);
    canJoinObj->active(canJoin);
    canotJoinObj->active(!canJoin);
    memberCountLabel->text(Str(data->memberCount));
    swordLabel->text(Str(data->intergration));
    SetSelectObjectVisible(false);
}

void ConsortiaRecommendCell::OnClick() { Consortia().SwitchOtherConsortDetailInfo(this, data); }

}  // namespace ZQ
