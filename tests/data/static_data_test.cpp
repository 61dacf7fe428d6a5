/*
 * Checks how static tables are loaded from JSON files and what becomes of bad input. Tests write
 * files into a temporary folder that stands in for the bundle, load them all or read one table
 * directly, then compare rows and log lines. The tables are static and outlive each test, so their
 * rows stay until another read replaces them.
 */
#include <gmock/gmock.h>

#include <filesystem>

#include "base/files.h"
#include "base/log.h"
#include "data/static_data_loader.h"
#include "data/tables/general.h"
#include "data/tables/skills.h"
#include "temp_path.h"

namespace ZQ {
namespace {

// Tables in a folder of the test's own; log lines are kept.
class StaticTables : public testing::Test {
protected:
    StaticTables() {
        SetBundleFile([this](const std::string& name) { return folder + name; });
    }
    ~StaticTables() override {
        // The function set above captures this, so it must go before the fixture does.
        SetBundleFile({});
        std::filesystem::remove_all(folder);
    }

    void Write(const std::string& table, std::string_view rows) {
        // Names are in lower case here, although the loader asks for "StaticData/SDTips".
        WriteWholeFile(folder + "prefabs/staticdata/" + table + ".json", rows);
    }

    const std::string folder = TempPath("static_data/");
    std::vector<std::string> lines;
    // Declared after lines, so it is destroyed first and cannot write into a vector that is gone.
    LogCapture capture{[this](std::string_view line) { lines.emplace_back(line); }};
};

TEST_F(StaticTables, LoadsWhatTheConfigurationNames) {
    // SDNobody has no class and SDTips has no file. Each costs one log line, and the tables around
    // them still load.
    Write("sdstaticdataconfig", R"([{"Id":"SDConstant"},{"Id":"SDNobody"},{"Id":"SkillCrit"},{"Id":"SDTips"}])");
    Write("sdconstant", R"([{"Id":"b","Value":"1"},{"Id":"a"}])");
    Write("sdskilltype/skillcrit", R"([{"Id":"SkillCrit_1001","Multiple":1500,"GroupId":""},{"Id":"SkillCrit_1002"}])");
    StaticDataLoader::LoadAllJson();
    EXPECT_THAT(lines, testing::ElementsAre("Can not find static data class SDNobody",
                                            "config file not found: StaticData/SDTips"));
    ASSERT_EQ(SDConstant::GetDataList().size(), 2u);
    // Rows keep the order of the file: "b" stays before "a".
    EXPECT_EQ(SDConstant::GetDataList()[0].Id, "b");
    EXPECT_EQ(SDConstant::GetElement("a")->Value, "");
    EXPECT_EQ(SDConstant::GetElement("c"), nullptr);

    const SkillBase* crit = SkillCrit::GetElement("SkillCrit_1001");
    // The row is reached through its base class but is a full SkillCrit; 1500 per mille is 1.5.
    EXPECT_EQ(dynamic_cast<const SkillCrit*>(crit)->Multiple, FixedNum(1500, FixedNumRatio::Permill));
    EXPECT_EQ(crit->GroupId, "");
    // A missing GroupId differs from an empty one, while a missing Value above simply reads as "".
    EXPECT_EQ(SkillCrit::GetElement("SkillCrit_1002")->GroupId, std::nullopt);
}

TEST_F(StaticTables, ReadsNewRowsAndKeepsFormerOnes) {
    Write("sdstaticdataconfig", R"([{"Id":"SDConstant"},{"Id":"SDTips"},{"Id":"SkillCrit"}])");
    for (const char* value : {"old", "new"}) {
        Write("sdconstant", R"([{"Id":"a","Value":")" + std::string(value) + R"("}])");
        Write("sdtips", R"([{"Id":")" + std::string(value) + R"("}])");
        Write("sdskilltype/skillcrit", R"([{"Id":")" + std::string(value) + R"("}])");
        // Only the old rows are loaded here. The files hold the new ones when the loop ends, ready
        // for the second load.
        if (value == std::string("old")) StaticDataLoader::LoadAllJson();
    }
    const SDConstant* former = SDConstant::GetElement("a");
    StaticDataLoader::LoadAllJson();
    // A pointer taken before a reload must stay valid and keep its old values; only a new lookup
    // sees the new row.
    EXPECT_EQ(former->Value, "old");
    EXPECT_EQ(SDConstant::GetElement("a")->Value, "new");
    EXPECT_TRUE(SkillCrit::GetElement("new"));
    EXPECT_TRUE(SDTips::GetElement("new"));
    EXPECT_THAT(lines, testing::IsEmpty());
}

TEST_F(StaticTables, LeavesOutBadRowsAndKeepsItsRowsWhenTheFileIsDamaged) {
    // Log lines count rows from 0. Of two rows with one Id the first stays, and a row without Tips
    // is good.
    SDTips::table.Read(
        R"([{"Id":"1","Tips":["a"]},{"Id":"2","Tips":"a"},{"Tips":[]},{"Id":"1","Tips":[]},{"Id":"3"}])");
    EXPECT_THAT(lines, testing::ElementsAre(R"(SDTips, row 1 "2" left out: wrong type in member Tips)",
                                            R"(SDTips, row 2 "" left out: no Id)",
                                            R"(SDTips, row 3 "1" left out: another row has this Id)"));
    // Neither an object nor broken JSON is a list of rows: each adds one log line to the three and
    // leaves the two good rows alone. An empty list is valid and does clear the table.
    SDTips::table.Read("{}");
    SDTips::table.Read("[{");
    EXPECT_EQ(lines.size(), 5u);
    EXPECT_EQ(SDTips::GetDataList().size(), 2u);
    EXPECT_EQ(SDTips::GetElement("1")->Tips.size(), 1u);
    EXPECT_FALSE(SDTips::GetElement("3")->Tips.present());
    SDTips::table.Read("[]");
    EXPECT_TRUE(SDTips::GetDataList().empty());
}

}  // namespace
}  // namespace ZQ
