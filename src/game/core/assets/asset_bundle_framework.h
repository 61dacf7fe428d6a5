#pragma once
#include "data/version_mgr.h"
#include "engine/component.h"

namespace ZQ::AssetBundleFramework {

// Checks the version in a developer's scene.
class Boot : public engine::Component {
protected:
    void Started() override {
        if (VersionMgr::instance) VersionMgr::instance->StartCheckVersion();
    }

    BOOST_DESCRIBE_CLASS(Boot, (), (), (), ())
};

}  // namespace ZQ::AssetBundleFramework
