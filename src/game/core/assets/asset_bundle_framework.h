#pragma once
#include "data/version_mgr.h"
#include "engine/component.h"

namespace ZQ::AssetBundleFramework {

// A developer's scene starts with the check of the version, which asks no server and finds nothing new.
class Boot : public engine::Component {
protected:
    void Started() override {
        if (VersionMgr::instance) VersionMgr::instance->StartCheckVersion();
    }

    BOOST_DESCRIBE_CLASS(Boot, (), (), (), ())
};

}  // namespace ZQ::AssetBundleFramework
