#pragma once
// Rows, columns, cells, anchors and margins: windows are written without coordinates wherever that serves. Everything
// is computed once, when a layout is built; what remains are ordinary local positions and sizes.
//
//   <row gap="16">                  children side by side
//   <column gap="8">                children below each other
//   <cells columns="4" gap="12">    lines of equal cells
//     align="left|centre|right" valign="top|centre|bottom"   where the children stand when there is room to spare
//     pad="20" or "20 10"           room inside the edges
//   On every node:
//     size="600 80"                 for those without a widget, which has width and height
//     anchor="top right"            at that side or corner of the parent
//     margin="10" or "10 4"         away from there; in a row or column: around the node
//     stretch="width|height|both"   as large as the parent, or what the others in a row or column leave
// x and y then move a node away from the place it got.

#include <string_view>
#include <unordered_map>
#include <vector>

#include "base/shapes.h"
#include "engine/geometry.h"

namespace engine {

class Node;
using ZQ::Rect;

// Gathers the attributes above while a layout is built.
class LayoutArrangement {
public:
    LayoutArrangement();
    ~LayoutArrangement();

    enum class Answer { NotMine, Taken, Wrong };
    Answer Set(Node* node, std::string_view attribute, std::string_view value);
    void Element(Node* node, std::string_view name);  // "row", "column", "cells"; others do nothing

    void Apply(Node* root);  // once the whole layout is built, with its fields set

private:
    struct Place;
    const Place& Of(const Node* node) const;
    Rect BoxOf(Node* node) const;
    Vec2 SizeOf(Node* child) const;
    Vec2 Needed(Node* node) const;
    std::vector<Node*> Flowing(const Node* node) const;
    void Arrange(Node* node);
    void ArrangeLine(Node* node, const Rect& room);
    void ArrangeCells(Node* node, const Rect& room);
    void Put(Node* child, const Rect& room, Vec2 part);
    void Resize(Node* node, int axis, float length);

    std::unordered_map<const Node*, Place> _places;
};

}  // namespace engine
