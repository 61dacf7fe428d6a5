#pragma once
#include <functional>
#include <optional>
#include <string>
#include <string_view>

namespace ZQ {

std::string HomePath();        // setting "home": below it lie a player's files
std::string PersistentPath();  // in it, the game's local files and downloads; a major update empties it
std::string StreamingPath();   // setting "streaming": the content that came with the program

std::optional<std::string> ReadWholeFile(const std::string& path);
// Written beside the old file and then renamed: whoever reads finds the one or the other whole. False (and logged) on
// failure.
bool WriteWholeFile(const std::string& path, std::string_view bytes);

// A relative path that stays in its folder: no "..", no leading "/", no backslash, no empty piece.
bool IsSafePath(std::string_view path);

// The file of a bundle. The packaged copy, until there are updates that say otherwise.
std::string BundleFile(const std::string& bundleName);
void SetBundleFile(std::function<std::string(const std::string& bundleName)> find);  // empty: packaged copies only

// The text asset "prefabs/" + path + variant in lower case, for example ("PathData/1v1", ".txt").
std::optional<std::string> LoadText(std::string_view path, std::string_view variant);

}  // namespace ZQ
