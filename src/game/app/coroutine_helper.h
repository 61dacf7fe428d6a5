#pragma once
#include "engine/component.h"

namespace ZQ {

// Runs routines for plain classes, across scenes. Starting one runs it to its first wait.
class CoroutineHelper : public engine::Component {
public:
    static CoroutineHelper* instance;
    static engine::RoutineId StartCoroutineBehaviour(engine::Routine routine);  // 0 when there is no host yet
    static void StopCoroutineBehaviour(engine::RoutineId id);

protected:
    void Created() override;
    void Destroyed() override;

    BOOST_DESCRIBE_CLASS(CoroutineHelper, (), (), (), ())
};

}  // namespace ZQ
