#pragma once
#include <string>

#include "engine/node.h"
#include "engine/widget.h"

namespace ZQ {

class BattleTalkCell;

// Fixed phrases and faces that the two players send each other.
class BattleTalkUI : public engine::Component {
public:
    static inline BattleTalkUI* instance = nullptr;

    void Send(const std::string& id);              // what the player chose
    void Talk(const std::string& id, bool isOwn);  // in the bubble of a side
    void CloseTalkingPanel();

    engine::Ref<engine::Button> talk;

protected:
    void Created() override;
    void Destroyed() override;

private:
    void OnBtnClick();

    static constexpr int _maxChatTimes = 15;  // with so many sent, the panel opens once more

    engine::Ref<engine::Node> talkPanel;
    engine::Ref<BattleTalkCell> ownTalk, competitorTalk;
    bool _isTalking = false;
    int _chatTimes = 0;

    BOOST_DESCRIBE_CLASS(BattleTalkUI, (), (talk), (), (talkPanel, ownTalk, competitorTalk))
};

}  // namespace ZQ
