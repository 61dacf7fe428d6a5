// Updates of the running game, from a folder that a web server on this machine shows.

#include <mutex>

#include "base/compress_helper.h"
#include "base/file_helper.h"
#include "base/md5.h"
#include "data/asset_bundle_config.h"
#include "data/ids_helper.h"
#include "data/static_data_loader.h"
#include "data/version_mgr.h"
#include "engine/host.h"
#include "full_disk.h"
#include "game/account/login_controller.h"
#include "game/core/assets/hot_update_mgr.h"
#include "game/core/assets/maint_mobile_res_mgr.h"
#include "game/core/ui/ui_manager.h"
#include "http_answerer.h"
#include "net/net_host.h"
#include "patience.h"
#include "running_game.h"

namespace ZQ {
namespace {

using engine::Node;

// One table and one layout: an update has to reach both the loaded data and the windows opened
// afterwards.
constexpr const char* text = "prefabs/staticdata/sdtext.json";
constexpr const char* layout = "prefabs/prefab/ui/loginui/resupdatebox.prefab";

// Runs the game against a small web server that answers from the folder "server" below HomePath().
// A test publishes a version there, begins the update, lets frames pass until something is seen or
// logged, and then compares what the player would see.
class HotUpdate : public RunningGame {
protected:
    HotUpdate() { SetSetting("verbose", "1"); }
    ~HotUpdate() override {
        ForgetSetting("verbose");
        // The downloaded files have to go before the tables are loaded again, or the new text
        // would be read once more.
        std::filesystem::remove_all(PersistentPath());
        StaticDataLoader::LoadAllJson();  // other tests want the texts of content/
    }

    std::string FileOnServer(const std::string& path) const { return HomePath() + "/server/" + path; }

    // Puts a version there that has another text and another layout.
    void Publish(const std::string& version) {
        std::string list;
        const auto add = [&](const char* path, const std::string& from, const std::string& to) {
            std::string content = *ReadWholeFile(BundleFile(path));
            // If the layout or table no longer holds the searched text, find() gives npos and
            // replace() throws, so the test stops here instead of publishing an unchanged file.
            content.replace(content.find(from), from.size(), to);
            WriteWholeFile(FileOnServer(Str(version, "/", path)), content);
            // One line for each file: path, MD5 of the changed content, version.
            list += Str(path, ",", Md5Hex(content), ",", version, "\n");
        };
        add(text, "Leave the theatre?", "Leave the new theatre?");
        add(layout, "<sprite style=\"shade\"/>", "<sprite style=\"shade\" name=\"new\"/>");
        // The version file is the same list with a last line of resource version and app version.
        // The update file is the list alone.
        WriteWholeFile(FileOnServer(version + "/VersionFile.txt"), Str(list, version, ",12.0"));
        WriteWholeFile(FileOnServer(version + "/UpdateFile.txt"), list);
    }

    void Begin(const std::string& version) {
        HotUpdateMgr::instance->ManageHotUpdate(Str(server.url(), "/", version), HotUpdateType::Small, "");
    }
    template <class Condition>
    static bool Until(Condition isTrue) {
        // The frames run between the checks, so the game itself carries the download forward while
        // the test waits.
        return WaitPatiently([] { Frames(1); }, isTrue);
    }
    // As the player sees it: the table's text, and the layout's new node.
    static std::string Seen() {
        // Opened anew for each call, so the layout is read as it is now. The node is looked up
        // before the window is destroyed.
        engine::Node* window = UIManager::OpenUI("Prefab/UI/LoginUI/ResUpdateBox", false);
        const bool isNew = window->Child("new");
        Node::Destroy(window);
        return IDSHelper::GetText("IDS_Quit_Game_Confirm_Title") + (isNew ? " new" : " old");
    }
    bool Logged(const std::string& line) const {
        // Compares whole lines, prefix included, so a longer line that merely contains the text
        // does not count.
        return std::ranges::find(logged, "Log Debug: " + line) != logged.end();
    }

    std::mutex sync;
    std::string cut;  // the next answer for this file breaks off in the middle
    // Declared after sync and cut, so it is constructed after them and destroyed before them: its
    // lambda uses both.
    HttpAnswerer server{[this](const HttpAnswerer::Request& request) {
        const auto file = ReadWholeFile(FileOnServer(request.path()));
        if (!file) return HttpAnswerer::Reply("404 Not Found", 0, "");
        const std::scoped_lock guard(sync);
        if (cut.empty() || !request.path().ends_with(cut)) return HttpAnswerer::Success(*file);
        // Cleared at once, so only one answer breaks off and the next request for the same file
        // gets all of it.
        cut.clear();
        // Announces the full size but sends half, which lets the receiver notice the break.
        return HttpAnswerer::Reply("200 OK", file->size(), file->substr(0, file->size() / 2));
    }};
};

TEST_F(HotUpdate, TakesEffectAtOnceAndStays) {
    Publish("170424.1");
    cut = text;
    Begin("170424.1");
    EXPECT_TRUE(Until([] { return Toast() == IDSHelper::GetText("IDS_Update_Interrupted"); }));
    // After a broken download neither the text nor the layout may have changed.
    EXPECT_EQ(Seen(), "Leave the theatre? old");
    // There is no second Begin(): the update tries again by itself and finds the whole file.
    EXPECT_TRUE(Until([&] { return Logged("Reload static data 1"); }));
    EXPECT_EQ(Seen(), "Leave the new theatre? new");
    EXPECT_GE(HotUpdateMgr::instance->progress(), 1);

    EndGame();
    // The new game has to find the downloaded files and their version at its start, without
    // another update.
    StartGame();
    Frames(2);
    EXPECT_EQ(Seen(), "Leave the new theatre? new");
    EXPECT_EQ(VersionMgr::instance->resVersion(), "170424.1");
}

TEST_F(HotUpdate, TellsThatTheDiskIsFull) {
    Publish("170424.1");
    {
        // The limit holds only inside this block, so the second attempt below has room again.
        const FullDisk disk(10'000);
        Begin("170424.1");
        EXPECT_TRUE(Until([] { return Toast() == IDSHelper::GetText("IDS_Update_Not_Stored"); }));
    }
    EXPECT_TRUE(UIRootManager::kept()->node()->Child("NetErrorInfoUI_LoginFailed"));
    EXPECT_EQ(Seen(), "Leave the theatre? old");
    // Here the update is begun again by the test, and the failed attempt must not stand in its
    // way.
    Begin("170424.1");
    EXPECT_TRUE(Until([&] { return Logged("Reload static data 1"); }));
    EXPECT_EQ(Seen(), "Leave the new theatre? new");
}

TEST_F(HotUpdate, ByListTakesNoteOfEachFile) {
    Publish("0.00.0001");
    HotUpdateMgr::instance->ManageHotUpdate(server.url() + "/0.00.0001", HotUpdateType::Default, "");
    const std::string list = FileOnServer("0.00.0001/UpdateFile.txt");
    // Neither added line is a proper entry: one has four fields, the other leads out of the
    // folder. The server has no such files, and the download still has to finish.
    WriteWholeFile(list, *ReadWholeFile(list) + "a,b,c,d\n../out,b,c\n");
    // The local list gives the layout the same MD5 as the file on the server, so only the text is
    // fetched. Its entry "a,b,c" has no counterpart in the published list.
    FileHelper::WriteFile(
        Str("a,b,c\n", layout, ",", VersionHelper::GetMd5Val(FileOnServer(Str("0.00.0001/", layout)))),
        FileHelper::GetPath("UpdateFile"));
    HotUpdateMgr::instance->BeganSmallUpdate();
    ASSERT_TRUE(Until([&] { return Logged("download has finished"); }));
    EXPECT_TRUE(MaintMobileResMgr::instance->PersistResContains(text));
    EXPECT_TRUE(FileHelper::FileExist(AssetBundleConfig::PERSISTENT_PATH() + text));
    EXPECT_FALSE(FileHelper::FileExist(AssetBundleConfig::PERSISTENT_PATH() + layout)) << "the local list has it";
    EXPECT_EQ(FileHelper::ReadFile(FileHelper::GetPath("version")), "APP_VERSION,12.0\nRES_VERSION,0.00.0001\n\n");
}

TEST_F(HotUpdate, WindowsLeadToTheStoreOrBackToTheLogin) {
    const std::string store = "https://example.com/game";
    const auto opened = [&] {
        const auto& calls = engine::Host::Current().calls;
        // Counts the host's calls whose only argument is the store's address, whichever call it
        // was.
        return std::ranges::count_if(calls, [&](const auto& call) { return call.arguments == std::vector{store}; });
    };
    const auto window = [](const char* name) -> engine::Ref<Node> {
        // Returned as a Ref, so that it turns false when the click destroys the window.
        return UIRootManager::kept()->node()->Child(name);
    };
    const auto click = [](Node* window) { window->Below<engine::Button>()->Click(); };

    LoginController::instance->HandleBigVersionUpdate(store);
    const auto big = window("VersionUpdateUI");
    ASSERT_TRUE(big);
    click(big);
    EXPECT_FALSE(big);
    EXPECT_EQ(opened(), 1);

    const engine::Ref<Node> panel = UIManager::OpenUI("Prefab/UI/LoginUI/ResUpdateBox", true);
    // The type decides what the same button does. With Default the click opens nothing and the
    // panel stays, with Big it opens the store and closes the panel. The total of 2 covers both.
    HotUpdateMgr::instance->ManageHotUpdate(store, HotUpdateType::Default, "");
    click(panel);
    EXPECT_TRUE(panel);
    HotUpdateMgr::instance->ManageHotUpdate(store, HotUpdateType::Big, "");
    click(panel);
    EXPECT_FALSE(panel);
    EXPECT_EQ(opened(), 2);

    Enter(GameStateType::Disconnected);
    NetHost::instance->ShowResourceUpdate();
    const auto small = window("VersionSamllUpdateUI");
    ASSERT_TRUE(small);
    click(small);
    EXPECT_FALSE(small);
    // The click only asks for the change of state, so the next state is checked.
    EXPECT_EQ(states().nextStateType(), GameStateType::Login);
}

TEST_F(HotUpdate, BundlesAreExpandedAndKept) {
    // In force while the bundles are packed and expanded, and emptied again before anything is
    // checked.
    SetSetting("streaming", HomePath() + "/packed");
    for (const char* name : {"bundle", "folder/bundle", "bundle.manifest", "bundle.meta"}) {
        const std::string file = AssetBundleConfig::ASSETBUNDLE_PATH() + name;
        WriteWholeFile(file, "content");
        // Source and target are the same path, so each file is packed in place.
        CompressHelper::CompressFileLZMA(file, file);
    }
    MaintMobileResMgr::DecompressStreamingToPersist();
    SetSetting("streaming", "");
    MaintMobileResMgr& files = *MaintMobileResMgr::instance;
    // Notes the names of the files in the persistent folder. PersistResContains() answers from
    // these names, which is why it says no after they are cleared.
    files.HoldPersistResFileNames();
    EXPECT_EQ(ReadWholeFile(AssetBundleConfig::PERSISTENT_PATH() + "folder/bundle"), "content");
    EXPECT_TRUE(files.PersistResContains("bundle"));
    EXPECT_FALSE(files.PersistResContains("bundle.manifest") || files.PersistResContains("bundle.meta"));
    files.ClearPersistResFileNames();
    EXPECT_FALSE(files.PersistResContains("bundle"));

    WriteWholeFile(FileOnServer("bundle"), "from afar");
    std::string got;
    for (const char* time : {"first", "second"}) {
        got.clear();
        HotUpdateMgr::DownLoadAssetBundle(server.url() + "/bundle", [&](const std::string* bundle) { got = *bundle; });
        EXPECT_TRUE(Until([&] { return got == "from afar"; })) << time;
        // The first round takes the bundle off the server, so the second can only get it from a
        // kept copy. In the second round there is nothing to remove, which
        // std::filesystem::remove() accepts.
        std::filesystem::remove(FileOnServer("bundle"));
    }
}

}  // namespace
}  // namespace ZQ
