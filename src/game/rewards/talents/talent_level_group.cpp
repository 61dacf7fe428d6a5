/*
 * Runs one row of the tree: its cells, and the sign between them. A row is in one of three states,
 * worked out from the highest chosen floor and the card's level. The add button toggles the
 * choice, and while that is open the cells accept a tap on a floor that has no talent yet.
 */
#include "game/rewards/talents/talent_level_group.h"

#include "base/text.h"
#include "data/tables/rewards.h"
#include "engine/animation.h"
#include "game/rewards/talents/talent_tag.h"

namespace ZQ {

void TalentLevelGroup::Created() { add->clicked.Add(this, &TalentLevelGroup::OnAddBtnClick); }

void TalentLevelGroup::InitTalentGroup(const TalentLevelGroupModel& model) {
    // The model must hold at least one talent; TalentGrid makes a row only when it has one to put
    // in. Without a second, the right cell is hidden.
    leftCell->InitTalentCell(*model.talentTree[0], this);
    rightCell->node()->active(model.talentTree.size() > 1);
    if (rightCell->node()->active()) rightCell->InitTalentCell(*model.talentTree[1], this);
    ShowAddOrLevel(model);
}

void TalentLevelGroup::ShowAddOrLevel(const TalentLevelGroupModel& model) {
    const TalentTag& tag = *node()->Above<TalentTag>();
    const int floor = model.talentTree[0]->Floor, maxFloor = tag.GetMaxFloor();
    const bool isChosen = floor <= maxFloor;
    // With floor 1 chosen, floor 2 opens once the card reaches the row's level; floor 3 shows its
    // level even if the card is high enough.
    const bool isOpen = floor == maxFloor + 1 && tag.serverCard()->level() >= model.level;
    // An open choice outlasts a refresh only for the same card and while the row is still open.
    // Otherwise it is closed, and the tips are hidden at once instead of after their clip.
    if (!isOpen || _choosingFor != tag.serverCard()->cardID()) {
        HideTalentTips();
        addTalentTips->active(false);
    }
    for (const auto& flag : switchFlag) flag->active(isChosen);
    add->node()->active(isOpen);
    level->node()->active(!isChosen && !isOpen);
    level->text(Str(model.level));
}

void TalentLevelGroup::OnAddBtnClick() { _choosingFor ? HideTalentTips() : ShowTalentTips(); }

void TalentLevelGroup::ShowTalentTips() {
    _choosingFor = node()->Above<TalentTag>()->serverCard()->cardID();
    addTalentTips->active(false);  // its last clip has left it invisible; becoming active plays the first again
    addTalentTips->active(true);
    leftCell->OnSelectState();
    rightCell->OnSelectState();
}

void TalentLevelGroup::HideTalentTips() {
    _choosingFor = 0;
    if (auto* animator = addTalentTips->Get<engine::Animator>()) animator->Play("endchoosetalent");
    leftCell->OnDefaultState();
    rightCell->OnDefaultState();
}

}  // namespace ZQ
