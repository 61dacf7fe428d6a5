// The program that puts content/ into the streaming folder.

#include <gmock/gmock.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdlib>
#include <filesystem>

#include "base/files.h"

namespace {

namespace fs = std::filesystem;
using Files = std::vector<std::pair<std::string, std::string>>;

// Runs the built program through the shell on a small content folder and judges it by its exit
// code, its messages and the files it leaves. The process id in the folder's name keeps test
// processes that run side by side apart.
class Pack : public testing::Test {
protected:
    Pack() : folder(testing::TempDir() + "pack" + std::to_string(getpid())) {}
    int Run(const Files& files) {
        // Content is written anew for each run while the streaming folder stays, so a second run
        // in one test has to bring the results of the first up to date.
        fs::remove_all(folder + "/content");
        for (const auto& [name, text] : files) ZQ::WriteWholeFile(folder + "/content/" + name, text);
        const std::string command =
            "'" BINARY_DIR "/pack' " + folder + "/content " + folder + "/streaming 2> " + folder + "/faults";
        const int status = std::system(command.c_str());
        faults = ZQ::ReadWholeFile(folder + "/faults").value_or("");
        // system() returns a wait status, from which the exit code has to be taken.
        return WEXITSTATUS(status);
    }
    std::string Streamed(const std::string& bundle) {
        // The word "none" stands for a missing file, which would otherwise look like an empty one.
        return ZQ::ReadWholeFile(folder + "/streaming/" + bundle).value_or("none");
    }
    ~Pack() override { fs::remove_all(folder); }

    std::string folder, faults;
};

TEST_F(Pack, PutsFilesUnderTheirBundlesNamesAndFollowsChanges) {
    const Files files = {
        {"scene/Main.scene", "<scene/>"},
        {"StaticData/SDText.json", "[]"},
        {"settings.txt", ""},
        {"clips/window.xml", "<clips/>"},
        {"Prefab/Cell.prefab", "<node name='Cell'/>"},
        {"Prefab/Row.prefab", "<node name='Row'><use template='Prefab/Cell'/></node>"},
        {"Prefab/List.prefab", "<window name='List' clips='window'><use template='Prefab/Row'/></window>"},
    };
    ASSERT_EQ(Run(files), 0) << faults;
    EXPECT_EQ(Streamed("prefabs/staticdata/sdtext.json"), "[]");
    EXPECT_EQ(Streamed("scene/Main.scene"), "<scene/>");
    // A line holds a bundle and then all that it needs, also indirectly: the list names only the
    // row, yet the cell that the row uses is there too. The cell needs nothing and has no line.
    EXPECT_EQ(
        Streamed("StreamingAssets"),
        "prefabs/prefab/list.prefab,prefabs/clips/window.xml,prefabs/prefab/cell.prefab,prefabs/prefab/row.prefab\n"
        "prefabs/prefab/row.prefab,prefabs/prefab/cell.prefab\n");
    // The scene is absent from the new content, so its streamed copy has to go as well.
    ASSERT_EQ(Run({{"StaticData/SDText.json", "[1]"}}), 0) << faults;
    EXPECT_EQ(Streamed("prefabs/staticdata/sdtext.json"), "[1]");
    EXPECT_EQ(Streamed("scene/Main.scene"), "none");
}

TEST_F(Pack, StopsAtFaultsAndNamesTheirPlace) {
    // The place is part of what is expected: a wrong root name counts at the line where its
    // element begins, a ring at the use that enters it, and a sprite defined twice at its second
    // definition.
    const struct {
        Files files;
        std::string fault;
    } cases[] = {
        {{{"a/One.txt", ""}, {"A/one.txt", ""}}, "content/a/One.txt:1: differs only in case"},
        {{{"Cell.prefab", "<node\n name='cell'/>"}}, "content/Cell.prefab:1: its root is named \"cell\""},
        {{{"Cell.prefab", "<node name='Cell'>\n<use template='Gone'/></node>"}},
         "content/Cell.prefab:2: there is no Gone"},
        {{{"A.prefab", "<node name='A'>\n<use template='B'/></node>"},
          {"B.prefab", "<node name='B'><use template='A'/></node>"}},
         "content/A.prefab:2: a ring"},
        {{{"A.prefab", "<node name='A'>\n<knob></node>"}}, "content/A.prefab:2: "},
        {{{"sprites/a.sprites", "x = 10x10"}, {"sprites/b.sprites", "\nx = 20x20"}}, "sprites/b.sprites:2: "},
    };
    for (const auto& each : cases) {
        EXPECT_EQ(Run(each.files), 1);
        EXPECT_THAT(faults, testing::HasSubstr(each.fault));
    }
    // The same sprite name in both files is no fault here, unlike in a.sprites and b.sprites
    // above.
    EXPECT_EQ(Run({{"sprites/a.sprites", "x = 10x10"}, {"sprites/a_En.sprites", "x = 20x20"}}), 0) << faults;
}

TEST_F(Pack, LeavesOtherFoldersAlone) {
    // A file that the program did not write makes it give up with 1 before it touches that file.
    ZQ::WriteWholeFile(folder + "/streaming/letters", "mine");
    EXPECT_EQ(Run({{"settings.txt", ""}}), 1);
    EXPECT_EQ(Streamed("letters"), "mine");
}

}  // namespace
