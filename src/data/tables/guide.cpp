/*
 * Adds the eight guide record types under their struct names. Type and key are given separately,
 * and the compiler does not compare the two.
 */
#include "data/tables/guide.h"

#include "data/table_registry.h"

namespace ZQ {

void AddGuideTables() {
    AddTable<SDAIGuider>("SDAIGuider");
    AddTable<SDAISingleOperation>("SDAISingleOperation");
    AddTable<SDBattleGuide>("SDBattleGuide");
    AddTable<SDBattleGuideIndex>("SDBattleGuideIndex");
    AddTable<SDGuide>("SDGuide");
    AddTable<SDGuideClickBtn>("SDGuideClickBtn");
    AddTable<SDGuideRestrain>("SDGuideRestrain");
    AddTable<SDGuideUnlock>("SDGuideUnlock");
}

}  // namespace ZQ
