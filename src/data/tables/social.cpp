/*
 * Registers the announcement and rolling message tables under their type names.
 */
#include "data/tables/social.h"

#include "data/table_registry.h"

namespace ZQ {

void AddSocialTables() {
    AddTable<SDAnnounce>("SDAnnounce");
    AddTable<SDTrumpetContent>("SDTrumpetContent");
}

}  // namespace ZQ
