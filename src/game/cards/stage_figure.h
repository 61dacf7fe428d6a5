#pragma once
// Heroes that stand on a stage, to be looked at.

#include "engine/node.h"

namespace ZQ {

struct SDHeroCard;

engine::Node* SpawnStageFigure(const SDHeroCard& hero, engine::Layer layer);  // from the pool; none without a template
void DespawnStageFigure(engine::Node* figure);                                // none: nothing

}  // namespace ZQ
