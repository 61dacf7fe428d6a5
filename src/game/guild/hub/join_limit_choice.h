#pragma once
#include "engine/widget.h"

namespace ZQ {

enum class ConsortiaJoinLimitType;

// Who may join, and with how many points: chosen when a guild is founded and in its settings.
class JoinLimitChoice : public engine::Component {
public:
    void Choose(ConsortiaJoinLimitType limit, int points);
    ConsortiaJoinLimitType joinType() const;
    int requestIntegral() const;

protected:
    void Created() override;

private:
    void Step(int limits, int scores);

    engine::Ref<engine::Label> joinLimitLabel, internalLimitLabel;
    engine::Ref<engine::Button> nextLimitBtn, lastLimitBtn, nextIntergrationBtn, lastIntergrationBtn;
    int joinLimitIndex = 0, needInternalIndex = 0;

    BOOST_DESCRIBE_CLASS(JoinLimitChoice, (), (), (),
                         (joinLimitLabel, internalLimitLabel, nextLimitBtn, lastLimitBtn, nextIntergrationBtn,
                          lastIntergrationBtn))
};

}  // namespace ZQ
