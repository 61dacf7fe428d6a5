// Updates against a server that is a map of addresses: what arrives, and what stays when something goes wrong.

#include "data/version_mgr.h"

#include <gmock/gmock.h>

#include <deque>
#include <fstream>
#include <map>

#include "base/file_helper.h"
#include "base/log.h"
#include "base/md5.h"
#include "data/downloader.h"
#include "full_disk.h"
#include "killed_child.h"
#include "temp_home.h"

namespace ZQ {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

using Files = std::map<std::string, std::string>;

// Holds requests in a queue until a test calls Answer, so the test decides when replies come and
// can change the files between them. What it was asked and told is recorded for comparison.
class Server : public Downloader {
public:
    // Puts a version there; its files lie in the folder named like it.
    void Publish(const std::string& version, const Files& content) {
        // Writes one line of path, MD5 and version for each file, then the version itself with
        // 12.0. One file "prefabs/a" in 1.1 gives "prefabs/a,<md5>,1.1" and the last line
        // "1.1,12.0".
        std::string list;
        for (const auto& [path, text] : content) {
            files[Str("http://s/", version, "/", path)] = text;
            list += Str(path, ",", Md5Hex(text), ",", version, "\n");
        }
        files[Str("http://s/", version, "/VersionFile.txt")] = list + version + ",12.0";
    }

    void Download(const std::string& url, Callback finished, float delay) override {
        asked.push_back(delay > 0 ? Str(url.substr(9), " after ", delay) : url.substr(9));
        _waiting.emplace_back(url, std::move(finished));
    }
    void ShowNote(const std::string& textID) override { notes.push_back(textID); }
    void ForgetAssets() override { ++forgotten; }

    // Answers that many requests.
    void Answer(int count = 1000) {
        // The count also covers requests that arrive while answering. It therefore bounds an
        // update that keeps asking for a file it can't get.
        for (; count > 0 && !_waiting.empty(); --count) {
            // The request leaves the queue before its callback runs, because the callback may call
            // Download and add to the same queue.
            const auto [url, finished] = std::move(_waiting.front());
            _waiting.pop_front();
            const auto file = files.find(url);
            // An unknown address is answered with nullptr, which stands for a failed download.
            // Otherwise the callback gets a pointer into the map, so the text is read as it is now
            // and not as it was when asked for.
            finished(file == files.end() ? nullptr : &file->second);
        }
    }

    Files files;
    std::vector<std::string> asked, notes;
    int forgotten = 0;

private:
    std::deque<std::pair<std::string, Callback>> _waiting;
};

class Updates : public testing::Test {
protected:
    // The packaged folder lies inside the temporary home and holds one file, so that tests can
    // tell a downloaded "prefabs/a" from the one the game falls back to.
    Updates() {
        SetSetting("streaming", HomePath() + "/packaged");
        WriteWholeFile(StreamingPath() + "/prefabs/a", "packaged");
        Start();
    }
    ~Updates() override {
        versions.reset();
        SetSetting("streaming", "");
    }

    // Acts like a restart of the program: the old manager is destroyed before a new one reads what
    // is on disk. The server lives on with its waiting requests, so answers to the old manager can
    // still come in.
    void Start() {
        versions.reset();
        versions = std::make_unique<VersionMgr>(server);
        versions->LoadVersionFile();
        versions->InitVersion();
        versions->OnUpdateFinished = [this] { ++finished; };
        versions->OnUpdateFailed = [this] { ++failed; };
    }
    // Clears the record first, so that a test sees what this update alone has asked for. It
    // answers until the queue is empty or a thousand requests are done.
    void Update(const std::string& version) {
        server.asked.clear();
        versions->StartDownload("http://s/" + version);
        server.Answer();
    }
    static std::string Read(const std::string& bundle) { return ReadWholeFile(BundleFile(bundle)).value_or("none"); }
    static std::string VersionFile() { return ReadWholeFile(PersistentPath() + "/VersionFile.txt").value_or("none"); }

    TempHome home;
    std::vector<std::string> logged;
    // Stands after the vector it writes to, since members are destroyed in reverse order and the
    // capture must end before its lines do.
    LogCapture log{[this](std::string_view line) { logged.emplace_back(line); }};
    Server server;
    std::unique_ptr<VersionMgr> versions;
    int finished = 0, failed = 0;
};

TEST(VersionFile, IsReadLineByLine) {
    const LogCapture quiet([](std::string_view) {});
    struct Case {
        std::string text, written;
        bool isGood = true;
    };
    // The rows show in turn: a plain file; a byte order mark, blank lines and a fourth field that
    // are dropped; a path listed twice, where the later line wins, and 12.0 put in for a second
    // number left out.
    for (const Case& test : std::vector<Case>{
             {"p,m,v\nq/r,n,w\n1.2,12.0", "p,m,v\nq/r,n,w\n1.2,12.0"},
             {"\xEF\xBB\xBF\np,m,v,x\n\n1.2,11.0", "p,m,v\n1.2,11.0"},
             {"p,m,v\nq,n,w\np,o,v\n1.2", "p,o,v\nq,n,w\n1.2,12.0"},
             {"1.2", "1.2,12.0"},
             {"p,m,v\n", "p,m,v\n0.0,12.0", false},
             {"p,m,v\nq,n\nr,o,w\n1.2,12.0", "p,m,v\n0.0,12.0", false},
             {"", "0.0,12.0", false},
             {"<html>Sorry</html>", "<html>Sorry</html>,12.0", false},
             {"404 not found", "404 not found,12.0", false},
             {"/etc/x,m,v\n../x,m,v\na/../../x,m,v\na\\x,m,v\na//x,m,v\nUserinfo.txt,m,v\nUserinfo.txt/x,m,v\na/"
              "x.txt,m,v\n"
              "1.2,12.0",
              "a/x.txt,m,v\n1.2,12.0"},
         }) {
        VersionFileModel model;
        // The model is compared after a refusal too: lines read before the bad one stay, later
        // ones don't, and without a version line the version is 0.0. In the last row unacceptable
        // paths are skipped one by one, and the file still counts as good.
        EXPECT_EQ(VersionHelper::ParseVersionFile(test.text, model), test.isGood) << test.text;
        EXPECT_EQ(VersionHelper::ConvertVersionFileToString(model), test.written);
    }
}

TEST_F(Updates, BringWhatHasChanged) {
    EXPECT_FALSE(versions->CheckFileIsInVersionFile("prefabs/a"));
    server.Publish("1.1", {{"prefabs/a", "a1"}, {"prefabs/staticdata/sdtext.json", "t1"}, {"x/y/z", "z1"}});
    Update("1.1");
    EXPECT_EQ(finished, 1);
    EXPECT_EQ(server.forgotten, 1);
    EXPECT_EQ(Read("prefabs/a"), "a1");
    EXPECT_EQ(Read("x/y/z"), "z1");
    EXPECT_EQ(VersionFile(), server.files["http://s/1.1/VersionFile.txt"]);
    // The folder and the ending are cut off, so "prefabs/staticdata/sdtext.json" is listed as
    // "sdtext".
    EXPECT_THAT(versions->GetStaticDataInDownloadPath(), ElementsAre("sdtext"));

    // Only the changed file is asked for, in the folder of its version; others stay where they were.
    server.Publish("1.2", {{"prefabs/a", "a2"}, {"prefabs/staticdata/sdtext.json", "t1"}});
    Update("1.2");
    // The list now names 1.2 for sdtext.json too, but its MD5 is the same, so it isn't fetched.
    // The sum decides, not the version beside it.
    EXPECT_THAT(server.asked, ElementsAre("1.2/VersionFile.txt", "1.2/prefabs/a"));
    EXPECT_EQ(versions->resVersion(), "1.2");
    EXPECT_EQ(Read("prefabs/a"), "a2");
    EXPECT_EQ(Read("x/y/z"), "none") << "no longer listed";

    Update("1.2");
    EXPECT_THAT(server.asked, ElementsAre("1.2/VersionFile.txt"));
    // With nothing to fetch after the list, progress stays at 0.3, yet the update counts as
    // finished.
    EXPECT_FLOAT_EQ(versions->progress(), 0.3f);
    EXPECT_EQ(finished, 3);

    Start();
    EXPECT_EQ(versions->resVersion(), "1.2");
    EXPECT_EQ(Read("prefabs/a"), "a2");
    // The stored list still names the file with the right sum. The next update must notice that
    // the file itself is gone and fetch it, even though the version hasn't changed.
    std::filesystem::remove(PersistentPath() + "/prefabs/a");
    EXPECT_EQ(Read("prefabs/a"), "packaged");
    Update("1.2");
    EXPECT_EQ(Read("prefabs/a"), "a2");
    EXPECT_THAT(server.notes, IsEmpty());
}

TEST_F(Updates, GoOnUntilAllHasArrivedWhole) {
    server.Publish("1.1", {{"prefabs/a", "a1"}, {"prefabs/b", "b1"}});
    Update("1.1");
    server.Publish("1.2", {{"prefabs/a", "a2"}, {"prefabs/b", "b2"}});
    const Files good = server.files;
    // A web page in place of the list, and a file whose text doesn't fit its MD5: both arrive, so
    // only a look at their content can tell that they are wrong.
    server.files["http://s/1.2/VersionFile.txt"] = "<html>\n<body>Sorry, we are closed</body>\n</html>";
    server.files["http://s/1.2/prefabs/b"] = "b2, damaged";

    server.asked.clear();
    versions->StartDownload("http://s/1.2");
    // Two bad lists are answered, each followed by a new request after one second and a note to
    // the player. A third request for the list is then waiting.
    server.Answer(2);
    EXPECT_THAT(server.notes, ElementsAre("IDS_Update_Interrupted", "IDS_Update_Interrupted"));
    server.files["http://s/1.2/VersionFile.txt"] = good.at("http://s/1.2/VersionFile.txt");
    server.files.erase("http://s/1.2/prefabs/a");
    // The list is good now and leads to the request for a, which fails and is asked for again.
    // Files come one after another: b isn't asked for until a has arrived.
    server.Answer(2);
    server.files["http://s/1.2/prefabs/a"] = "a2";
    server.Answer(2);
    // Progress already reads 1 while b is still to come whole, so it can't be taken as a sign that
    // the update is done.
    EXPECT_FLOAT_EQ(versions->progress(), 1);
    EXPECT_THAT(server.asked,
                ElementsAre("1.2/VersionFile.txt", "1.2/VersionFile.txt after 1", "1.2/VersionFile.txt after 1",
                            "1.2/prefabs/a", "1.2/prefabs/a after 1", "1.2/prefabs/b", "1.2/prefabs/b after 1"));

    // Until the end, the game has the old files, whether it goes on or starts again.
    EXPECT_EQ(Read("prefabs/a"), "a1");
    Start();
    EXPECT_EQ(Read("prefabs/a"), "a1");
    // The retry for b still waits with a callback from the destroyed manager. Calling it must do
    // no harm and must not count as a finished update.
    server.Answer();  // to the one before, which is gone
    EXPECT_EQ(finished, 1);

    server.files = good;
    Update("1.2");
    // The a that arrived before the restart was kept aside and its sum still fits, so b is the one
    // file left to fetch.
    EXPECT_THAT(server.asked, ElementsAre("1.2/VersionFile.txt", "1.2/prefabs/b"));
    EXPECT_EQ(Read("prefabs/a") + Read("prefabs/b"), "a2b2");
}

TEST_F(Updates, TakeThePlaceOfTheOneBefore) {
    server.Publish("1.1", {{"prefabs/a", "a1"}});
    server.Publish("1.2", {{"prefabs/a", "a2"}});
    versions->StartDownload("http://s/1.1");
    // Delivers the list of 1.1 and leaves its request for a in the queue. Update then answers that
    // one as well, and it must neither finish the old update nor put "a1" in place.
    server.Answer(1);
    Update("1.2");
    EXPECT_EQ(finished, 1);
    EXPECT_EQ(Read("prefabs/a"), "a2");
}

TEST_F(Updates, EndWhenTheDiskIsFull) {
    server.Publish("1.1", {{"prefabs/a", "a1"}});
    Update("1.1");
    const std::string before = VersionFile();
    server.Publish("1.2", {{"prefabs/a", "a2"}, {"prefabs/b", std::string(1000, 'b')}});
    {
        // The file b has 1000 bytes, twice the number given here, so the update can't store it.
        // The block ends the shortage before the second try.
        const FullDisk disk(500);
        Update("1.2");
    }
    EXPECT_EQ(finished, 1);
    // A full disk ends the update at once with a single note, unlike a failed download, which is
    // tried again.
    EXPECT_EQ(failed, 1);
    EXPECT_THAT(server.notes, ElementsAre("IDS_Update_Not_Stored"));
    EXPECT_EQ(Read("prefabs/a"), "a1");
    EXPECT_EQ(VersionFile(), before);
    Update("1.2");
    EXPECT_EQ(finished, 2);
    EXPECT_EQ(Read("prefabs/a"), "a2");
}

TEST_F(Updates, LeaveOldOrNewFilesWhenKilled) {
    Files old, changed;
    for (const char* name : {"a", "b", "c", "d", "e"}) {
        old[Str("prefabs/", name)] = Str("old ", name);
        changed[Str("prefabs/", name)] = Str("new ", name);
    }
    server.Publish("1.1", old);
    server.Publish("1.2", changed);
    // The first function brings the old version, the second is the update that gets killed, and
    // the third looks at what is left.
    KillAtEveryMoment([&] { Update("1.1"); }, [&] { Update("1.2"); },
                      [&] {
                          Start();
                          // The version read at the start tells which set must be there in full. A
                          // mix, such as a new "a" beside an old "b", fails in either case.
                          const bool isNew = versions->resVersion() == "1.2";
                          for (const auto& [path, text] : isNew ? changed : old) EXPECT_EQ(Read(path), text);
                      });
}

TEST_F(Updates, GoWithAnotherMajorVersion) {
    EXPECT_EQ(VersionMgr::GetBigVersionNum("12.0"), "12");
    // The major version is what stands before the dot. Without a dot there is no answer, rather
    // than the whole text.
    EXPECT_EQ(VersionMgr::GetBigVersionNum("12"), std::nullopt);
    server.Publish("1.1", {{"prefabs/a", "a1"}});
    Update("1.1");
    for (const char* name : {"Userinfo", "Gate", "GameSetting"}) FileHelper::WriteFile("", FileHelper::GetPath(name));
    versions->DeleteABsInPersistentFile();
    std::vector<std::string> left;
    // A directory is listed in no fixed order, hence the comparison without order. Userinfo and
    // Gate outlive the deletion; GameSetting, the version file and the downloaded files do not.
    for (const auto& entry : std::filesystem::directory_iterator(PersistentPath()))
        left.push_back(entry.path().filename());
    EXPECT_THAT(left, testing::UnorderedElementsAre("Userinfo.txt", "Gate.txt"));
    EXPECT_EQ(Read("prefabs/a"), "packaged");
    EXPECT_FALSE(versions->CheckFileIsInVersionFile("prefabs/a"));
}

}  // namespace
}  // namespace ZQ
