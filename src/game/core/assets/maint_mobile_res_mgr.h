#pragma once
#include <set>
#include <string>

namespace ZQ {

// Which files lie in the download folder, by their path in it.
class MaintMobileResMgr {
public:
    static inline MaintMobileResMgr* instance = nullptr;

    MaintMobileResMgr() { instance = this; }
    ~MaintMobileResMgr() {
        if (instance == this) instance = nullptr;
    }
    MaintMobileResMgr(const MaintMobileResMgr&) = delete;

    void AddToPersistResList(const std::string& path) { persistentDic.insert(path); }
    bool PersistResContains(const std::string& path) const { return persistentDic.contains(path); }
    void HoldPersistResFileNames();  // adds all that are there
    void ClearPersistResFileNames() { persistentDic.clear(); }

    // Expands the bundles that came with the program, for a build that ships them compressed.
    static void DecompressStreamingToPersist();

private:
    std::set<std::string> persistentDic;
};

}  // namespace ZQ
