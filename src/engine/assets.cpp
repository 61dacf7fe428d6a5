/*
 * Loads layout templates, sounds and shaders by bundle name and shares them through caches in one
 * function-local store. A load looks in the matching cache, then reads the bundle's file, builds
 * the asset from its text and stores it only when that worked, so a failed one is tried and logged
 * again at the next request. Removing an entry drops only the cache's own reference; whoever holds
 * the asset keeps it. ReadLayout goes round the cache and hands its problems to the caller.
 */
#include "engine/assets.h"

#include <algorithm>
#include <filesystem>
#include <map>
#include <set>

#include "base/files.h"
#include "base/json.h"
#include "base/log.h"
#include "engine/loader.h"
#include "engine/render.h"
#include "engine/sound.h"
#include "engine/styles.h"

namespace engine {
namespace {

template <class T>
using Cache = std::map<std::string, std::shared_ptr<const T>, std::less<>>;

struct Assets {
    Cache<Node> templates;
    Cache<SoundClip> sounds;
    Cache<Shader> shaders;
    std::set<std::string, std::less<>> reading;  // templates that are being built: one that uses itself has no end
    std::function<std::string(const std::string&)> textLookup;
    int version = 0;
};
Assets& TheAssets() {
    static Assets assets;
    return assets;
}

std::optional<std::string> ReadAsset(const std::string& bundleName) {
    auto text = ZQ::IsSafePath(bundleName) ? ZQ::ReadWholeFile(ZQ::BundleFile(bundleName)) : std::nullopt;
    if (!text) ZQ::EngineLog("no asset ", bundleName);
    return text;
}

template <class T, class Make>
std::shared_ptr<const T> Load(Cache<T>& cache, const std::string& bundleName, Make make) {
    if (const auto found = cache.find(bundleName); found != cache.end()) return found->second;
    const auto text = ReadAsset(bundleName);
    std::shared_ptr<const T> asset = text ? make(*text) : nullptr;
    if (asset) cache[bundleName] = asset;
    return asset;
}

std::shared_ptr<const Node> MakeTemplate(const std::string& bundleName, const std::string& text) {
    // When a uses b and b uses a, the second request for a finds its name still in the set and
    // gets none, which ends the recursion. It returns without erasing, because the mark belongs to
    // the outer call.
    if (!TheAssets().reading.insert(bundleName).second) {
        ZQ::EngineLog(bundleName, " uses itself");
        return nullptr;
    }
    std::vector<LayoutProblem> problems;
    auto made = BuildLayout(text, bundleName, problems);
    for (const LayoutProblem& problem : problems) ZQ::EngineLog(problem.file, ":", problem.line, ": ", problem.text);
    TheAssets().reading.erase(bundleName);
    // A problem that is not unusable is only logged; the template is still handed out.
    return std::ranges::any_of(problems, &LayoutProblem::unusable) ? nullptr : made;
}

template <class T>
std::shared_ptr<const T> MakeRecord(const std::string& bundleName, const std::string& text) {
    std::string error;
    auto record = ZQ::FromJson<T>(text, &error);
    if (record) return std::make_shared<const T>(std::move(*record));
    ZQ::EngineLog(bundleName, ": ", error);
    return nullptr;
}

}  // namespace

std::shared_ptr<const Node> LoadTemplate(const std::string& bundleName) {
    return Load(TheAssets().templates, bundleName,
                [&](const std::string& text) { return MakeTemplate(bundleName, text); });
}

std::shared_ptr<const SoundClip> LoadSound(const std::string& bundleName) {
    return Load(TheAssets().sounds, bundleName,
                [&](const std::string& text) { return MakeRecord<SoundClip>(bundleName, text); });
}

std::shared_ptr<const Shader> LoadShader(const std::string& bundleName) {
    return Load(TheAssets().shaders, bundleName,
                [&](const std::string& text) { return MakeRecord<Shader>(bundleName, text); });
}

bool HasAsset(const std::string& bundleName) {
    std::error_code error;
    // With the error code a file system failure counts as no instead of throwing. The cache is not
    // asked, and a file that is there may still fail to load.
    return ZQ::IsSafePath(bundleName) && std::filesystem::is_regular_file(ZQ::BundleFile(bundleName), error);
}

// Leaves styles and version alone, unlike ForgetAllAssets, so those who compare AssetsVersion() do
// not notice.
void ForgetAsset(const std::string& bundleName) {
    TheAssets().templates.erase(bundleName);
    TheAssets().sounds.erase(bundleName);
    TheAssets().shaders.erase(bundleName);
}

void ForgetAllAssets() {
    TheAssets().templates.clear();
    TheAssets().sounds.clear();
    TheAssets().shaders.clear();
    ForgetStyles();
    ++TheAssets().version;
}

int AssetsVersion() { return TheAssets().version; }

void DropUnusedAssets() {
    // A count of 1 is the cache's own reference.
    const auto unused = [](const auto& entry) { return entry.second.use_count() == 1; };
    std::erase_if(TheAssets().templates, unused);
    std::erase_if(TheAssets().sounds, unused);
    std::erase_if(TheAssets().shaders, unused);
}

void SetTextLookup(std::function<std::string(const std::string& id)> lookup) {
    TheAssets().textLookup = std::move(lookup);
}

std::string ResolvedText(const std::string& text) {
    const auto& lookup = TheAssets().textLookup;
    // A text without the prefix, or any text while no lookup is set, comes back unchanged.
    return lookup && text.starts_with("IDS_") ? lookup(text) : text;
}

std::shared_ptr<Node> ReadLayout(const std::string& file, std::vector<LayoutProblem>& problems) {
    const auto text = ZQ::ReadWholeFile(file);
    // What was built comes back even when a problem is unusable; the caller has to look at the
    // list.
    if (text) return BuildLayout(*text, file, problems);
    problems.push_back({file, 0, "cannot be read"});
    return nullptr;
}

}  // namespace engine
