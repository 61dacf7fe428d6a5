#pragma once
#include "game/cards/display_stage_mgr.h"

namespace ZQ {

// Where the figure of the academy's stage window stands.
class TrainDisplayStageMgr : public DisplayStageMgr {
public:
    static inline TrainDisplayStageMgr* mgr = nullptr;

protected:
    void Created() override {
        mgr = this;
        InitStage();
    }
    void Destroyed() override {
        DisplayStageMgr::Destroyed();
        if (mgr == this) mgr = nullptr;
    }

    BOOST_DESCRIBE_CLASS(TrainDisplayStageMgr, (DisplayStageMgr), (), (), ())
};

}  // namespace ZQ
