// Bundles are read after what they need, kept, and read anew after an update.

#include <gmock/gmock.h>

#include "base/log.h"
#include "engine/engine.h"
#include "game/core/assets/assetbundle_loader.h"
#include "game/core/assets/zq_loader.h"
#include "temp_home.h"

namespace ZQ {
namespace {

// Sends each request for a bundle to a file in a temporary home and notes its name, so a test can
// see what was read and in what order. The loader keeps its bundles beyond a test, so they are
// forgotten at both ends.
class Bundles : public testing::Test {
protected:
    Bundles() {
        AssetbundleLoader::ForgetAll();
        SetBundleFile([this](const std::string& name) {
            read.push_back(name);
            return Path(name);
        });
        engine::Engine::Start();
    }
    ~Bundles() override {
        engine::Engine::Stop();
        // The function set above holds this fixture and must not outlive it.
        SetBundleFile({});
        AssetbundleLoader::ForgetAll();
    }
    static std::string Path(const std::string& name) { return HomePath() + "/" + name; }
    static void Write(const std::string& name, const std::string& text) { WriteWholeFile(Path(name), text); }

    TempHome home;
    std::vector<std::string> read;
};

TEST_F(Bundles, ComeAfterWhatTheyNeedAndOnlyOnce) {
    // Each line names a bundle and, after the comma, what it needs.
    Write("StreamingAssets", "prefabs/a.prefab,prefabs/base.prefab\nprefabs/b.prefab,prefabs/base.prefab\n");
    Write("prefabs/base.prefab", "<node name='Base'/>");
    Write("prefabs/a.prefab", "<node name='A'><use template='Base'/></node>");
    Write("prefabs/b.prefab", "<node name='B'><use template='Base'/></node>");
    EXPECT_TRUE(ZQLoader::Load("A"));
    EXPECT_THAT(std::vector(read.begin(), read.begin() + 2),
                testing::ElementsAre("StreamingAssets", "prefabs/base.prefab"));
    Write("prefabs/base.prefab", "<node name='Base'><node name='new'/></node>");
    EXPECT_FALSE(ZQLoader::Load("B")->Child("Base/new")) << "read before";

    // An update brings another A, which needs something new.
    Write("StreamingAssets", "prefabs/a.prefab,prefabs/c.prefab\n");
    Write("prefabs/c.prefab", "<node name='C'/>");
    Write("prefabs/a.prefab", "<node name='A'><use template='C'/></node>");
    // A is kept from before, so the files just written do not show until it is unloaded.
    EXPECT_TRUE(ZQLoader::Load("A")->Child("Base"));
    AssetbundleLoader::UnloadAssetbundle("prefabs/a.prefab");  // alone: what it needs is still that of before
    EXPECT_TRUE(ZQLoader::Load("A")->Child("C"));
    EXPECT_FALSE(ZQLoader::Load("B")->Child("Base/new"));
    AssetbundleLoader::ForgetAll();
    EXPECT_TRUE(ZQLoader::Load("B")->Child("Base/new"));
}

TEST_F(Bundles, WhatIsMissingGivesNone) {
    const LogCapture quiet([](std::string_view) {});
    Write("scene/Some.scene", "<scene/>");
    // This file does exist one level above prefabs/, so "../secret" must fail because of its path
    // and not for want of a file.
    Write("secret.prefab", "<node name='secret'/>");
    EXPECT_TRUE(ZQLoader::LoadScene("Some", ".scene"));
    // The case of a scene's name counts, whereas the prefab "A" was found in a.prefab.
    EXPECT_FALSE(ZQLoader::LoadScene("some", ".scene"));
    EXPECT_FALSE(ZQLoader::Load("Nothing"));
    EXPECT_FALSE(ZQLoader::Load("../secret"));
    EXPECT_FALSE(ZQLoader::Instantiate("Nothing"));
}

}  // namespace
}  // namespace ZQ
