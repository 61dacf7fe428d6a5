#pragma once

namespace ZQ {

struct MaintMobileResMgr {
    // Expands the bundles that came with the program, for a build that ships them compressed.
    static void DecompressStreamingToPersist();
};

}  // namespace ZQ
