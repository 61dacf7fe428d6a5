#pragma once
#include <vector>

#include "engine/component.h"

namespace ZQ {

class BoxContainer;

// The row of slots. The main window includes it: "Prefab/UI/BoxUI/BoxUI", 620 by 170 units.
class BoxUI : public engine::Component {
public:
    static inline BoxUI* instance = nullptr;

    void RegisterBoxContainer(BoxContainer* container);
    void ShowBox();  // gives every slot its box
    BoxContainer* GetFirstBoxContainer() const;

protected:
    void Created() override { instance = this; }
    void Started() override { ShowBox(); }
    void Destroyed() override;

private:
    void OnClick();

    std::vector<engine::Ref<BoxContainer>> _boxContainer;

    BOOST_DESCRIBE_CLASS(BoxUI, (), (), (), ())
};

}  // namespace ZQ
