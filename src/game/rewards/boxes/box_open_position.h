#pragma once
#include <vector>

#include "engine/widget.h"

namespace ZQ {

class BoxCardUI;
class BoxOpenPositionFlyAnimCon;

// The places of a certain number of cards: the widgets below it.
class BoxOpenPosition : public engine::Component {
public:
    int count = 0;

    void MakeRows(int cards);  // out of its one place
    void AddCard(engine::Node* card);
    void SetSpaceTimeAndFlySpeed(float spaceTime, float speed);
    void SetFlyAnimStartPos(engine::Vec3 start, const std::vector<engine::Ref<BoxCardUI>>& cards);
    void StartFlyAnim();
    bool allFlyAnimFinished() const { return _finishedAnimCount == _boxFlyAnimCon.size(); }

protected:
    void Created() override;

private:
    static engine::Routine Launch(engine::Ref<BoxOpenPosition> group);

    std::vector<engine::Ref<engine::Widget>> _pos;
    std::vector<engine::Ref<BoxOpenPositionFlyAnimCon>> _boxFlyAnimCon;
    std::size_t _index = 0, _finishedAnimCount = 0;
    float _spaceTime = 0, _speed = 0;

    BOOST_DESCRIBE_CLASS(BoxOpenPosition, (), (count), (), ())
};

}  // namespace ZQ
