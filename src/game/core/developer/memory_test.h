#pragma once
#include <string>
#include <vector>

#include "engine/node.h"

namespace ZQ {

// Fills the memory with figures, and frees it.
class MemoryTest : public engine::Component {
protected:
    void Created() override;
    void Started() override;

private:
    void Draw();
    void Spawn();

    std::string _cardID = "1001", _num = "10";
    std::vector<engine::Ref<engine::Node>> _modelsList;

    BOOST_DESCRIBE_CLASS(MemoryTest, (), (), (), ())
};

}  // namespace ZQ
