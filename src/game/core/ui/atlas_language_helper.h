#pragma once
#include "engine/component.h"

namespace ZQ {

// On a sprite that shows words: English devices see the picture of that name in the atlas "…_En".
class AtlasLanguageHelper : public engine::Component {
protected:
    void Created() override;

    BOOST_DESCRIBE_CLASS(AtlasLanguageHelper, (), (), (), ())
};

}  // namespace ZQ
