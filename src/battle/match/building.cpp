/*
 * Keeps the card, the money and the figure of one building on a slot. A wave calls
 * CreateCharacter, which sends out a unit and writes off half of what was paid since the last one,
 * while Upgrade adds new money at full value. The sale price and the origin check are read from
 * these sums.
 */
#include "battle/match/building.h"

#include <algorithm>

#include "battle/frame/card_data_mgr.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/frame/state_hash.h"
#include "battle/match/battle_report_mgr.h"
#include "battle/match/building_mgr.h"
#include "battle/match/player.h"
#include "battle/match/sub_strate.h"
#include "battle/units/character_mgr.h"
#include "battle/view.h"
#include "data/tables/cards.h"

namespace ZQ {

// The members are set in the order of their declaration. The look comes last, so MakeLook receives
// a building whose card and costs are already filled in.
Building::Building(SubStrate* subStrate, Player* owner, const SDCard& cardData)
    : _subStrate(subStrate),
      _owner(owner),
      _cardData(&cardData),
      _sdHeroCard(SDHeroCard::GetElement(cardData.Id)),
      _originCost(_sdHeroCard->Cost),
      _deltaCost(_originCost),
      _isCrystal(CardDataMgr::IsCrystalCard(cardData.Id)),
      _look(&FightCommonMgr::instance->view().MakeLook(*this)) {}

void Building::CreateCharacter() {
    if (_isCrystal) return;
    if (!CharacterMgr::instance->CreateCharacter(_owner, _subStrate->createCharacterNode(), _cardData)) return;
    BattleReportMgr::instance->RecvCharacterGoOutOfBattle(_owner->numberID(), cardID(), 1);
    // Only a unit that really came out uses up money. With 100 paid, the first unit leaves _cost
    // 50 and _deltaCost 0; a second without an upgrade adds nothing.
    _cost += _deltaCost / 2;
    _deltaCost = 0;
    // Not now: the rules walk the list of buildings.
    if (_sdHeroCard->Lansquenet) LockStepHelper::RegisterTimeAction(1, Callback::To<&Building::RemoveBuilding>(this));
}

void Building::Upgrade(const SDCard& cardData) {
    _cardData = &cardData;
    _sdHeroCard = SDHeroCard::GetElement(cardData.Id);
    _originCost += _sdHeroCard->Cost;
    _deltaCost += _sdHeroCard->Cost;
    _look->Upgraded();
}

void Building::RemoveBuilding() {
    // This runs a frame after it was ordered. If the slot has changed hands by then, its new
    // building must stay.
    if (_subStrate->currentBuilding() == this) BuildingMgr::instance->RemoveBuilding(_subStrate->id());
}

void Building::Destroy() { _look->Ended(); }

// With 100 paid, one unit sent out and a 60 upgrade since, this gives 160, or 50 + 60 = 110 once
// the owner has soldCharacter set.
int Building::GetSoldGold() const { return _owner->soldCharacter() ? _cost + _deltaCost : _originCost; }

bool Building::CheckIsOriginCost() const { return _originCost == _cost + _deltaCost; }

bool Building::CheckCanUpgrade(const std::string& cardID) const {
    return std::ranges::find(GetUpgradeBranchList(), cardID) != GetUpgradeBranchList().end();
}

const List<std::string>& Building::GetUpgradeBranchList() const { return _sdHeroCard->CidAdvanceUnlock; }

void Building::HideBuilding() { _look->HideModel(); }

void Building::ShowBuilding() { _look->ShowModel(); }

const std::string& Building::cardID() const { return _cardData->Id; }

TeamNum Building::teamNum() const { return _subStrate->teanNum(); }

void Building::AddTo(StateHash& hash) const {
    hash.Add(cardID());
    hash.Add(_originCost);
    hash.Add(_deltaCost);
    hash.Add(_cost);
}

}  // namespace ZQ
