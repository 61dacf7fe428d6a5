namespace ZQ {

// One function for each file of this folder, in that file's source.
void AddBattleTables();
void AddCardTables();
void AddGeneralTables();
void AddGuideTables();
void AddRewardTables();
void AddSkillTables();

void AddAllTables() {
    AddBattleTables();
    AddCardTables();
    AddGeneralTables();
    AddGuideTables();
    AddRewardTables();
    AddSkillTables();
}

}  // namespace ZQ
