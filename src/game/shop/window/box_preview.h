#pragma once
#include "engine/widget.h"

namespace ZQ {

struct SDBox;

// A box before it is bought: it springs up, and tells how many cards it holds.
class BoxPreview : public engine::Component {
public:
    void Show(const SDBox* box);  // in place of the former one; none: it is empty
    void EndScene();

    engine::Ref<engine::Node> epicInfo;

protected:
    void Destroyed() override { EndScene(); }

private:
    engine::Ref<engine::TextureWidget> boxTexture;
    engine::Ref<engine::Label> boxName, cardNum, rareNum, epicNum;
    bool _hasScene = false;

    BOOST_DESCRIBE_CLASS(BoxPreview, (), (epicInfo), (), (boxTexture, boxName, cardNum, rareNum, epicNum))
};

}  // namespace ZQ
