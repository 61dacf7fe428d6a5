#pragma once
#include "engine/lists.h"
#include "engine/node.h"

namespace ZQ {

struct UnionInfo;

// What lies over the map.
class UnionWarPanel : public engine::Component {
public:
    static constexpr const char* UI_NAME = "UnionWarPanel";

    void Clear() { engine::Node::Destroy(node()); }

    engine::Ref<engine::Panel> castlePanelName;  // holds the names of the owners

private:
    void OnBackClick();

    BOOST_DESCRIBE_CLASS(UnionWarPanel, (), (castlePanelName), (), (OnBackClick))
};

// The name of a castle's owner, which stays above it.
class UnionWarCastelDescInMapInfo : public engine::Component {
public:
    static constexpr const char* UI_NAME = "UnionWarCastleDescInMapInfo";

    void InitData(const UnionInfo& owner, engine::Node* target);

protected:
    void Frame() override;

private:
    engine::Ref<engine::Label> unionName;
    engine::Ref<engine::Node> targetNode;

    BOOST_DESCRIBE_CLASS(UnionWarCastelDescInMapInfo, (), (), (), (unionName))
};

}  // namespace ZQ
