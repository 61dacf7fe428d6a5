/*
 * Shows a heading, a grid of cells and a node that appears while the grid is empty. Cells are
 * parented to gridTransform from outside, and Reposition has to follow for the layout and the
 * empty node to be right.
 */
#pragma once
#include "engine/lists.h"
#include "engine/node.h"

namespace ZQ {

// A group of the friend list below its heading.
class FriendGrid : public engine::Component {
public:
    static constexpr const char* FRIEND_GRID_NAME = "FriendGrid";

    void SetHeading(std::string text) { info->text(std::move(text)); }
    engine::Node* gridTransform() const { return _grid->node(); }
    // Counts the grid's child nodes, not friends, so cells must have changed groups before it is
    // read.
    std::size_t cellCount() const { return gridTransform()->children().size(); }

    void Reposition() {
        _grid->Reposition();
        emptyObj->active(cellCount() == 0);
    }

private:
    engine::Ref<engine::Label> info;
    engine::Ref<engine::Grid> _grid;
    engine::Ref<engine::Node> emptyObj;

    BOOST_DESCRIBE_CLASS(FriendGrid, (), (), (), (info, _grid, emptyObj))
};

}  // namespace ZQ
