#pragma once
#include <string>

#include "engine/component.h"

namespace ZQ {

// On every object that a pool made: where it belongs.
class PoolObj : public engine::Component {
public:
    const std::string& path() const { return _path; }
    void SetPath(std::string path) { _path = std::move(path); }
    bool idle = false;  // lies in its pool

private:
    std::string _path;

    BOOST_DESCRIBE_CLASS(PoolObj, (), (), (), ())
};

}  // namespace ZQ
