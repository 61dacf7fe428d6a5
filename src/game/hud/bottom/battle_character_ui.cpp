/*
 * Shows the selected unit and keeps its numbers current. ShowCharacter stores the unit and, only
 * if it is another one, has ShowData fill the sheet anew; Frame then updates the bars, attack,
 * armour, attack speed and recovery while the unit lives. Once it is dead, the last values stand.
 * The buff icons go their own way: they come from a pool and are rebuilt as a whole by UpdateBuff.
 */
#include "game/hud/bottom/battle_character_ui.h"

#include <cmath>

#include "base/format.h"
#include "base/text.h"
#include "battle/units/buff.h"
#include "battle/units/character.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "engine/lists.h"
#include "game/core/pool/pool_mgr.h"
#include "game/core/ui/tools.h"
#include "game/hud/bottom/battle_buff_icon.h"
#include "game/hud/hud_helper.h"
#include "game/hud/info/battle_card_helper.h"

namespace ZQ {

void BattleCharacterUI::ShowCharacter(const Character& character) {
    if (&character != _character) {
        _character = &character;
        ShowData();
    }
    Show();
}

void BattleCharacterUI::ShowData() {
    BattleUnitSheet::ShowData(_character->cardData(), _character->heroCarData());
    attackDistance->text(Str(_base.atkDisatance.NormalizeToInt()));
    BattleCardHelper::SetTalentColor(attackDistance, _base.atkDisatance != _heroCard->AttackDistance);
    hpRecovery->text("");
    mpRecovery->text("");
    // UpdatePorperty writes the interval only when the speed differs from this value, so at a
    // speed of exactly 1 the text from before stays.
    _lastAtkSpeed = 1;
    UpdateBars();  // also of one that has just fallen
}

void BattleCharacterUI::Frame() {
    if (!HudHelper::ownPlayer()) return;
    if (!_character) return Hide();
    if (!_character->isDead()) UpdatePorperty();
}

FixedNum BattleCharacterUI::armorValue() const { return HudHelper::ownPlayer() ? _character->def() : 0; }

void BattleCharacterUI::UpdatePorperty() {
    UpdateBars();
    atk->text(BonusText(_base.atk, _character->atk() - _base.atk));
    armor->text(BonusText(_base.def, _character->def() - _base.def));
    if (const FixedNum speed = _character->atkSpeed(); speed != _lastAtkSpeed) {
        _lastAtkSpeed = speed;
        atkSpeed->text(IntervalText(_heroCard->AttackCd, speed, _base.atkSpeedRatio));
    }
    UpdateRecovery();
}

void BattleCharacterUI::UpdateBars() {
    const int hp = _character->hp().NormalizeToInt();
    // The maximum takes the talent colour when the sheet's base value differs from the card's own
    // HpFull.
    const char* colour = _base.hpMax == _heroCard->HpFull ? Constant::whilteColorStr : Constant::talentColorStr;
    hpSprite->fill(HudHelper::Share(hp, _character->hpMax().NormalizeToFloat()));
    hpLabel->text(Format("{0} / [{1}]{2}[-]", hp, colour, _base.hpMax));

    const int mp = _character->mp().NormalizeToInt(), mpMax = _character->mpMax().NormalizeToInt();
    mpSprite->fill(HudHelper::Share(mp, mpMax));
    mpLabel->text(Format("{0} / {1}", mp, mpMax));
}

void BattleCharacterUI::UpdateRecovery() {
    const int hpGain = _character->hpRecoveryFinalVal(), mpGain = _character->mpRecoveryFinalVal();
    // Unlike the gain of mana, this one is cleared as soon as it falls below 1.
    hpRecovery->text(_character->hp() != _character->hpMax() && hpGain >= 1 ? Format("+{0}", hpGain) : "");
    // That of mana stays, once shown, until the mana is full.
    if (_character->mp() == _character->mpMax())
        mpRecovery->text("");
    else if (mpGain >= 1)
        mpRecovery->text(Format("+{0}", mpGain));
}

// Fixed point falls a little short of most shares: 15 % of 20 are 2.9999.
std::string BattleCharacterUI::BonusText(int base, FixedNum bonus) {
    // Rounded, not cut: a base of 20 with a bonus of 2.9999 reads 20 + 3, in green. A bonus that
    // rounds to 0 leaves the base alone.
    const long extra = std::lround(bonus.NormalizeToFloat());
    if (extra > 0) return Format("{0} [00ff00]+ {1}[-]", base, extra);
    if (extra < 0) return Format("{0} [ff0000]- {1}[-]", base, -extra);
    return Str(base);
}

std::string BattleCharacterUI::IntervalText(int attackCd, FixedNum speed, FixedNum baseSpeed) {
    // An attackCd of 1500 at a speed of 1.2 gives 1250 ms, shown as 1.25, since the last step
    // rounds to hundredths of a second. A speed of zero shows 0 instead of dividing by it.
    const float ms = speed.IsZero() ? 0 : (attackCd / speed).NormalizeToFloat();
    const char* colour = speed > baseSpeed ? "00ff00" : speed < baseSpeed ? "ff0000" : Constant::whilteColorStr;
    return Format("[{0}]{1}{2}[-]", colour, std::round(ms / 10) / 100, IDSHelper::GetText(Constant::SECOND));
}

void BattleCharacterUI::UpdateBuff() {
    // The list is emptied as it is handed over, so no despawned icon stays in it; icons that are
    // already gone are skipped.
    for (const BattleBuffIcon* icon : std::exchange(_battleBuffIcons, {}))
        if (icon) PoolMgr::instance->Despawn(icon->node(), Constant::UI_POOL, true);
    if (!_character) return;
    const std::string path = std::string(Constant::BATTLE_UI_PATH) + BattleBuffIcon::BATTLE_BUFF_ICON_NAME;
    for (const auto& buff : _character->currentBuff) {
        // A buff without a row gets no icon, because InitData reads the picture from that row.
        engine::Node* made = buff->sdBuff() ? PoolMgr::instance->Spawn(path, Constant::UI_POOL) : nullptr;
        if (!made) continue;
        _battleBuffIcons.emplace_back(made->Get<BattleBuffIcon>())->InitData(*buff);
        Tools::SetParentAndReposition(made, buffGrid->node());
    }
    buffGrid->Reposition();
}

}  // namespace ZQ
