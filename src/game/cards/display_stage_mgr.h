#pragma once
#include "engine/node.h"

namespace ZQ {

// Shows the figure of a hero card in a window.
class DisplayStageMgr : public engine::Component {
public:
    static inline DisplayStageMgr* instance = nullptr;

    engine::Node* Model() const { return _model; }  // the figure that is shown
    void Model(engine::Node* value) { _model = value; }
    float modelRotationY() const { return _modelRotationY; }  // degrees
    void modelRotationY(float value) { _modelRotationY = value; }

protected:
    void Created() override { instance = this; }
    void Destroyed() override {
        if (instance == this) instance = nullptr;
    }

private:
    engine::Ref<engine::Node> _model;
    float _modelRotationY = 0;

    BOOST_DESCRIBE_CLASS(DisplayStageMgr, (), (), (), ())
};

}  // namespace ZQ
