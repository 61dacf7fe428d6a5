// Puts the files of content/ into the streaming folder, each under its bundle's name, and writes the manifest. Stops at
// faults that would only show in the running game. Only what has changed is copied.
//   pack CONTENT STREAMING

#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <map>
#include <pugixml.hpp>
#include <set>

#include "base/files.h"
#include "base/text.h"
#include "engine/clip_file.h"
#include "engine/window/sprite_sheet.h"

namespace {

namespace fs = std::filesystem;
using ZQ::Str;

// Turns a content folder into a streaming folder in two phases. First it maps files to bundle
// names, reads the layouts for the bundles they use and follows these uses to full, ordered lists
// of needs, noting faults on the way. Only if there were none does it write the manifest and bring
// the folder up to date. The maps are filled in that order, each step relying on the ones before,
// so a Packer is meant for one Run.
class Packer {
public:
    Packer(fs::path content, fs::path streaming) : _content(std::move(content)), _streaming(std::move(streaming)) {}

    bool Run() {
        // What is there and did not come from content/ is removed: so it must be a streaming folder.
        if (fs::exists(_streaming) && !fs::is_empty(_streaming) && !fs::exists(_streaming / manifest))
            return Fault(_streaming, 1, "holds other files"), false;
        // Must come before the layouts are read, as these look up in _files whether a bundle
        // exists.
        FindFiles();
        for (const auto& [bundle, file] : _files)
            if (file.extension() == ".prefab" || file.extension() == ".scene") ReadLayout(bundle, file);
        for (const auto& [bundle, uses] : _uses) {
            std::vector<std::string> path, needed;
            Collect(bundle, path, needed);
        }
        if (fs::exists(_content / "sprites") && !engine::SpriteSheet().Load(_content / "sprites")) _good = false;
        // The manifest goes first because it marks the folder as a streaming folder: if copying
        // breaks off, the next run still accepts what it finds and carries on.
        if (!_good || !WriteManifest()) return false;
        CopyFiles();
        return true;
    }

private:
    struct Use {
        std::string bundle;
        int line;
    };

    // Notes the fault and returns instead of stopping, so that one run can show many of them; Run
    // looks at _good before anything is written.
    void Fault(const fs::path& file, int line, const std::string& text) {
        std::fprintf(stderr, "%s:%d: %s\n", file.c_str(), line, text.c_str());
        _good = false;
    }

    void FindFiles() {
        for (const auto& entry : fs::recursive_directory_iterator(_content)) {
            const std::string name = entry.path().filename();
            if (!entry.is_regular_file() || name.starts_with('.') || name.ends_with('~')) continue;
            const std::string path = entry.path().lexically_relative(_content);
            // emplace keeps the first file of a bundle name, and twin then points to it, so the
            // message can name both.
            const auto [twin, added] = _files.emplace(ZQ::BundleOfContent(path), entry.path());
            if (!added) Fault(entry.path(), 1, "differs only in case from " + twin->second.string());
        }
    }

    // What it uses: templates, shared clips, and every bundle that an attribute names.
    void ReadLayout(const std::string& bundle, const fs::path& file) {
        // An unreadable file counts as empty, which the parser rejects, so it too ends up as a
        // fault.
        const std::string text = ZQ::ReadWholeFile(file).value_or("");
        const auto lineAt = [&text](std::ptrdiff_t offset) {
            return 1 +
                   static_cast<int>(std::count(text.begin(), text.begin() + std::max<std::ptrdiff_t>(offset, 0), '\n'));
        };
        pugi::xml_document document;
        if (const auto read = document.load_buffer(text.data(), text.size()); !read)
            return Fault(file, lineAt(read.offset), read.description());
        const pugi::xml_node root = document.document_element();
        const std::string name = root.attribute("name").value();
        if (file.extension() == ".prefab" && name != file.stem())
            Fault(file, lineAt(root.offset_debug()), Str("its root is named \"", name, "\", not like the file"));

        // This also makes an entry for a layout that uses nothing. The reference stays valid, as a
        // map does not move its elements.
        std::vector<Use>& uses = _uses[bundle];
        // A lambda cannot name itself, so it is handed itself as an argument to descend into the
        // children.
        const auto walk = [&](const auto& self, const pugi::xml_node& node) -> void {
            const auto line = [&] { return lineAt(node.offset_debug()); };
            for (const pugi::xml_attribute attribute : node.attributes()) {
                const std::string_view key = attribute.name(), value = attribute.value();
                if (key == "template" && std::string_view(node.name()) == "use") {
                    uses.push_back({ZQ::BundleName(value, ".prefab"), line()});
                    if (!_files.contains(uses.back().bundle))
                        Fault(file, line(), Str("there is no ", value, ".prefab to use"));
                } else if (key == "clips") {
                    // Clips without a file are no fault here; Collect leaves them out.
                    for (const std::string_view clips : ZQ::Split(value))
                        uses.push_back({engine::ClipBundle(clips), line()});
                } else if (value.find('/') != value.npos && _files.contains(std::string(value))) {
                    uses.push_back({std::string(value), line()});
                }
            }
            for (const pugi::xml_node child : node.children()) self(self, child);
        };
        walk(walk, root);
    }

    // All that a bundle needs, each after what it needs itself.
    void Collect(const std::string& bundle, std::vector<std::string>& path, std::vector<std::string>& needed) {
        const auto uses = _uses.find(bundle);
        if (uses == _uses.end()) return;
        path.push_back(bundle);
        for (const Use& use : uses->second) {
            // path holds the chain from the first bundle down to this one. If a uses b and b uses
            // a, collecting a finds it again in the path {a, b}; going on would never end.
            if (std::ranges::find(path, use.bundle) != path.end()) {
                // Other bundles that lead into the same ring meet it again, so each bundle on
                // which a ring closes is reported once.
                if (_rings.insert(use.bundle).second)
                    Fault(_files[bundle], use.line, "a ring: it is used by what it uses");
                continue;
            }
            if (std::ranges::find(needed, use.bundle) != needed.end() || !_files.contains(use.bundle)) continue;
            Collect(use.bundle, path, needed);
            // Added after its own needs: if a uses b and b uses c, the list for a is c, b.
            needed.push_back(use.bundle);
        }
        path.pop_back();
        // The path is empty again only in the outermost call, so just the bundle that Run asked
        // for gets its list stored.
        if (path.empty()) _needed[bundle] = std::move(needed);
    }

    void CopyFiles() {
        // The manifest comes from no file in content/, so it must be listed here or the sweep
        // below would remove it.
        std::set<fs::path> wanted{_streaming / manifest};
        for (const auto& [bundle, file] : _files) {
            const fs::path to = _streaming / bundle;
            wanted.insert(to);
            // On a first run the target does not exist; the error code turns that into a copy
            // where the throwing form would end the program.
            std::error_code missing;
            if (fs::last_write_time(to, missing) == fs::last_write_time(file) && !missing &&
                fs::file_size(to) == fs::file_size(file))
                continue;
            fs::create_directories(to.parent_path());
            fs::copy_file(file, to, fs::copy_options::overwrite_existing);
            // A fresh copy bears the present time. It takes over that of its source, since the
            // comparison above relies on equal times to skip unchanged files.
            fs::last_write_time(to, fs::last_write_time(file));
        }
        // Gathered first and removed afterwards, so that the folder does not change under the
        // iterator.
        std::vector<fs::path> gone;
        for (const auto& entry : fs::recursive_directory_iterator(_streaming))
            if (entry.is_regular_file() && !wanted.contains(entry.path())) gone.push_back(entry.path());
        for (const fs::path& file : gone) fs::remove(file);
    }

    bool WriteManifest() const {
        std::string text;
        for (const auto& [bundle, needed] : _needed) {
            if (needed.empty()) continue;
            text += bundle;
            for (const std::string& each : needed) text += "," + each;
            text += "\n";
        }
        const std::string file = _streaming / manifest;
        // Rewritten only if it differs. A missing file equals no text, not even an empty one, so a
        // manifest is written even when no bundle needs another.
        return ZQ::ReadWholeFile(file) == text || ZQ::WriteWholeFile(file, text);
    }

    static constexpr const char* manifest = "StreamingAssets";
    const fs::path _content, _streaming;
    std::map<std::string, fs::path> _files;  // by bundle
    std::map<std::string, std::vector<Use>> _uses;
    std::map<std::string, std::vector<std::string>> _needed;
    std::set<std::string> _rings;
    bool _good = true;
};

}  // namespace

// Ends with 0 if all is packed, 2 for wrong arguments, and 1 for faults in the content or an error
// of the file system.
int main(int argc, char** argv) {
    if (argc != 3) return std::fprintf(stderr, "usage: pack CONTENT STREAMING\n"), 2;
    try {
        return Packer(argv[1], argv[2]).Run() ? 0 : 1;
    } catch (const fs::filesystem_error& error) {
        return std::fprintf(stderr, "%s\n", error.what()), 1;
    }
}
