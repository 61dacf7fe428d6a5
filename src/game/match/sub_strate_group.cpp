/*
 * Keeps a list of the living groups, which Created fills and Destroyed empties, and which the
 * static lookups search. Created also puts the castle's model below homeBase and tells it its
 * team.
 */
#include "game/match/sub_strate_group.h"

#include <algorithm>

#include "game/core/assets/zq_loader.h"
#include "game/match/sub_strate_home_base.h"

namespace ZQ {

namespace {

std::vector<SubStrateGroup*>& Groups() {
    // Built on first use, so it does not depend on the order in which statics are initialised.
    static std::vector<SubStrateGroup*> groups;
    return groups;
}

}  // namespace

const std::vector<SubStrateGroup*>& SubStrateGroup::subStateGroupList() { return Groups(); }

// The group created first sets the colour for all slots; without a group it is a default Colour.
Colour SubStrateGroup::normalColor() { return Groups().empty() ? Colour() : Groups().front()->subStrateColor; }

SubStrateGroup* SubStrateGroup::Find(TeamNum teamNum) {
    const auto found = std::ranges::find(Groups(), teamNum, &SubStrateGroup::teamNum);
    return found == Groups().end() ? nullptr : *found;
}

SubStrateHomeBase* SubStrateGroup::homeBaseModel() const {
    return homeBase ? homeBase->Below<SubStrateHomeBase>() : nullptr;
}

void SubStrateGroup::Created() {
    Groups().push_back(this);
    const engine::Node* model = homeBase ? ZQLoader::Instantiate("Prefab/Crystal/HomeBase01", homeBase) : nullptr;
    if (auto* component = model ? model->Get<SubStrateHomeBase>() : nullptr) component->SetTeam(teamNum);
}

void SubStrateGroup::Destroyed() { std::erase(Groups(), this); }

}  // namespace ZQ
