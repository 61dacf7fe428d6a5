#include "data/tables/guide.h"

#include "data/table_registry.h"

namespace ZQ {

void AddGuideTables() {
    AddTable<SDAIGuider>("SDAIGuider");
    AddTable<SDAISingleOperation>("SDAISingleOperation");
}

}  // namespace ZQ
