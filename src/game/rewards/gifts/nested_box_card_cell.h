#pragma once
#include <string>

#include "engine/widget.h"

namespace ZQ {

struct ProtocolAwardData;

// In the window of daily gifts: the large picture of a day's first award, or a day's wrapped gift.
class NestedBoxCardCell : public engine::Component {
public:
    void InitAward(const ProtocolAwardData& award);  // a box or a card; others change nothing

    void SetBoxId(int day) { _boxid = day; }
    int boxId() const { return _boxid; }
    const std::string& wrapping() const { return boxClose->spriteName(); }
    void SetBoxState(bool open);
    void SetEffectActive(bool active);
    void SetMissed(bool missed);

private:
    void InitInfo(int cid);

    engine::Ref<engine::Label> cardNum, cardName;
    engine::Ref<engine::Sprite> cardSprite, cardFrame, boxClose;
    engine::Ref<engine::Node> boxOpen, boxLight, effect;
    int _boxid = 0;

    BOOST_DESCRIBE_CLASS(NestedBoxCardCell, (), (), (),
                         (cardNum, cardName, cardSprite, cardFrame, boxClose, boxOpen, boxLight, effect))
};

}  // namespace ZQ
