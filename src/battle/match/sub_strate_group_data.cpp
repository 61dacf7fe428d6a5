/*
 * Owns the slots of the battle and looks them up by id with a linear search.
 */
#include "battle/match/sub_strate_group_data.h"

namespace ZQ {

const SubStrateGroupData::Slots& SubStrateGroupData::allSubStrate() {
    // Without an instance readers get this empty list and Find returns null; Add and ClearData
    // need the instance.
    static const Slots none;
    return instance ? instance->_allSubStrate : none;
}

SubStrate* SubStrateGroupData::Find(int id) {
    for (const auto& slot : allSubStrate())
        if (slot->id() == id) return slot.get();
    return nullptr;
}

void SubStrateGroupData::Add(std::unique_ptr<SubStrate> slot) { instance->_allSubStrate.push_back(std::move(slot)); }

void SubStrateGroupData::ClearData() { instance->_allSubStrate.clear(); }

}  // namespace ZQ
