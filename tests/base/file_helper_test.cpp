/*
 * Checks how the game keeps its files: text files with their byte order mark and line feeds, the
 * log file, the folder for user data and LZMA packing. The fixture gives each test a temporary
 * home and counts logged messages, so tests can also demand that something passes silently.
 * Several tests break a write or a read midway and then require that the earlier content is still
 * whole.
 */
#include "base/file_helper.h"

#include <gtest/gtest.h>
#include <pwd.h>
#include <unistd.h>

#include <cstdlib>
#include <optional>

#include "base/compress_helper.h"
#include "base/log.h"
#include "base/zq_logger.h"
#include "full_disk.h"
#include "killed_child.h"
#include "temp_home.h"

namespace ZQ {
namespace {

// The order of the members matters: home must stand before path is worked out from it, and logged
// must exist before capture, whose callback counts into it.
struct LocalFiles : testing::Test {
    const TempHome home;
    const std::string path = FileHelper::GetPath("GameSetting");
    int logged = 0;
    LogCapture capture{[this](std::string_view) { ++logged; }};
};

TEST_F(LocalFiles, TextsKeepTheirForm) {
    EXPECT_EQ(path, PersistentPath() + "/GameSetting.txt");
    // A missing file reads as empty text and logs nothing, as the count at the end of this test
    // confirms.
    EXPECT_EQ(FileHelper::ReadFile(path), "");
    EXPECT_TRUE(FileHelper::WriteFile("{}", path));
    // ReadWholeFile shows the raw bytes: WriteFile puts a byte order mark in front and a line feed
    // behind. ReadFile drops the mark but keeps the line feed.
    EXPECT_EQ(ReadWholeFile(path), "\xEF\xBB\xBF{}\n");
    EXPECT_EQ(FileHelper::ReadFile(path), "{}\n");

    const std::string lines = FileHelper::GetPath("Lines");
    FileHelper::WriteFileAppend("a", lines);
    FileHelper::WriteFileAppend("b", lines);
    EXPECT_EQ(FileHelper::ReadFile(lines), "a\nb\n");
    // The source is missing, so the copy must fail before it touches the target.
    EXPECT_FALSE(FileHelper::Copy(FileHelper::GetPath("Nothing"), lines));
    EXPECT_EQ(FileHelper::ReadFile(lines), "a\nb\n");
    EXPECT_TRUE(FileHelper::Copy(path, lines));
    EXPECT_EQ(FileHelper::ReadFile(lines), "{}\n");
    // The second call finds no file and still reports success.
    EXPECT_TRUE(FileHelper::DeleteFile(lines) && FileHelper::DeleteFile(lines));

    FileHelper::WriteFile("old", FileHelper::GetPath("ZQLog"));
    ZQLogger::Init();
    EXPECT_FALSE(FileHelper::FileExist(FileHelper::GetPath("ZQLog")));
    EXPECT_EQ(logged, 0);
}

TEST_F(LocalFiles, AreWrittenOnlyWhileTheirSwitchIsOn) {
    const std::string log = FileHelper::GetPath("ZQLog");
    const auto tell = [](const char* line) {
        ZQLogger::Write(line);
        ZQLogger::AddLogToScreen(line);
    };
    tell("unheard");
    EXPECT_FALSE(FileHelper::FileExist(log));
    EXPECT_TRUE(ZQLogger::logs().empty());
    ZQLogger::_enablWrite = ZQLogger::enableShow = true;
    tell("heard");
    // The switches are static and would stay on for the tests that follow.
    ZQLogger::_enablWrite = ZQLogger::enableShow = false;
    EXPECT_EQ(FileHelper::ReadFile(log), "heard\n");
    EXPECT_EQ(ZQLogger::logs(), std::vector<std::string>{"heard"});

    FileHelper::WriteFile("old", path);
    FileHelper::_enableWrite = false;
    FileHelper::WriteFileAppend("more", log);
    FileHelper::WriteFile("new", path);
    FileHelper::_enableWrite = true;
    EXPECT_EQ(FileHelper::ReadFile(log), "heard\n");
    // With writing switched off, WriteFile still removes the old file, whereas WriteFileAppend
    // leaves its file as it was.
    EXPECT_FALSE(FileHelper::FileExist(path));
}

TEST(UserData, LiesInTheHomeThatTheSystemNamesWhenTheEnvironmentNamesNone) {
    const char* names[] = {"XDG_DATA_HOME", "HOME"};
    // An empty optional marks a variable that was not set, as distinct from one set to empty text.
    // The value is copied because the pointer from getenv may not outlast unsetenv.
    std::optional<std::string> before[2];
    for (int i = 0; i < 2; ++i) {
        if (const char* value = std::getenv(names[i])) before[i] = value;
        unsetenv(names[i]);
    }
    EXPECT_EQ(UserDataPath(), std::string(getpwuid(getuid())->pw_dir) + "/.local/share/toy-theatre");
    for (int i = 0; i < 2; ++i)
        if (before[i]) setenv(names[i], before[i]->c_str(), 1);
}

TEST_F(LocalFiles, AFailedReadIsNoFile) {
    EXPECT_EQ(ReadWholeFile("/proc/self/mem"), std::nullopt);  // opens, but nothing lies at its beginning
    EXPECT_EQ(ReadWholeFile("/dev/null"), "");
}

TEST_F(LocalFiles, AFullDiskLeavesTheOldFile) {
    FileHelper::WriteFile("old", path);
    {
        // The block ends the shortage before the old file is looked at.
        const FullDisk disk(100);
        EXPECT_FALSE(FileHelper::WriteFile(std::string(1000, 'x'), path));
    }
    EXPECT_EQ(logged, 1);
    EXPECT_EQ(FileHelper::ReadFile(path), "old\n");
    // The new text is gathered under this second name, and a failed write must not leave it
    // behind.
    EXPECT_FALSE(FileHelper::FileExist(path + ".new"));
}

TEST_F(LocalFiles, AKilledProgramLeavesTheOldFileOrTheNewOne) {
    const std::vector<std::string> files{path, FileHelper::GetPath("Userinfo")};
    // The texts differ in letter and length, so a cut or mixed file equals neither of them.
    const std::string old(200'000, 'o'), changed(300'000, 'c');
    const auto write = [&](const std::string& text) {
        for (const std::string& file : files) FileHelper::WriteFile(text, file);
    };
    KillAtEveryMoment([&] { write(old); }, [&] { write(changed); },
                      [&] {
                          for (const std::string& file : files) {
                              const std::string text = FileHelper::ReadFile(file);
                              // Each file is judged alone: a kill between the two writes leaves
                              // the first one new and the second one old.
                              EXPECT_TRUE(text == old + "\n" || text == changed + "\n") << text.size() << " bytes";
                          }
                      });
}

TEST_F(LocalFiles, CompressedFilesComeBackWhole) {
    const std::string packed = path + ".lzma";
    std::string content(100, 'a');
    FileHelper::WriteAllBytes(path, content);
    ASSERT_TRUE(CompressHelper::CompressFileLZMA(path, packed));
    // The last eight of these bytes are the unpacked length, lowest byte first: 0x64 is the 100
    // letters of content. The string needs its explicit size because it contains zero bytes.
    EXPECT_EQ(ReadWholeFile(packed)->substr(0, 13), std::string("\x5D\0\0\x40\0\x64\0\0\0\0\0\0\0", 13));
    ASSERT_TRUE(CompressHelper::DecompressFileLZMA(packed, path));
    EXPECT_EQ(ReadWholeFile(path), content);

    for (unsigned i = 0; i < 300000; ++i) content += static_cast<char>(i * i >> 7);
    FileHelper::WriteAllBytes(path, content);
    ASSERT_TRUE(CompressHelper::CompressFileLZMA(path, packed));
    ASSERT_TRUE(CompressHelper::DecompressFileLZMA(packed, path));
    EXPECT_EQ(ReadWholeFile(path), content);
    EXPECT_EQ(logged, 0);

    const std::string good = *ReadWholeFile(packed);
    std::string damaged = good, negative = good;
    damaged[good.size() / 2] ^= 0x55;
    // Keeps the changed byte as the last one, so the data is both altered and cut short.
    damaged.resize(good.size() / 2 + 1);
    // Eight bytes of 0xFF in the length field make -1 as a signed number.
    std::fill_n(negative.begin() + 5, 8, '\xFF');
    for (const std::string& bad : {damaged, negative, good.substr(0, 12)}) {
        FileHelper::WriteAllBytes(packed, bad);
        EXPECT_FALSE(CompressHelper::DecompressFileLZMA(packed, path));
        // A failed unpacking must leave the target file with its earlier content.
        EXPECT_EQ(ReadWholeFile(path), content);
    }
    EXPECT_EQ(logged, 3);
}

}  // namespace
}  // namespace ZQ
