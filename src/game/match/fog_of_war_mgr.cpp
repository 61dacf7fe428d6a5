/*
 * Decides which enemy units and buildings the fog hides, and where its picture begins on screen.
 * Both depend on the foremost own unit and on a fixed line that stays visible without one.
 * CalculateFogOfWar works out the edge, and LateFrame covers the figures and hands the edge to the
 * picture. Init must have run before either does anything.
 */
#include "game/match/fog_of_war_mgr.h"

#include <glm/common.hpp>

#include "base/event_mgr.h"
#include "base/text.h"
#include "battle/match/building_mgr.h"
#include "battle/match/player_mgr.h"
#include "battle/units/character.h"
#include "battle/units/character_mgr.h"
#include "data/card_helper.h"
#include "data/constant.h"
#include "data/tables/cards.h"
#include "engine/camera.h"
#include "engine/clock.h"
#include "game/account/accout.h"
#include "game/core/ui/ui_manager.h"
#include "game/hud/camera_mgr.h"
#include "game/match/building_model.h"
#include "game/match/character_look.h"
#include "game/match/fog_of_war_controller.h"
#include "game/match/one_versus_one_game_mgr.h"

namespace ZQ {
namespace {

constexpr int battlesWithHints = 5;

bool BattleRuns() { return CharacterMgr::instance && PlayerMgr::instance->ownTeam(); }

const Character* OwnFront() {
    return BattleRuns() ? CharacterMgr::instance->GetFrontCharacte(PlayerMgr::instance->ownTeam()->teamNum()) : nullptr;
}

const CharacterLook* FigureOf(const Character& unit) { return dynamic_cast<const CharacterLook*>(&unit.look()); }

engine::Vec3 ShownAt(const Character& unit) {
    const CharacterLook* figure = FigureOf(unit);
    return figure ? figure->renderPos() : engine::Vec3(unit.pos().vector3());
}

bool IsBeginnersLadderBattle() {
    // The type must match exactly: managers derived from this one give no hints.
    return Accout::battleCnt() <= battlesWithHints && GameMgr::Instance &&
           typeid(*GameMgr::Instance) == typeid(OneVersusOneGameMgr);
}

}  // namespace

void FogOfWarMgr::Destroyed() {
    if (instance == this) instance = nullptr;
}

void FogOfWarMgr::Init() {
    // Further calls do nothing, so the line's starting place is read just once.
    if (std::exchange(_init, true)) return;
    _fogOfWarLinePos = fogOfWarLine->position();
    _cameraDir = CameraMgr::instance ? CameraMgr::instance->node()->right() : engine::Vec3(1, 0, 0);
    _fogOfWarLineTargetPos = _fogOfWarLinePos + _cameraDir * fogOfWarEnemyOffset;
    if (GameMgr::Instance && GameMgr::Instance->isRecord()) enableFogOfWar = false;
    if (!enableFogOfWar) return;
    const std::string path = Str(Constant::BATTLE_UI_PATH, FogOfWarController::FOG_OF_WAR_PANEL);
    _fogOfWarController = UIManager::Open<FogOfWarController>(path, true);
}

void FogOfWarMgr::Switch(bool on) {
    if (!_fogOfWarController) return;
    enableFogOfWar = on;
    _fogOfWarController->node()->active(on);
    if (!BattleRuns()) return;
    CoverUnits();
    CoverBuildings();
}

void FogOfWarMgr::DestroyUI() {
    if (_fogOfWarController) engine::Node::Destroy(_fogOfWarController->node());
}

// Hidden is what lies beyond both the line and the front unit's sight, each pushed out by
// fogOfWarEnemyOffset. With offsets of 5 and 2 and the front at 10, sight ends at 17. The line's
// part is fixed in Init, so Retreat moves the picture without hiding anything.
bool FogOfWarMgr::CheckIsInFogOfWar(engine::Vec3 position) const {
    if (!enableFogOfWar || !IsAhead(position, _fogOfWarLineTargetPos)) return false;
    const Character* front = OwnFront();
    if (!front) return true;
    const float sight = fogOfWarFrontOffset + fogOfWarEnemyOffset;
    return IsAhead(position, engine::Vec3(front->pos().vector3()) + _cameraDir * sight);
}

void FogOfWarMgr::LateFrame() {
    if (!_init || !enableFogOfWar || !BattleRuns()) return;
    CoverUnits();
    CoverBuildings();
    if (_fogOfWarController) _fogOfWarController->SetPercent(_fogOfWar);
}

void FogOfWarMgr::CoverUnits() const {
    const bool givesHints = IsBeginnersLadderBattle();
    for (Character* unit : CharacterMgr::instance->GetAllCharacter()) {
        if (!FigureOf(*unit)) continue;
        const bool isHidden = unit->isCompetitor() && CheckIsInFogOfWar(ShownAt(*unit));
        // Set for own units as well, with false, so that one which came over from the enemy does
        // not stay hidden.
        unit->SetIsInFogOfWar(isHidden);  // also of those that have changed sides
        if (givesHints && unit->isCompetitor() && !isHidden)
            EventMgr::instance->TriggerAction(EventName::OutOfFog, CardHelper::ConvertCardToCid(unit->cardData().Id));
    }
}

void FogOfWarMgr::CoverBuildings() const {
    for (const Building* building : BuildingMgr::instance->buildingList()) {
        auto* look = dynamic_cast<BuildingModel*>(&building->look());
        if (look && look->model() && building->teamNum() != PlayerMgr::instance->ownTeam()->teamNum())
            look->SetIsInFogOfWar(CheckIsInFogOfWar(look->model()->position()));
    }
}

void FogOfWarMgr::CalculateFogOfWar() {
    const engine::Camera* camera = engine::Camera::Main();
    if (!_init || !camera || !BattleRuns()) return;
    const Character* front = OwnFront();
    FollowFront(front);
    engine::Vec3 edge = _fogOfWarLinePos;
    if (front) {
        const engine::Vec3 seen = ShownAt(*front) + _cameraDir * fogOfWarFrontOffset;
        // The edge never falls behind the line, however far back the front unit stands.
        if (IsAhead(seen, edge)) edge = seen;
    }
    _fogOfWar = camera->WorldToViewport(edge).x;
}

void FogOfWarMgr::FollowFront(const Character* front) {
    const Character* former = std::exchange(_lastTarget, front);
    // A retreat under way is not started anew when the front changes again.
    if (!former || former == front || _isMovingFogOfWarLine) return;
    const engine::Vec3 stood = ShownAt(*former);
    const bool isOvertaken = front && IsAhead(ShownAt(*front), stood);
    // If the new front unit is already further ahead, the edge simply follows it. Otherwise the
    // picture would jump back from where the former one stood, so it glides.
    if (!isOvertaken && IsAhead(stood, _fogOfWarLinePos)) Start(Retreat(stood));
}

engine::Routine FogOfWarMgr::Retreat(engine::Vec3 from) {
    _isMovingFogOfWarLine = true;
    // The line's own place, kept here because the loop uses the member itself for the glide. At a
    // crossFadeSpeed of 2 this takes half a second.
    const engine::Vec3 target = _fogOfWarLinePos;
    for (float part = 0; part <= 1; part += engine::Time().frame * crossFadeSpeed) {
        _fogOfWarLinePos = glm::mix(from, target, part);
        co_await engine::NextFrame{};
    }
    // The last step rarely lands on exactly 1, so the place is restored in full.
    _fogOfWarLinePos = target;
    _isMovingFogOfWarLine = false;
}

}  // namespace ZQ
