#pragma once
#include <functional>
#include <string>

#include "engine/widget.h"

namespace ZQ {

// Presents one hero on a stand, in the middle of a lesson.
class CharacterDisplayInTraining : public engine::Component {
public:
    void SetCloseCallback(std::function<void()> callback) { _callback = std::move(callback); }

protected:
    void Created() override;

private:
    void CreateCharacter();
    void OnBtnClick();

    std::string cardID;
    engine::Ref<engine::Node> stage;
    engine::Ref<engine::Button> close;
    std::function<void()> _callback;

    BOOST_DESCRIBE_CLASS(CharacterDisplayInTraining, (), (), (), (cardID, stage, close))
};

}  // namespace ZQ
