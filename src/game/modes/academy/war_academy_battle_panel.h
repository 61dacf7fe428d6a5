#pragma once
#include "engine/widget.h"

namespace ZQ {

struct SDTraining;

// The strip that tells the task of a stage during its battle.
class WarAcademyBattlePanel : public engine::Component {
public:
    static constexpr const char* UI_NAME = "WarAcademyBattlePanel";

    void Init(const SDTraining& training);

private:
    engine::Ref<engine::Node> taskTips;

    BOOST_DESCRIBE_CLASS(WarAcademyBattlePanel, (), (), (), (taskTips))
};

}  // namespace ZQ
