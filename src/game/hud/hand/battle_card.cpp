/*
 * Gives a card widget its data, its presses and a shade for the part of the price that is still
 * lacking. A press notes the time and the card; Frame opens the info once it has lasted long
 * enough, and a click counts only for the card that was pressed. SetMask places the shade at once,
 * while UpdateMask moves it by the frame's time and turns the card gray or white.
 */
#include "game/hud/hand/battle_card.h"

#include <algorithm>
#include <limits>

#include "data/card_helper.h"
#include "data/tables/cards.h"
#include "engine/clock.h"
#include "engine/pointer.h"
#include "game/cards/cells/card_ui.h"
#include "game/hud/battle_progress.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/hud/hud_helper.h"
#include "game/match/sub_strate_mgr.h"

namespace ZQ {

void BattleCard::Created() {
    _animator = node()->Below<engine::Animator>(true);
    mask->fill(0);
}

void BattleCard::SetCardData(const SDCard& cardData) {
    _cardData = &cardData;
    _cardID = cardData.Id;
    cardUI->InitHeroCard(cardData);
}

// A hidden or undealt card matches nothing. Ids that differ still match if they convert to the
// same number.
bool BattleCard::ShowsCardNumberOf(const std::string& cardID) const {
    return node()->active() && !_cardID.empty() &&
           CardHelper::ConvertCardToCid(_cardID) == CardHelper::ConvertCardToCid(cardID);
}

void BattleCard::Deal(const SDCard& cardData) {
    SetCardData(cardData);
    Show();
    PlayAnim();
}

void BattleCard::PlayAnimation(const std::string& state) {
    if (_animator) _animator->Play(state);
}

// ---- Presses

void BattleCard::Pressed(bool down) {
    _isPressed = down;
    if (!down) return;
    _pressedTime = engine::Time().realNow;
    _pressedCardID = _cardID;
}

void BattleCard::Frame() {
    const bool held = _isPressed && engine::Time().realNow - _pressedTime > _pressedActiveTime;
    if (held) engine::ThePointer().OnlyReads();
    // A card dealt under a resting finger does not open its info; it has to be pressed itself.
    if (held && !_showCardInfo && _cardID == _pressedCardID) ShowCardInfo();
    if (!_isPressed && _showCardInfo) HideCardInfo();
}

void BattleCard::Disabled() {
    _isPressed = _isPlayMoneyEnoughAnim = false;
    if (_showCardInfo) HideCardInfo();
}

// What was ordered may have put another card below the finger.
bool BattleCard::CheckCardCanClick() const {
    return _cardID == _pressedCardID && !HudHelper::isRecord() &&
           BattleUIMgr::instance->CheckBtnCanClick(node()->name());
}

// ---- Drags

bool BattleCard::CheckIsInCardPanel() const { return node()->localPosition().y - _localOriginPos.y < 70; }

// Adds the number of panels to each depth, so that their order holds: 5, 6, 7 become 8, 9, 10.
// Each lift needs one lowering with the same panels, or the depths drift.
void BattleCard::Lift(bool lifted) {
    const auto panels = node()->AllBelow<engine::Panel>(true);
    const int step = static_cast<int>(panels.size());
    for (engine::Panel* panel : panels) panel->depth(panel->depth() + (lifted ? step : -step));
}

void BattleCard::ShowFace(bool shown) {
    if (_animator) _animator->node()->active(shown);
}

void BattleCard::PushBackToUI() {
    node()->localPosition(_localOriginPos);
    ShowFace(true);
}

// ---- What is lacking

void BattleCard::SetMask(int price, int have) {
    _lastDtCost = price - have;
    _targetFillAmount = HudHelper::Share(_lastDtCost, price);
    _fillAmountSpeed = 0;
    mask->fill(_targetFillAmount);
}

// The shade jumps up when something was paid, and sinks within a second to where income has brought it.
void BattleCard::UpdateMask(int price, int have) {
    // At price 100, when gold goes from 30 to 50, the share lacking goes from 0.7 to 0.5 and the
    // speed is -0.2 a second. If it drops to 0 instead, the speed is positive and the shade stands
    // at 1 at once.
    if (price - have != _lastDtCost) {
        _lastDtCost = price - have;
        // Below zero when there is more than enough: on the way from 0.5 to -0.5 the shade is gone
        // after half a second.
        _targetFillAmount = price == 0 ? 0 : static_cast<float>(_lastDtCost) / static_cast<float>(price);
        _fillAmountSpeed = _targetFillAmount - mask->fill();
    }
    const float sunk = mask->fill() + _fillAmountSpeed * engine::Time().realFrame;
    mask->fill(_fillAmountSpeed > 0 ? _targetFillAmount : std::max(sunk, _targetFillAmount));
    mask->fill() > 0 ? SetGray() : SetWhite();
    CheckStopCardAnim();
}

void BattleCard::Cover() {
    mask->fill(1);
    _lastDtCost = std::numeric_limits<int>::min();  // so that the shade sinks again, whatever the gold
    SetGray();
}

void BattleCard::SetGray() {
    _isWhite = false;
    cardUI->SetGray();
}

void BattleCard::SetWhite() {
    const BattleUIMgr& hud = *BattleUIMgr::instance;
    // Comes before the test of _isWhite, since a slot may be chosen when the card has long been
    // white.
    const bool wanted = _cardType == cardType::heroCard && SubStrateMgr::instance->currentSelectedSubstrate();
    if (wanted && !_isPlayMoneyEnoughAnim && !hud.isDrag() && !hud.battleProgress->isShow()) {
        PlayAnimation("money_enough");
        _isPlayMoneyEnoughAnim = true;
    }
    if (_isWhite) return;
    _isWhite = true;
    cardUI->SetWhite();
}

void BattleCard::CheckStopCardAnim() {
    if (!_isPlayMoneyEnoughAnim) return;
    if (SubStrateMgr::instance->currentSelectedSubstrate() && !BattleUIMgr::instance->battleProgress->isShow()) return;
    PlayAnimation("normal");
    _isPlayMoneyEnoughAnim = false;
}

}  // namespace ZQ
