/*
 * Looks up each reflected skill type by name and checks that the one without a kind is Empty, that
 * the numbers agree, and that twelve kinds carry a buff.
 */
#include "battle/skills/skill_kinds.h"

#include <gtest/gtest.h>

#include "base/reflect.h"

namespace ZQ {

TEST(SkillKinds, EveryKindButTheEmptyOneCanBeCast) {
    int buffs = 0;
    for (const Enumerator& member : TypeOf<SkillType>().enumerators) {
        const SkillKind* kind = FindSkillKind(member.name);
        ASSERT_EQ(kind != nullptr, member.name != "Empty") << member.name;
        if (!kind) continue;
        EXPECT_EQ(static_cast<long long>(kind->type), member.value);
        buffs += kind->buff != nullptr;
    }
    EXPECT_EQ(buffs, 12);
    EXPECT_EQ(FindSkillKind("SkillTripleHit"), nullptr);
}

}  // namespace ZQ
