#pragma once
#include <string>
#include <vector>

#include "engine/widget.h"

namespace ZQ {

// Shows pictures one after the other on its sprite, at most one a frame.
class UISequence : public engine::Component {
public:
    float m_TickTime = 0.1f;  // seconds a picture
    std::vector<std::string> mStrSpriteName;

protected:
    void Started() override;
    void Frame() override;

private:
    float m_AllTime = 0;
    unsigned SpritePos = 0;
    engine::Ref<engine::Sprite> mSpriteScript;

    BOOST_DESCRIBE_CLASS(UISequence, (), (m_TickTime, mStrSpriteName), (), ())
};

}  // namespace ZQ
