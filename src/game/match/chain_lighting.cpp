/*
 * Rebuilds a line on each frame as a jagged path between two nodes, halving the stretch and
 * pushing each middle aside at random.
 */
#include "game/match/chain_lighting.h"

#include "engine/clock.h"
#include "engine/node.h"

namespace ZQ {

using engine::Vec3;

void ChainLighting::Created() { _lineRender = node()->Get<engine::LineRenderer>(); }

void ChainLighting::Disabled() {
    if (_lineRender) _lineRender->points.clear();
}

void ChainLighting::SetRender() {
    // While time stands, the old points stay and the flash freezes.
    if (!_lineRender || engine::Time().scale == 0) return;
    const auto end = [this](const engine::Node* at) { return (at ? at->position() : Vec3(0)) + Vec3(0, yOffset, 0); };
    _lineRender->points.clear();
    CollectLinPos(end(start), end(target), displacement, 0);
    // Each piece adds only its start, so the last end is added here.
    _lineRender->points.push_back(end(target));
}

void ChainLighting::CollectLinPos(Vec3 startPos, Vec3 destPos, float displace, int halvings) {
    constexpr int mostHalvings = 10;  // a detail of 0 would never end
    // With displacement 15 and detail 1 the kink falls to 0.9375 after four halvings: 16 pieces.
    if (displace < detail || halvings == mostHalvings) return _lineRender->points.push_back(startPos);
    const auto kink = [displace] { return (engine::RandomFloat(0, 1) - 0.5f) * displace; };
    const float x = kink(), y = kink(), z = kink();
    const Vec3 middle = (startPos + destPos) / 2.0f + Vec3(x, y, z);
    CollectLinPos(startPos, middle, displace / 2, halvings + 1);
    CollectLinPos(middle, destPos, displace / 2, halvings + 1);
}

}  // namespace ZQ
