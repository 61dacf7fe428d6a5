#pragma once
#include "engine/node.h"

namespace ZQ {

// Hides what lies too far ahead of the player's own units.
class FogOfWarMgr : public engine::Component {
public:
    static inline FogOfWarMgr* instance = nullptr;  // none outside battles

    virtual bool CheckIsInFogOfWar(engine::Vec3 /*position*/) const { return false; }
    virtual void CloseFogOfWar() {}

    BOOST_DESCRIBE_CLASS(FogOfWarMgr, (), (), (), ())
};

}  // namespace ZQ
