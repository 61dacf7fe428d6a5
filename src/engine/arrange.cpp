/*
 * Gives the nodes of a layout their places from words such as row, gap, anchor and stretch.
 * Element and Set gather these words in _places, and Apply, which must come after them, works down
 * from the root. Sizes come from below: BoxOf a row, column or cells asks Needed, which asks
 * SizeOf for each child, which asks BoxOf again. Places come from above: Arrange puts children
 * into the room of their node before it enters them, because Put may change their size.
 */
#include "engine/arrange.h"

#include <algorithm>
#include <cmath>
#include <unordered_map>

#include "base/text.h"
#include "engine/assets.h"
#include "engine/lists.h"
#include "engine/node.h"

namespace engine {
namespace {

// Where something stands along an axis: 0 left or bottom, 1 right or top.
std::optional<float> PartAcross(std::string_view word) {
    if (word == "left") return 0.0f;
    if (word == "centre") return 0.5f;
    if (word == "right") return 1.0f;
    return std::nullopt;
}
std::optional<float> PartUp(std::string_view word) {
    if (word == "bottom") return 0.0f;
    if (word == "centre") return 0.5f;
    if (word == "top") return 1.0f;
    return std::nullopt;
}

// One number, for both, or two.
bool ReadPair(std::string_view text, Vec2& pair) {
    const auto words = ZQ::Split(text);
    if (words.empty() || words.size() > 2) return false;
    // With one word, front and back are the same, so "8" gives 8 and 8. On failure pair stays as
    // it was.
    const auto x = ZQ::ParseNumber<float>(words.front()), y = ZQ::ParseNumber<float>(words.back());
    if (x && y) pair = {*x, *y};
    return x && y;
}

}  // namespace

// A size of 0 on an axis means that none is given. A node with an anchor stands outside the row,
// column or cells of its parent and takes no room there.
struct LayoutArrangement::Place {
    enum class Way { None, Row, Column, Cells };
    Way way = Way::None;  // of its children
    Vec2 gap{0}, pad{0}, align{0.5f}, size{0};
    int columns = 1;
    // In its parent
    std::optional<Vec2> anchor;
    Vec2 margin{0};
    bool stretch[2] = {false, false};
};

LayoutArrangement::LayoutArrangement() = default;
// Stands here because Place is complete only in this file, and destroying _places needs the whole
// type.
LayoutArrangement::~LayoutArrangement() = default;

const LayoutArrangement::Place& LayoutArrangement::Of(const Node* node) const {
    static const Place plain;
    const auto found = _places.find(node);
    return found == _places.end() ? plain : found->second;
}

void LayoutArrangement::Element(Node* node, std::string_view name) {
    if (name == "row") _places[node].way = Place::Way::Row;
    if (name == "column") _places[node].way = Place::Way::Column;
    if (name == "cells") _places[node].way = Place::Way::Cells;
}

LayoutArrangement::Answer LayoutArrangement::Set(Node* node, std::string_view attribute, std::string_view value) {
    const auto answer = [](bool good) { return good ? Answer::Taken : Answer::Wrong; };
    const auto side = [&](std::optional<float> part, float& into) {
        // A wrong word leaves the earlier value.
        into = part.value_or(into);
        return answer(part.has_value());
    };
    // May add an entry for an attribute that is not handled here; one with default values acts
    // like none.
    Place& place = _places[node];
    if (attribute == "gap") return answer(ReadPair(value, place.gap));
    if (attribute == "pad") return answer(ReadPair(value, place.pad));
    if (attribute == "margin") return answer(ReadPair(value, place.margin));
    if (attribute == "size") return answer(ReadPair(value, place.size));
    if (attribute == "align") return side(PartAcross(value), place.align.x);
    if (attribute == "valign") return side(PartUp(value), place.align.y);
    if (attribute == "columns") {
        const int columns = ZQ::ParseNumber<int>(value).value_or(0);
        // 0 must not get in, since ArrangeCells divides by it.
        if (columns > 0) place.columns = columns;
        return answer(columns > 0);
    }
    if (attribute == "stretch") {
        place.stretch[0] = value == "width" || value == "both";
        place.stretch[1] = value == "height" || value == "both";
        return answer(place.stretch[0] || place.stretch[1]);
    }
    if (attribute != "anchor") return Answer::NotMine;
    // An axis that no word names stays in the middle: "top" gives 0.5 across and 1 up.
    place.anchor = Vec2(0.5f);
    for (const std::string_view word : ZQ::Split(value)) {
        if (const auto x = PartAcross(word); x && word != "centre")
            place.anchor->x = *x;
        else if (const auto y = PartUp(word))
            place.anchor->y = *y;
        else
            return Answer::Wrong;
    }
    return Answer::Taken;
}

void LayoutArrangement::Apply(Node* root) {
    // Otherwise the box of such a root could come from its content alone, and anchors would have
    // no fixed room to refer to.
    if (!root->Get<Widget>() && Of(root).way == Place::Way::None && Of(root).size == Vec2(0))
        _places[root].size = {1334, 750};
    Arrange(root);
}

// What a node takes up, in its own space.
Rect LayoutArrangement::BoxOf(Node* node) const {
    if (auto* label = node->Get<Label>()) {
        // The box must fit the text that will be shown, so that is set for the measuring and the
        // id put back afterwards.
        const std::string id = label->text();  // of a text that takes its place later
        label->text(ResolvedText(id));
        const Rect box = label->rect();
        label->text(id);
        return box;
    }
    if (const Widget* widget = node->Get<Widget>()) return widget->rect();
    if (const Panel* panel = node->Get<Panel>(); panel && panel->clips()) return panel->shown();
    if (const Grid* grid = node->Get<Grid>(); grid && node->children().empty()) {
        // Its cells come later: the first line of them counts.
        const bool lines = grid->arrangement == Grid::Arrangement::Horizontal && grid->perLine > 0;
        const float width = grid->cellWidth * static_cast<float>(lines ? grid->perLine : 1);
        // The origin is the centre of the first cell: 4 cells of 100 in a line reach from -50 to
        // 350.
        return {-grid->cellWidth / 2, -grid->cellHeight / 2, width, grid->cellHeight};
    }

    const Place& place = Of(node);
    Vec2 size = place.size;
    if (place.way != Place::Way::None) {
        // Fills in just the axis without a given size, so a width can be fixed while the height
        // follows the children.
        const Vec2 needed = Needed(node);
        for (int axis = 0; axis < 2; ++axis)
            if (size[axis] == 0) size[axis] = needed[axis];
    }
    if (size != Vec2(0)) return {-size.x / 2, -size.y / 2, size.x, size.y};
    const Rect around = WidgetBounds(node, node, true);
    // A negative width means that no bounds were found.
    return around.width < 0 ? Rect{} : around;
}

// Room for the children of a row, column or cells.
Vec2 LayoutArrangement::Needed(Node* node) const {
    const Place& place = Of(node);
    const std::vector<Node*> children = Flowing(node);
    Vec2 sum{0}, most{0};
    for (Node* child : children) {
        const Vec2 size = SizeOf(child);
        sum += size;
        most = glm::max(most, size);
    }
    const int count = static_cast<int>(children.size());
    // Cells with fewer children than columns take no room for the empty ones.
    const int across = place.way == Place::Way::Row      ? count
                       : place.way == Place::Way::Column ? 1
                                                         : std::min(place.columns, count);
    // Rounded up: 5 children in 2 columns need 3 lines. A row without children has across 0, which
    // must not divide.
    const int down = across ? (count + across - 1) / across : 0;
    // Right for cells, which are all as big as the largest child; a row or column takes the sum
    // along its own axis instead.
    Vec2 needed = most * Vec2(across, down);
    if (place.way == Place::Way::Row) needed.x = sum.x;
    if (place.way == Place::Way::Column) needed.y = sum.y;
    // One gap less than there are children in a line; with no children just the pads remain.
    return needed + place.gap * Vec2(std::max(across - 1, 0), std::max(down - 1, 0)) + 2.0f * place.pad;
}

std::vector<Node*> LayoutArrangement::Flowing(const Node* node) const {
    std::vector<Node*> children;
    for (Node* child : node->children())
        if (!Of(child).anchor) children.push_back(child);
    return children;
}

// With its margins, in its parent's space.
Vec2 LayoutArrangement::SizeOf(Node* child) const {
    const Rect box = BoxOf(child);
    // The scale applies to the box but not to the margin: 100 wide at scale 0.5 with a margin of
    // 10 takes 70.
    return Vec2(box.width, box.height) * Vec2(child->localScale()) + 2.0f * Of(child).margin;
}

void LayoutArrangement::Arrange(Node* node) {
    const Place place = Of(node);
    Rect room = BoxOf(node);
    room = {room.x + place.pad.x, room.y + place.pad.y, room.width - 2 * place.pad.x, room.height - 2 * place.pad.y};
    if (place.way == Place::Way::Cells)
        ArrangeCells(node, room);
    else if (place.way != Place::Way::None)
        ArrangeLine(node, room);
    for (Node* child : node->children()) {
        // Anchored children are put here whatever the way. Where there is no way, a child with
        // neither anchor nor stretch keeps its position.
        const Place& its = Of(child);
        if (its.anchor || (place.way == Place::Way::None && (its.stretch[0] || its.stretch[1])))
            Put(child, room, its.anchor.value_or(Vec2(0.5f)));
        Arrange(child);
    }
}

// Side by side or below each other: one axis is the line's, on the other one each child stands for itself.
void LayoutArrangement::ArrangeLine(Node* node, const Rect& room) {
    const Place& place = Of(node);
    const int axis = place.way == Place::Way::Row ? 0 : 1;
    const std::vector<Node*> children = Flowing(node);
    float spare = axis ? room.height : room.width;
    int stretched = 0;
    for (Node* child : children) {
        spare -= SizeOf(child)[axis];
        stretched += Of(child).stretch[axis];
    }
    // The count is unsigned, and without max an empty line would wrap round below 0.
    spare -= place.gap[axis] * static_cast<float>(std::max<std::size_t>(children.size(), 1) - 1);
    // Room 300, three children of 50 and gap 10 leave 130: one stretched child grows to 180, two
    // grow by 65 each.
    const float more = stretched ? std::max(spare, 0.0f) / static_cast<float>(stretched) : 0;
    // Stretching has used up what was left. A lack of room stays negative, and the alignment then
    // decides at which end the line sticks out.
    if (stretched) spare = std::min(spare, 0.0f);

    // A column starts at its upper end, so align.y 1 adds no offset and 0 leaves the whole spare
    // above it.
    float at = axis ? room.y + room.height - spare * (1 - place.align.y) : room.x + spare * place.align.x;
    for (Node* child : children) {
        // Measured before Put, which may resize the child.
        const float length = SizeOf(child)[axis] + (Of(child).stretch[axis] ? more : 0);
        // The cell is as long as the child but as broad as the room, so the alignment given to Put
        // acts across the line.
        const Rect cell = axis ? Rect{room.x, at - length, room.width, length} : Rect{at, room.y, length, room.height};
        Put(child, cell, place.align);
        at += (length + place.gap[axis]) * (axis ? -1.0f : 1.0f);
    }
}

void LayoutArrangement::ArrangeCells(Node* node, const Rect& room) {
    const Place& place = Of(node);
    const std::vector<Node*> children = Flowing(node);
    Vec2 cell{0};
    for (Node* child : children) cell = glm::max(cell, SizeOf(child));
    // The room has already lost its pads while Needed counts them, so they are added back.
    const Vec2 spare = Vec2(room.width, room.height) + 2.0f * place.pad - Needed(node);
    const Vec2 corner(room.x + spare.x * place.align.x, room.y + room.height - spare.y * (1 - place.align.y));
    for (std::size_t i = 0; i < children.size(); ++i) {
        const auto columns = static_cast<std::size_t>(place.columns);
        // Lines go downwards: with 3 columns, i = 4 is in column 1 of the second line. The result
        // is an upper left corner, and Rect wants the lower one.
        const Vec2 at = corner + Vec2(i % columns, -static_cast<float>(i / columns)) * (cell + place.gap);
        Put(children[i], {at.x, at.y - cell.y, cell.x, cell.y}, Vec2(0.5f));
    }
}

// Into the room, at that part of it from its lower left corner; stretched sides fill it.
void LayoutArrangement::Put(Node* child, const Rect& room, Vec2 part) {
    const Place& place = Of(child);
    const Vec2 scale(child->localScale()), inner = Vec2(room.width, room.height) - 2.0f * place.margin;
    // Resize works in the child's own space: to fill 200 at scale 0.5 it needs 400.
    for (int axis = 0; axis < 2; ++axis)
        if (place.stretch[axis]) Resize(child, axis, inner[axis] / scale[axis]);
    // Only after stretching, as that changes the box.
    const Rect box = BoxOf(child);
    const Vec2 size = Vec2(box.width, box.height) * scale;
    const Vec2 corner = Vec2(room.x, room.y) + place.margin + (inner - size) * part;
    // Moves the lower left corner of the scaled box to the wanted one: a box from -50 with its
    // corner wanted at 20 moves by 70. This is added to the position the child already has, which
    // so acts as an offset; a second Apply would add it again.
    child->localPosition(child->localPosition() + Vec3(corner - Vec2(box.x, box.y) * scale, 0));
}

void LayoutArrangement::Resize(Node* node, int axis, float length) {
    Widget* widget = node->Get<Widget>();
    Panel* panel = node->Get<Panel>();
    if (panel && panel->clips()) {
        Rect region = panel->clip();
        (axis ? region.height : region.width) = length;
        panel->clip(region);
    } else if (!widget) {
        // Without a widget or a clipping panel the length is kept here, where BoxOf finds it when
        // the node's own children are arranged.
        _places[node].size[axis] = length;
    } else if (axis == 0)
        widget->width(static_cast<int>(length));
    else
        widget->height(static_cast<int>(length));
}

}  // namespace engine
