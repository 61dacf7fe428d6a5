/*
 * Writes a unit's values into labels and slides the panel by playing one position tween forwards
 * or backwards. An update slides the panel in only while _isOut is set, so further updates do not
 * replay the tween.
 */
#include "game/hud/spare/ui_info_panel.h"

#include <boost/describe/enum_to_string.hpp>

#include "base/text.h"
#include "battle/units/character.h"
#include "data/tables/cards.h"
#include "engine/animation.h"

namespace ZQ {

void UIInfoPanel::Slide(bool in) {
    auto* tween = node()->Get<engine::TweenPosition>();
    // Without a tween _isOut stays unchanged.
    if (!tween) return;
    tween->enabled(true);
    tween->Play(in);
    _isOut = !in;
}

void UIInfoPanel::UpdateCharacte(const Character& character) {
    const auto outOf = [](FixedNum now, FixedNum most) {
        return Str(now.NormalizeToInt(), " / ", most.NormalizeToInt());
    };
    // Base and bonus stand apart: a base of 50 and a current 62 read "50 + 12", an equal pair just
    // "50".
    const auto withExtra = [](int source, FixedNum now) {
        const int extra = (now - source).NormalizeToInt();
        return extra == 0 ? Str(source) : Str(source, " + ", extra);
    };
    if (_isOut) PlayIn();
    characterName->text(character.heroCarData().PrefabName);
    hpLabel->text(outOf(character.hp(), character.hpMax()));
    mpLabel->text(outOf(character.mp(), character.mpMax()));
    atkType->text(boost::describe::enum_to_string(character.atkType(), ""));
    armorType->text(boost::describe::enum_to_string(character.armorType(), ""));
    atk->text(withExtra(character.sourceAtk(), character.atk()));
    armor->text(withExtra(character.sourceDef(), character.def()));
}

}  // namespace ZQ
