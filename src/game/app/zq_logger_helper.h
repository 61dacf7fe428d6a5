#pragma once
#include "base/zq_logger.h"
#include "engine/component.h"

namespace ZQ {

// Stands in the first scene and makes the logger ready.
class ZQLoggerHelper : public engine::Component {
protected:
    void Created() override { ZQLogger::Init(); }

    BOOST_DESCRIBE_CLASS(ZQLoggerHelper, (), (), (), ())
};

}  // namespace ZQ
