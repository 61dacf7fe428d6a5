/*
 * Runs a castle from the start of the scene to its fall. SetTeam colours it by a guess; Init then
 * waits for the side's player, corrects the colours and subscribes Upgrade to the player's
 * crystal. Dead ends the battle's display and sends the camera here, and FallWhenSeen plays the
 * collapse once it has arrived.
 */
#include "game/match/sub_strate_home_base.h"

#include <algorithm>
#include <cmath>

#include "battle/match/player_mgr.h"
#include "battle/units/character_mgr.h"
#include "engine/animation.h"
#include "engine/camera.h"
#include "game/core/effects/effect_mgr.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/hud/camera_mgr.h"
#include "game/match/fog_of_war_mgr.h"
#include "game/match/side.h"

namespace ZQ {

using engine::Routine;

void SubStrateHomeBase::SetTeam(TeamNum team) {
    _teamNum = team;
    ShowSide(node(), team == TeamNum::team_left);  // most likely; who plays is known later
}

void SubStrateHomeBase::Started() { Start(Init()); }

Player* SubStrateHomeBase::FindPlayer() const {
    // The team's number is used as a seat number, so the player on the seat of the same number
    // stands for the side.
    return PlayerMgr::instance ? PlayerMgr::instance->GetPlayerBySeat(static_cast<PlayerSeat>(_teamNum)) : nullptr;
}

Routine SubStrateHomeBase::Init() {
    for (const auto& flag : lvlFlagList)
        if (flag) flag->active(false);
    co_await engine::NextFrame{};
    _normalEffect = PlayEffect(normalEffectID);
    while (!FindPlayer()) co_await engine::NextFrame{};  // the battle begins in a scene that stands
    // Replaces the guess made in SetTeam; the sprite names keep their endings, so they can be
    // switched again.
    ShowSide(node(), FindPlayer()->team() == PlayerMgr::instance->ownTeam());
    FindPlayer()->OnCrystalUpgraded.Add(this, [this] { Upgrade(); });
}

EffectHandle SubStrateHomeBase::PlayEffect(const std::string& effectId) {
    // Without an ID or a manager the handle is null, so callers test it before they stop it.
    return effectId.empty() || !EffectMgr::instance ? nullptr : EffectMgr::instance->PlayEffect(node(), effectId);
}

void SubStrateHomeBase::Upgrade() {
    ++_lvl;
    // With three flags, the second upgrade raises the first two and the third all of them. A
    // fourth skips the loop, which keeps the index in range, and only plays the effect.
    if (std::ssize(lvlFlagList) >= _lvl)
        for (int i = 0; i < _lvl; ++i)
            if (lvlFlagList[i]) lvlFlagList[i]->active(true);
    PlayEffect(upgradeEffectID);
}

void SubStrateHomeBase::OnSelected() { _selectedEffect = PlayEffect(selectedEffectID); }

void SubStrateHomeBase::OnUnSelected() {
    // The member is emptied as it is read, so a second call stops nothing.
    if (const EffectHandle effect = std::exchange(_selectedEffect, nullptr)) effect->Stop();
}

void SubStrateHomeBase::Dead() {
    if (CharacterMgr::instance)
        for (Character* unit : CharacterMgr::instance->GetAllCharacter()) unit->PlayAnim("idle");
    if (const EffectHandle effect = std::exchange(_normalEffect, nullptr)) effect->Stop();
    PlayEffect(brokenEffectID);
    if (FogOfWarMgr::instance) FogOfWarMgr::instance->CloseFogOfWar();
    if (BattleUIMgr::instance) BattleUIMgr::instance->HideAll();
    if (CameraMgr* camera = CameraMgr::instance) {
        // The player must not pull the camera away, since FallWhenSeen waits until it is near.
        camera->SetAllowMoveByPlayer(false);
        camera->MoveCameraToTarget(node()->position());
    }
    Start(FallWhenSeen());
}

Routine SubStrateHomeBase::FallWhenSeen() {
    const auto onItsWay = [this] {
        const engine::Camera* camera = engine::Camera::Main();
        // Only x counts: for a castle at x = 10 the wait ends once the camera is between 8 and 12.
        // Without a camera or its manager it ends at once, and the castle still falls.
        return CameraMgr::instance && camera && std::abs(camera->node()->position().x - node()->position().x) > 2;
    };
    while (onItsWay()) co_await engine::NextFrame{};
    if (CameraMgr* camera = CameraMgr::instance) {
        camera->StopAutoMove();
        camera->PlayAnimation("GameEndA1");
    }
    if (auto* animator = node()->Get<engine::Animator>()) animator->Play("dead");
}

}  // namespace ZQ
