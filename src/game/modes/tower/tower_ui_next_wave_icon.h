#pragma once
#include "engine/widget.h"

namespace ZQ {

class TowerCardInfo;

// A card of the next wave. It tells its values while the finger is down.
class TowerUINextWaveIcon : public engine::Component {
public:
    void SetCardID(const std::string& cardID);
    void SetUnkonwnCard();

protected:
    void Pressed(bool down) override;

private:
    engine::Ref<engine::Sprite> icon;
    engine::Ref<TowerCardInfo> towerCardInfo;
    std::string _cardID;  // empty: the covered one

    BOOST_DESCRIBE_CLASS(TowerUINextWaveIcon, (), (), (), (icon, towerCardInfo))
};

}  // namespace ZQ
