/*
 * Turns places on a battle's board into touches of the screen. The functions for slots, units and
 * the castle give a point in the world, ReachOnBoard waits until that point is on the screen and
 * free of widgets, and the taps and drags press there. Screen points go stale as soon as the view
 * moves, so they are worked out again right before use.
 */
#include "hud/board_steps.h"

#include <algorithm>

#include "base/text.h"
#include "battle/frame/path_helper.h"
#include "battle/match/player_mgr.h"
#include "battle/match/sub_strate_group_data.h"
#include "battle/units/character_mgr.h"
#include "engine/engine.h"
#include "engine/input.h"
#include "game/hud/camera_mgr.h"
#include "game/match/character_look.h"
#include "game/match/sub_strate_group.h"

namespace ZQ::Hand {
namespace {

engine::Vec2 ScreenSize() { return {engine::Engine::screenWidth(), engine::Engine::screenHeight()}; }

engine::Vec2 ReachOnBoard(engine::Vec3 place) {
    const auto isFree = [place] {
        const engine::Vec2 at = OnScreen(place);
        // clamp leaves a point as it is only if it lies between 0 and the screen's size, so
        // equality means that it is on the screen: with 1334 pixels, x = 1400 becomes 1334 and
        // fails.
        return at == glm::clamp(at, engine::Vec2(0), ScreenSize()) && !engine::WidgetAt(at);
    };
    if (!Until(isFree)) GiveUp(Str("the board cannot be touched at ", place.x, ", ", place.z));
    return OnScreen(place);
}

}  // namespace

const SubStrate& Slot(int id) {
    for (const auto& slot : SubStrateGroupData::allSubStrate())
        if (slot->id() == id) return *slot;
    GiveUp(Str("there is no slot ", id));
}

engine::Vec3 PlaceOfSlot(int id) { return PathHelper::GetAstarNodePos(Slot(id).astarNode()).vector3(); }

engine::Vec3 PlaceOfUnit(const Character& unit) { return unit.pos().vector3() + engine::Vec3(0, 0.7f, 0); }

engine::Vec3 PlaceOfOwnCastle() {
    const SubStrateGroup* side = SubStrateGroup::Find(PlayerMgr::instance->ownTeam()->teamNum());
    return side->homeBase->position() + engine::Vec3(0, 1.3f, 0);
}

float FurthestStray() {
    float furthest = 0;
    for (const Character* unit : CharacterMgr::instance->GetAllCharacter())
        if (const auto* look = dynamic_cast<const CharacterLook*>(&unit->look()); look && look->model())
            furthest = std::max(furthest, glm::distance(look->model()->position(), engine::Vec3(unit->pos().vector3())));
    return furthest;
}

engine::Vec2 OnScreen(engine::Vec3 place) { return engine::Camera::Main()->WorldToScreen(place); }

void TapGround(engine::Vec3 place, float thenWait) { TapAt(ReachOnBoard(place), thenWait); }
void TapSlot(int id) { TapGround(PlaceOfSlot(id)); }
void TapUnit(const Character& unit) { TapGround(PlaceOfUnit(unit)); }
void TapOwnCastle() { TapGround(PlaceOfOwnCastle()); }

void CarryTo(const Path& card, engine::Vec3 place) {
    // The place is checked before the card is lifted; its point is not kept, because the carried
    // card may push the view.
    ReachOnBoard(place);
    const engine::Vec2 from = Reach(card);
    PressAt(from);
    MoveTo(OnScreen(place));
    // Near an edge the card has pushed the view: follow the place until it rests.
    for (int i = 0; i < 20 && glm::distance(engine::Input::position(), OnScreen(place)) > 1; ++i)
        MoveTo(OnScreen(place));
}

void DragToGround(const Path& card, engine::Vec3 place) {
    CarryTo(card, place);
    Release();
}

void DragToSlot(const Path& card, int id) { DragToGround(card, PlaceOfSlot(id)); }
void DragToUnit(const Path& card, const Character& unit) { DragToGround(card, unit.pos().vector3()); }

void DragViewTo(float x) {
    const CameraMgr& camera = *CameraMgr::instance;
    // If the bounds are 20 apart on 1334 pixels, a unit is 66.7 pixels. Going from x = 5 to 9 then
    // takes the finger 266.8 pixels to the left where right().x is 1, and to the right where it is
    // -1.
    const float pixelsAUnit = ScreenSize().x / (camera.rightBound - camera.leftBound);
    const engine::Vec2 start = ScreenSize() * engine::Vec2(0.5f, 0.7f);
    PressAt(start);
    MoveTo(start + engine::Vec2(0, 20));  // no tap any more
    const float way = (x - camera.node()->position().x) * camera.node()->right().x;
    MoveTo(start + engine::Vec2(-way * pixelsAUnit, 20));
    // A finger lifted in motion throws the view, so it rests first.
    Wait(0.1f);
    Release(0);
}

}  // namespace ZQ::Hand
