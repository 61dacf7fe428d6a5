/*
 * Checks the shipped content for references that lead nowhere. The fixture reads the JSON files
 * directly, without the table classes, into two shared members: the ids of each table and a flat
 * list of the other values with their places. Most tests walk that list and look names up among
 * the ids; some also search layouts, source code and picture lists for names. The last test loads
 * the typed tables instead and checks the numbers that a battle depends on.
 */
#include <gmock/gmock.h>

#include <algorithm>
#include <boost/json.hpp>
#include <filesystem>
#include <set>
#include <sstream>

#include "base/log.h"
#include "data/constant.h"
#include "data/static_data_loader.h"
#include "data/tables/battle.h"
#include "data/tables/cards.h"
#include "source_content.h"

namespace ZQ {
namespace {

namespace json = boost::json;

// Searches subfolders too. Endings include the dot, and a folder that does not exist gives an
// empty list instead of an exception.
std::vector<std::string> FilesBelow(const std::string& folder, const std::set<std::string>& endings) {
    std::vector<std::string> files;
    if (!std::filesystem::exists(folder)) return files;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
        if (endings.contains(entry.path().extension())) files.push_back(entry.path());
    return files;
}

// The names in a text: runs of letters, digits and "_".
std::vector<std::string_view> Words(std::string_view text) {
    // The cast matters: isalnum is undefined for negative values, which the bytes of Chinese texts
    // can be where char is signed.
    const auto inWord = [](char c) { return std::isalnum(static_cast<unsigned char>(c)) || c == '_'; };
    // The views point into the caller's text, which must outlive them. That is why callers keep a
    // file's text in a variable, and how they can look at the character before a word.
    std::vector<std::string_view> words;
    for (auto end = text.begin(); end != text.end();) {
        const auto start = std::find_if(end, text.end(), inWord);
        end = std::find_if_not(start, text.end(), inWord);
        // Behind the last word both searches stop at the end of the text, and no empty word is
        // added.
        if (start != end) words.emplace_back(start, end);
    }
    return words;
}

// The tables as they stand in content/.
class TablesContent : public testing::Test {
protected:
    // One value and the place it stands in. A list gives several of these with the same table, row
    // and column.
    struct Value {
        std::string table, row, column, text;
    };

    TablesContent() {
        for (const std::string& path : FilesBelow(SOURCE_DIR "/content/StaticData", {".json"})) {
            // The file name alone is the table's name, whatever subfolder it lies in, so two files
            // of one name would be merged.
            const std::string table = std::filesystem::path(path).stem();
            auto& ids = tables[table];
            // Damaged JSON, or a row without an Id below, throws and so fails the test.
            const json::value rows = json::parse(*ReadWholeFile(path));
            for (const json::value& row : rows.as_array()) {
                const std::string id(row.at("Id").as_string());
                ids.insert(id);
                for (const auto& [column, value] : row.as_object()) Collect({table, id, column}, value);
            }
        }
    }

    // Takes lists apart: [5,2] becomes the values "5" and "2" of one column. The place is passed
    // by value, so each call fills in a text of its own.
    void Collect(Value value, const json::value& from) {
        if (const json::array* items = from.if_array()) {
            for (const json::value& item : *items) Collect(value, item);
        } else if (value.column != "Id") {
            // Numbers become text as well, so that they can be compared with ids, which are
            // strings.
            value.text = from.is_string() ? std::string(from.as_string()) : json::serialize(from);
            values.push_back(value);
        }
    }

    // An unknown table has no ids, so the answer is false. The lookup adds an empty entry for it,
    // which is why this method is not const.
    bool Has(const std::string& table, const std::string& id) { return tables[table].contains(id); }

    std::map<std::string, std::set<std::string>> tables;
    std::vector<Value> values;  // every text and number of every row, but the ids
};

TEST_F(TablesContent, LoadWithoutALogLine) {
    std::vector<std::string> lines;
    const LogCapture capture([&](std::string_view line) { lines.emplace_back(line); });
    // Must stand before the loading and until its end, as the tables are read from it. The capture
    // is already in place, so complaints are caught.
    const SourceContent content;
    StaticDataLoader::LoadAllJson();
    EXPECT_THAT(lines, testing::IsEmpty());
    // The other direction: a table file whose class the loader does not know fails here.
    for (const auto& [table, ids] : tables) EXPECT_THAT(StaticDataLoader::classes, testing::Contains(table));
}

TEST_F(TablesContent, EveryTextThatIsAskedForExists) {
    const auto check = [&](const std::string& where, std::string_view word) {
        const std::string id(word);
        if (!id.starts_with("IDS_") || id.ends_with('_')) return;  // a prefix that code completes
        // For a numbered series it is enough that the first text exists: the id followed by "1".
        EXPECT_TRUE(Has("SDText", id) || Has("SDText", id + "1")) << where << ": " << id;  // or one of several
    };
    for (const Value& value : values)
        if (value.table != "SDText")
            for (const std::string_view word : Words(value.text)) check(value.table + " " + value.row, word);
    for (const std::string& path : FilesBelow(SOURCE_DIR "/content", {".prefab", ".scene"})) {
        const std::string layout = *ReadWholeFile(path);
        for (const std::string_view word : Words(layout)) check(path, word);
    }
    for (const std::string& path : FilesBelow(SOURCE_DIR "/src", {".h", ".cpp"})) {
        const std::string code = *ReadWholeFile(path);
        // In code a word counts only directly after a quotation mark. The first comparison keeps
        // the look back from leaving the text when a word starts the file.
        for (const std::string_view word : Words(code))
            if (word.data() != code.data() && word.data()[-1] == '"') check(path, word);  // else it is no text
    }
    // Reasons for a return to the login are shown as they come.
    for (const char* id : {Constant::NOT_IN_RANK, "AuthError", "InvalidVersion", "ServerMaintaining"})
        EXPECT_TRUE(Has("SDText", id)) << id;
}

TEST_F(TablesContent, TextsAreTranslatedAndTakeTheSameArguments) {
    // For each text id, one set of arguments per language. Sets ignore order and repetition, so
    // "{0} of {1}" agrees with "{1}: {0}", but not with "{0}".
    std::map<std::string, std::vector<std::set<std::string>>> texts;
    for (const Value& value : values) {
        if (value.table != "SDText") continue;
        auto& arguments = texts[value.row].emplace_back();  // "{0" and what stands behind a "|"
        for (const std::string_view word : Words(value.text))
            if (word.data() != value.text.data() && (word.data()[-1] == '{' || word.data()[-1] == '|'))
                arguments.emplace(word);
    }
    for (const auto& [id, columns] : texts) {
        // Three languages are needed. This must end the test, because the lines below would read
        // past the end if a column were missing.
        ASSERT_EQ(columns.size(), 3u) << id;
        EXPECT_EQ(columns[0], columns[1]) << id;
        EXPECT_EQ(columns[0], columns[2]) << id;
    }
}

// A column that is not in this list is not looked up, so a new column that holds ids needs an
// entry here.
TEST_F(TablesContent, RowsNameRowsThatExist) {
    // Columns of one name hold ids of one table, whatever table they stand in.
    const std::map<std::string, std::string> targets{
        {"AddBuffID", "SDBuff"},
        {"AddBuffId", "SDBuff"},
        {"AIUser", "SDAIGuider"},
        {"Audio", "SDAudioResource"},
        {"AuraEffectBuffId", "SDBuff"},
        {"AwardList", "SDAward"},
        {"BattleFirstMusicID", "SDAudioResource"},
        {"BattleId", "SDBattle"},
        {"BirthEffect", "SDEffect"},
        {"BlinkEffectID", "SDEffect"},
        {"BuffId", "SDBuff"},
        {"BulletId", "SDBullet"},
        {"BulletModelId", "SDEffect"},
        {"CidAdvanceUnlock", "SDHeroCard"},
        {"ClimbTower", "SDTower"},
        {"ContinueEffect", "SDEffect"},
        {"CritNumEffect", "SDEffect"},
        {"CrystalCardId", "SDHeroCard"},
        {"DeadEffectID", "SDEffect"},
        {"DeathEffect", "SDEffect"},
        {"DeathEffectID", "SDEffect"},
        {"DescriptionId", "SDAwardDescription"},
        {"EffectId", "SDEffect"},
        {"ExtralBulletID", "SDBullet"},
        {"HitEffectId", "SDEffect"},
        {"LansquenetCardId", "SDCard"},
        {"LightningEffect", "SDEffect"},
        {"LoginTheme", "SDAudioResource"},
        {"MainTheme", "SDAudioResource"},
        {"Operation1", "SDAISingleOperation"},
        {"Operation2", "SDAISingleOperation"},
        {"ParryEffectId", "SDEffect"},
        {"RandomCardID", "SDHeroCard"},
        {"RebornEffectID", "SDEffect"},
        {"RegionEffectId", "SDEffect"},
        {"RemoveEffect", "SDEffect"},
        {"SDAudioResource", "SDAudioResource"},
        {"SDAudioResourceIDList", "SDAudioResource"},
        {"SpawnCardID", "SDHeroCard"},
        {"SpawnEffectID", "SDEffect"},
        {"SpellEffect_id", "SDEffect"},
        {"SubstrateId", "SDHeroCard"},
        {"SummonCardId", "SDHeroCard"},
        {"SwitchEffectID", "SDEffect"},
        {"TanlentId", "SDTalentTree"},
        {"TargetEffectId", "SDEffect"},
        {"TriEffect", "SDEffect"},
        {"UserCardId", "SDCard"},
        {"WaveList", "SDTowerWave"},
        {"ZH_CN", "SDAudioResource"},  // of SDDub; SDText is passed over
        {"ZH_TW", "SDAudioResource"},
    };
    for (const Value& value : values) {
        if (value.table == "SDText") continue;
        const std::string where = value.table + " " + value.row + " " + value.column + " " + value.text;
        // An empty text names nothing and passes; any other must be an id as a whole.
        if (const auto target = targets.find(value.column); target != targets.end() && !value.text.empty()) {
            EXPECT_TRUE(Has(target->second, value.text)) << where;
        }
        // Skills are found in any column, also inside longer texts. The part before the first "_"
        // is the table: SkillCrit_1001 must be a row of SkillCrit.
        for (const std::string_view word : Words(value.text))
            if (word.starts_with("Skill") && word.find('_') != word.npos) {
                EXPECT_TRUE(Has(std::string(word.substr(0, word.find('_'))), std::string(word))) << where;
            }
    }
    for (const std::string& id : tables["SDCard"])
        EXPECT_TRUE(Has("SDHeroCard", id) != Has("SDSkillCard", id)) << "card " << id;
}

TEST_F(TablesContent, EveryCardStandsInAllItsTables) {
    std::set<std::string> collected, brought{"7"};  // this one comes with a lesson
    for (const Value& value : values) {
        if (value.column == "AllCardsId") collected.insert(value.text);
        if (value.table == "SDGradeCard" && value.column.ends_with("Cards")) brought.insert(value.text);
        if (value.table == "SDSkillTalent" && value.column == "TalentType" && value.text == "1") {
            EXPECT_TRUE(Has("SDTalentProperty", value.row)) << "talent " << value.row;
        }
    }
    // Fails both for a collected card that no grade brings and for a brought card that is not in
    // the collection.
    EXPECT_THAT(brought, testing::ContainerEq(collected));
    // Together with the check that each card has a hero or skill row, this keeps hero rows and
    // cards in step.
    for (const std::string& id : tables["SDHeroCard"]) EXPECT_TRUE(Has("SDCard", id)) << "card " << id;
    EXPECT_THAT(tables["SDSkillTalent"], testing::ContainerEq(tables["SDTalentTree"]));
}

// Sounds, effects and constants that no table names, only code does.
TEST_F(TablesContent, WhatCodeNamesExists) {
    for (const char* id : {Constant::GAME_WIN_MUSIC_ID, Constant::GAME_LOSE_MUSIC_ID, Constant::BOX_OPEN_MUSIC_ID,
                           Constant::NEW_CARD_MUSIC_ID, Constant::ROTATE_CARD_MUSIC_ID, Constant::UPDATE_CARD_MUSIC_ID,
                           "136", "138", "139", "Audio_Countdown_1", "Audio_ten_extract", "Audio_ten_extract_bingo"})
        EXPECT_TRUE(Has("SDAudioResource", id)) << id;
    for (const char* id :
         {Constant::BUILDING_UPGRADE_EFFECT, Constant::SELECT_EFFECT, "1116", "1193", "1194", "1214", "1215", "1247"})
        EXPECT_TRUE(Has("SDEffect", id)) << id;

    std::map<std::string, std::string> constants;
    for (const Value& value : values)
        if (value.table == "SDConstant") constants[value.row] = value.text;
    // Two steps: code names the constant, and the constant's value names the effect. A constant
    // that is missing reads as an empty text.
    for (const char* id :
         {Constant::MISS_EFFECT_ID, Constant::UPGRADE_EFFECT, Constant::BREAK_EFFECT_ID, Constant::GOLD_EFFECT_ID,
          Constant::GOLD_NUM_EFFECT_ID, Constant::SUCK_BLOOD_EFFECT, Constant::SKILL_RANGE_EFFECT})
        EXPECT_TRUE(Has("SDEffect", constants[id])) << id;
    for (const char* id : {Constant::GUIDE_1_BATTLEID, Constant::TOWER_CLIMB_SIMPLE, Constant::TOWER_CLIMB_DIFFICULT,
                           Constant::TOWER_CLIMB_NIGHTMARE})
        EXPECT_TRUE(Has("SDBattle", constants[id])) << id;
    // These values are not looked up as ids here, so it is enough that they are there and not
    // empty.
    for (const char* id :
         {"RES_VERSION", Constant::SKILL_SPEEDUP_ID, Constant::SKILL_STAY_ID, "FlyingTime", "Count_Gold_01",
          "Count_Gold_02", "Count_Gold_03", "Count_Gold_04", "Count_Jewel_01", "Count_Jewel_02", "Count_Jewel_03",
          "Count_Jewel_04", "maxMatchTipCellCnt", "VS_ANIM_TIME", "MainUILockedColor"})
        EXPECT_FALSE(constants[id].empty()) << id;
}

TEST_F(TablesContent, PicturesExist) {
    std::set<std::string> sprites;
    for (const std::string& path : FilesBelow(SOURCE_DIR "/content/sprites", {".sprites"})) {
        std::istringstream lines(*ReadWholeFile(path));
        // The picture's name ends at the first space, "=" or "("; a line without any of them is
        // taken whole.
        for (std::string line; std::getline(lines, line);) sprites.insert(line.substr(0, line.find_first_of(" =(")));
    }
    // Columns that hold picture names, in whatever table they stand. A new one must be added here
    // to be checked.
    const std::set<std::string> columns{"ArmorType", "AttackType", "BuffIcon", "Face",         "Frame",    "GradeIcon",
                                        "HeroIcon",  "Icon",       "IconName", "PortraitIcon", "Portrait", "ShowAward"};
    const std::set<std::string> others{"SDBattleGuide Frame", "SDBox Icon"};  // a frame of the battle, a model
    for (const Value& value : values) {
        if (value.text.empty() || !columns.contains(value.column)) continue;
        if (others.contains(value.table + " " + value.column)) continue;
        EXPECT_TRUE(sprites.contains(value.text)) << value.table << " " << value.row << ": " << value.text;
    }
    for (const std::string& path : FilesBelow(SOURCE_DIR "/content/Prefab/Character", {".prefab"})) {
        // Layouts are searched as plain text; a word counts as a picture if it starts with
        // "figure_".
        const std::string layout = *ReadWholeFile(path);
        for (const std::string_view word : Words(layout))
            if (word.starts_with("figure_")) {
                EXPECT_TRUE(sprites.contains(std::string(word))) << path << ": " << word;
            }
    }
}

TEST(BattleContent, CanBeFought) {
    const SourceContent content;
    StaticDataLoader::LoadAllJson();
    for (const SDBattle& battle : SDBattle::GetDataList()) {
        SCOPED_TRACE("SDBattle " + battle.Id);
        // Must end the test when it fails, since the next line reads the first entry.
        ASSERT_FALSE(battle.Round.empty());
        EXPECT_EQ(battle.Round[0], 0);  // else gold, places and waves stay at 0 until the first entry counts
        // The lists run in parallel: with Round [0,3], each of them needs two entries, one for the
        // rounds from 0 and one for those from 3.
        for (const auto* list : {&battle.SpawnTime, &battle.GoldPerSecond, &battle.MaxPopulation})
            EXPECT_EQ(list->size(), battle.Round.size());
        EXPECT_GE(battle.LastRoundWaitTime, 100);  // else the last wave never comes
        EXPECT_TRUE(LoadText("PathData/" + battle.ScenePath, ".txt"));
    }
    for (const SDHeroCard& card : SDHeroCard::GetDataList()) {
        // These two kinds are exempt from the demands on fighting units below.
        if (card.CardType == "crystal" || card.CardType == "virtual") continue;
        SCOPED_TRACE("SDHeroCard " + card.Id);
        EXPECT_GT(card.HpFull, 0);
        EXPECT_GT(card.WalkSpeed, 0);
        EXPECT_GT(card.AttackDistance, 0);
        EXPECT_GT(card.Cost, 0);  // what costs nothing cannot be built
        EXPECT_FALSE(card.BulletId.empty());
    }
}

}  // namespace
}  // namespace ZQ
