// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/frame/a_star_util.h"

#include <algorithm>
#include <charconv>

#include "battle/frame/path_helper.h"
#include "battle/match/sub_strate_group_data.h"
#include "battle/units/team.h"
#include "core/base/log.h"

namespace ZQ {

namespace {

// What a cell of the map's text stands for. There are no walls: every cell can be walked on.
void PlaceOnMap(int code, AStarNode* node) {
    const auto slot = [node](SubStrateType type, bool left) {
        SubStrateGroupData::Add(std::make_unique<SubStrate>(left ? PlayerSeat::Left_1 : PlayerSeat::Right_1, node, type,
                                                            left ? TeamNum::team_left : TeamNum::team_right));
    };
    if (code == 1 || code == 2) slot(SubStrateType::hero, code == 1);
    if (code >= 3 && code <= 6) slot(SubStrateType::crystal, code % 2 == 1);
    if (code == 9) PathHelper::SetPortalNode(TeamNum::team_left, node);
    if (code == 10) PathHelper::SetPortalNode(TeamNum::team_right, node);
}

// An empty piece is a plain cell. White space around the number is harmless: lines may end in a carriage return.
bool ReadCell(std::string_view piece, int& code) {
    const auto first = piece.find_first_not_of(" \t\r");
    code = 0;
    if (first == piece.npos) return true;
    piece = piece.substr(first, piece.find_last_not_of(" \t\r") - first + 1);
    if (piece.starts_with('+')) piece.remove_prefix(1);
    const auto [end, error] = std::from_chars(piece.data(), piece.data() + piece.size(), code);
    return error == std::errc() && end == piece.data() + piece.size();
}

}  // namespace

bool AStarUtil::LoadMap(const std::vector<std::string>& lines) {
    SubStrateGroupData::ClearData();
    if (lines.empty()) {
        EngineLog("Load Map Error: no lines");
        return false;
    }
    const int columns = static_cast<int>(std::ranges::count(lines[0], ',')) + 1;
    auto map = std::make_unique<AStarMap>(static_cast<int>(lines.size()), columns);
    for (int x = 0; x < map->row(); ++x) {
        std::string_view rest = lines[x];
        for (int y = 0; y < columns && !rest.empty(); ++y) {
            const auto end = std::min(rest.find(','), rest.size());
            int code;
            if (!ReadCell(rest.substr(0, end), code)) {
                EngineLog("Load Map Error: row ", x, ", column ", y, " is no number");
                return false;
            }
            PlaceOnMap(code, map->GetAStarNode(x, y));
            rest.remove_prefix(std::min(end + 1, rest.size()));
        }
    }
    instance->_search = std::make_unique<BinarySearch>(*map);
    instance->_map = std::move(map);
    return true;
}

bool AStarUtil::CheckNodeWalkable(AStarNode* node, int capacity) {
    if (!node) return false;
    for (int x = node->x; x < node->x + capacity; ++x)
        for (int y = node->y; y < node->y + capacity; ++y) {
            const AStarNode* cell = GetAStarNode(x, y);
            if (!cell || !cell->waklable) return false;
        }
    return true;
}

void AStarUtil::SetNodeState(AStarNode* node, int capacity, bool walkable) {
    if (!node) return;
    for (int x = node->x; x < node->x + capacity; ++x)
        for (int y = node->y; y < node->y + capacity; ++y)
            if (AStarNode* cell = GetAStarNode(x, y)) cell->waklable = walkable;
}

AStarNode* AStarUtil::GetNeibourNodeCanWalk(AStarNode* node, int capacity) {
    if (!node) return nullptr;
    const auto free = [capacity](int x, int y) {
        AStarNode* cell = GetAStarNode(x, y);
        return CheckNodeWalkable(cell, capacity) ? cell : nullptr;
    };
    for (int i = 0; i < 20; ++i) {  // in square rings, in this order
        for (int j = -i; j <= i; ++j) {
            if (AStarNode* cell = free(node->x + i, node->y + j)) return cell;
            if (AStarNode* cell = free(node->x - i, node->y + j)) return cell;
        }
        for (int j = -i; j <= i; ++j) {
            if (AStarNode* cell = free(node->x + j, node->y - i)) return cell;
            if (AStarNode* cell = free(node->x + j, node->y + i)) return cell;
        }
    }
    return nullptr;
}

bool AStarUtil::CheckLeft(int size, const AStarNode* leftTop) { return {}; }

bool AStarUtil::CheckRight(int size, const AStarNode* leftTop) { return {}; }

bool AStarUtil::CheckUp(int size, const AStarNode* leftTop) { return {}; }

bool AStarUtil::CheckDown(int size, const AStarNode* leftTop) { return {}; }

bool AStarUtil::CheckLeftUp(int size, const AStarNode* leftTop) { return {}; }

bool AStarUtil::CheckRightUp(int size, const AStarNode* leftTop) { return {}; }

bool AStarUtil::CheckLeftDown(int size, const AStarNode* leftTop) { return {}; }

bool AStarUtil::CheckRightDown(int size, const AStarNode* leftTop) { return {}; }

bool AStarUtil::CheckNextNodeCanMove(const AStarNode* nextNode, const AStarNode* curNode, int capcacity) { return {}; }

bool AStarUtil::GetPath(AStarNode* start, AStarNode* end, TargetPath& targetPath, int sourceCapacity,
                        int targetCapacity, FixedNum distance) {
    return {};
}

bool AStarUtil::CheckNodeNearEndByDistance(const AStarNode* node, const AStarNode* end, int sourceCapacity,
                                           int targetCapacity, FixedNum distance) {
    return {};
}

}  // namespace ZQ
