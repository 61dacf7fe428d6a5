/*
 * Shows one of two nodes at a time: xObj for a life that is lost, oObj for one left.
 */
#pragma once
#include "engine/node.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// One life.
class LoseCountIterm : public UIBaseWindow {
public:
    void SetLosed(bool isLost) {
        xObj->active(isLost);
        oObj->active(!isLost);
    }

private:
    engine::Ref<engine::Node> xObj, oObj;

    BOOST_DESCRIBE_CLASS(LoseCountIterm, (UIBaseWindow), (), (), (xObj, oObj))
};

}  // namespace ZQ
