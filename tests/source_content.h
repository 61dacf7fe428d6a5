#pragma once
#include <filesystem>
#include <map>

#include "core/base/files.h"

namespace ZQ {

// While it lives, bundles are read straight from content/: a test needs no packed streaming folder.
class SourceContent {
public:
    SourceContent() {
        const std::filesystem::path content = SOURCE_DIR "/content";
        for (const auto& entry : std::filesystem::recursive_directory_iterator(content)) {
            const std::string path = entry.path().lexically_relative(content).string();
            _files[BundleOfContent(path)] = entry.path().string();
        }
        SetBundleFile([this](const std::string& bundleName) { return _files[bundleName]; });
    }
    ~SourceContent() { SetBundleFile({}); }
    SourceContent(const SourceContent&) = delete;

private:
    std::map<std::string, std::string> _files;
};

}  // namespace ZQ
