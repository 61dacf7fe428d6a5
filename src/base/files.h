#pragma once
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace ZQ {

std::string UserDataPath();    // of whoever runs the program
std::string HomePath();        // setting "home": below it lie a player's files
std::string PersistentPath();  // in it, the game's local files and downloads; a major update empties it
std::string StreamingPath();   // setting "streaming": the content that came with the program

// A file written beside the one that it replaces. Commit puts it in place; without that nothing remains. Whoever reads
// finds the old file or the new one, whole. The first failure is logged, and all later calls answer false.
class PendingFile {
public:
    explicit PendingFile(std::string path);
    ~PendingFile();
    PendingFile(const PendingFile&) = delete;

    bool Write(std::string_view bytes);
    bool Commit();

private:
    bool Fail();

    std::string _path;
    int _file;
};

std::optional<std::string> ReadWholeFile(const std::string& path);
bool IsMissing(const std::string& path);  // nothing has that name, whether it can be read or not
bool WriteWholeFile(const std::string& path, std::string_view bytes);  // as a PendingFile

// A relative path that stays in its folder: no "..", no leading "/", no backslash, no empty piece.
bool IsSafePath(std::string_view path);

// The file of a bundle: what an update has brought, else the packaged copy. On any thread.
std::string BundleFile(const std::string& bundleName);
std::vector<std::string> BundleFilesIn(const std::string& folder);  // of all bundles directly in it
// Reads packaged bundles straight from a folder like content/ until SetBundleFile({}): for tests and the layout viewer.
void ReadContentFrom(const std::string& folder);
void SetBundleFile(std::function<std::string(const std::string& bundleName)> find);  // empty: the streaming folder
// Which bundles lie in the persistent folder because an update brought them there.
void SetDownloads(std::function<bool(const std::string& bundleName)> isDownloaded);

// Of an asset that is asked for by its path, for example ("PathData/1v1", ".txt"): "prefabs/pathdata/1v1.txt".
std::string BundleName(std::string_view path, std::string_view variant);
// Of a file by its path below content/.
std::string BundleOfContent(std::string_view path);

std::optional<std::string> LoadText(std::string_view path, std::string_view variant);

}  // namespace ZQ
