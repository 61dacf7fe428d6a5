#pragma once
#include "engine/widget.h"
#include "game/core/widgets/guassin_blur_helper.h"

namespace ZQ {

// On the texture behind a window: shows what lies there, blurred, where the scene has a GuassinBlurHelper.
class GuassinTexture : public engine::Component {
protected:
    void Created() override;
    void Enabled() override;
    void LateFrame() override;
    void Disabled() override;

private:
    engine::Ref<engine::TextureWidget> _texture;
    engine::Ref<GuassinBlurHelper> _helper;  // whose picture it shows

    BOOST_DESCRIBE_CLASS(GuassinTexture, (), (), (), ())
};

}  // namespace ZQ
