namespace ZQ {

// One function for each file of this folder, in that file's source.
void AddActivityTables();
void AddBattleTables();
void AddCardTables();
void AddGeneralTables();
void AddGuideTables();
void AddGuildTables();
void AddModeTables();
void AddNetTables();
void AddProfileTables();
void AddRewardTables();
void AddShopTables();
void AddSkillTables();
void AddSocialTables();

void AddAllTables() {
    AddActivityTables();
    AddBattleTables();
    AddCardTables();
    AddGeneralTables();
    AddGuideTables();
    AddGuildTables();
    AddModeTables();
    AddNetTables();
    AddProfileTables();
    AddRewardTables();
    AddShopTables();
    AddSkillTables();
    AddSocialTables();
}

}  // namespace ZQ
