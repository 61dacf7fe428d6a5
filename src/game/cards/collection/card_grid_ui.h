#pragma once
#include "engine/node.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

// Tiles under a heading: the cards that are collected, or those that are not.
class CardGridUI : public engine::Component {
public:
    static constexpr const char* CARD_GRID_NAME = "CardsGrid";

    void SetCollectedStatue(bool isCollected) {
        unlocked->active(isCollected);
        locked->active(!isCollected);
    }
    void AddChild(engine::Node* tile) { tile->parent(_grid->node()); }
    void Reposition() {
        _grid->Reposition();
        emptyNote->active(_grid->cells().empty());
    }

private:
    engine::Ref<ZQGrid> _grid;
    engine::Ref<engine::Node> unlocked, locked, emptyNote;

    BOOST_DESCRIBE_CLASS(CardGridUI, (), (), (), (_grid, unlocked, locked, emptyNote))
};

}  // namespace ZQ
