#pragma once
#include "engine/node.h"

namespace ZQ {

// On the UI root of a scene: the parent of its windows, and the way from world to screen layout positions.
class UIRootManager : public engine::Component {
public:
    static UIRootManager* instance();  // the newest root that still exists
    static UIRootManager* kept();      // the first scene's, which lives as long as the program
    static float uiScale();
    static constexpr float heightWidth = 0.5625f;
    static constexpr int designWidth = 1334, designHeight = 750;

    int constrainedWidth() const { return designWidth; }
    void AddUI(engine::Node* ui);  // keeps the window's local placement
    engine::Vec3 ConvertWorldPosToUIPos(engine::Vec3 world) const;
    static engine::Vec3 ConvertWorldPosToUICameraPos(engine::Vec3 world);

protected:
    void Created() override;
    void Destroyed() override;

    BOOST_DESCRIBE_CLASS(UIRootManager, (), (), (), ())
};

}  // namespace ZQ
