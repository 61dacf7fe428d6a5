#pragma once
#include "base/files.h"

namespace ZQ {

// While it lives, bundles are read straight from content/: a test needs no packed streaming folder.
struct SourceContent {
    SourceContent() { ReadContentFrom(SOURCE_DIR "/content"); }
    ~SourceContent() { SetBundleFile({}); }
    SourceContent(const SourceContent&) = delete;
};

}  // namespace ZQ
