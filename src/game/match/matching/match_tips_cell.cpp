/*
 * Measures one picture, slides it in and switches its labels; a roll first moves the node to its
 * starting offset, then plays the clip if there is an animator.
 */
#include "game/match/matching/match_tips_cell.h"

#include "engine/animation.h"

namespace ZQ {

int MatchTipsCell::width() const { return node()->Below<engine::Sprite>()->width(); }

void MatchTipsCell::Roll(float fromX, const std::string& clip) {
    node()->localPosition({fromX, 0, 0});
    if (auto* animator = node()->Get<engine::Animator>()) animator->Play(clip);
}

void MatchTipsCell::SwitchLabels(bool on) {
    for (engine::Label* label : node()->AllBelow<engine::Label>(true)) label->enabled(on);
}

}  // namespace ZQ
