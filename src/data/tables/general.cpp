/*
 * Adds the record types of general.h to the table registry, each under a key equal to its struct
 * name. AddAllTables reaches AddGeneralTables through a declaration in register.cpp, so renaming
 * it only here fails at link time.
 */
#include "data/tables/general.h"

#include "data/table_registry.h"

namespace ZQ {

void AddGeneralTables() {
    AddTable<SDStaticDataConfig>("SDStaticDataConfig");
    AddTable<SDConstant>("SDConstant");
    AddTable<SDText>("SDText");
    AddTable<SDDub>("SDDub");
    AddTable<SDTips>("SDTips");
    AddTable<SDUIConfig>("SDUIConfig");
    AddTable<SDAudioResource>("SDAudioResource");
    AddTable<SDEffect>("SDEffect");
    AddTable<SDGrade>("SDGrade");
    AddTable<SDAIOperations>("SDAIOperations");
    AddTable<SDAIFirstOperations>("SDAIFirstOperations");
    AddTable<SDBattleArray>("SDBattleArray");
    AddTable<SDRecuit>("SDRecuit");
    AddTable<SDVirus>("SDVirus");
    AddTable<SDVirusType>("SDVirusType");
}

}  // namespace ZQ
