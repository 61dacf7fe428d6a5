#pragma once
#include <string>

#include "engine/component.h"

namespace ZQ {

// Loads a scene, a template and a text on demand.
class AssetbundleLoadTest : public engine::Component {
protected:
    void Created() override;

private:
    void Draw();

    std::string _prefabName = "Prefab/UI/Gallery";

    BOOST_DESCRIBE_CLASS(AssetbundleLoadTest, (), (), (), ())
};

}  // namespace ZQ
