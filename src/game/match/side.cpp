/*
 * Rewrites the last three letters of matching sprite names, so "flag_own" becomes "flag_foe" for
 * the other side, and can be run again later.
 */
#include "game/match/side.h"

#include "engine/node.h"
#include "engine/render.h"

namespace ZQ {

void ShowSide(const engine::Node* model, bool own) {
    for (auto* picture : model->AllBelow<engine::PictureRenderer>(true)) {
        std::string& name = picture->sprite;
        if (name.ends_with("_own") || name.ends_with("_foe")) name.replace(name.size() - 3, 3, own ? "own" : "foe");
    }
}

}  // namespace ZQ
