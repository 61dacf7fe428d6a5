/*
 * Gathers frame time until it reaches the tick, then moves to the next name and wraps round after
 * the last one.
 */
#include "game/core/ui/ui_sequence.h"

#include "engine/clock.h"
#include "engine/node.h"

namespace ZQ {

void UISequence::Started() { mSpriteScript = node()->Get<engine::Sprite>(); }

void UISequence::Frame() {
    if (m_TickTime > m_AllTime) {
        m_AllTime += engine::Time().frame;
        return;
    }
    // The rest is kept: 0.13 gathered at a tick of 0.1 leaves 0.03.
    m_AllTime -= m_TickTime;
    if (mStrSpriteName.empty()) return;
    SpritePos = (SpritePos + 1) % mStrSpriteName.size();
    if (mSpriteScript) mSpriteScript->spriteName(mStrSpriteName[SpritePos]);
}

}  // namespace ZQ
