/*
 * Supplies the joining terms on offer and turns a value into its index. The kinds of admission are
 * fixed here, while the points come from the guild table.
 */
#include "game/guild/hub/join_limit_helper.h"

#include <algorithm>

#include "data/tables/guild.h"
#include "net/messages/guild.h"

namespace ZQ {
namespace {

template <class T>
int IndexOrFirst(const std::vector<T>& choices, T value) {
    // Were the choices 0, 100 and 200, then 200 would give 2 and 150 would give 0.
    const auto found = std::ranges::find(choices, value);
    return found == choices.end() ? 0 : static_cast<int>(found - choices.begin());
}

}  // namespace

const std::vector<ConsortiaJoinLimitType>& JoinLimitHelper::requestLimitList() {
    using enum ConsortiaJoinLimitType;
    // The order is that of the stepping buttons.
    static const std::vector limits{EveryOneCanJoin, NoOneCanJoin, NeedReview};
    return limits;
}

int JoinLimitHelper::GetIndexByConsortiaJoinLimitType(ConsortiaJoinLimitType type) {
    return IndexOrFirst(requestLimitList(), type);
}

std::vector<int> JoinLimitHelper::requestIntergrationList() {
    const SDUnion* row = SDUnion::GetElement("1");
    // Callers must cope with an empty list.
    if (!row) return {};
    return row->RequestIntegral;
}

int JoinLimitHelper::GetIntergrationIndexByIntergal(int intergral) {
    return IndexOrFirst(requestIntergrationList(), intergral);
}

}  // namespace ZQ
