#pragma once
#include <vector>

#include "engine/node.h"

namespace engine {
class UIRoot;
}

namespace ZQ {

// On the UI root of a scene: the parent of its windows, and the way from the world to places among them.
class UIRootManager : public engine::Component {
public:
    static UIRootManager* instance();  // the newest root that still exists
    static UIRootManager* kept();      // the first scene's, which lives as long as the program
    static float uiScale();            // 1 at the design resolution
    static constexpr float heightWidth = 0.5625f;
    static float screenTallness();       // 1 for a screen of that shape, above for a taller one
    static engine::Vec3 screenMiddle();  // in pixels
    static float pixelsPerUnit();        // of a layout

    int constrainedWidth() const;
    void AddUI(engine::Node* ui);  // keeps the window's local placement
    engine::Vec3 ConvertWorldPosToUIPos(engine::Vec3 world) const;
    static engine::Vec3 ConvertWorldPosToUICameraPos(engine::Vec3 world);

    void StorageToDestroy(engine::Node* node) { _storageList.push_back(node); }
    void DestroyStorageList();

protected:
    void Created() override;
    void Destroyed() override;

private:
    engine::Ref<engine::UIRoot> _uiRoot;
    std::vector<engine::Ref<engine::Node>> _storageList;

    BOOST_DESCRIBE_CLASS(UIRootManager, (), (), (), ())
};

}  // namespace ZQ
