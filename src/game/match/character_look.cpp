/*
 * Keeps the picture of one unit in step with the simulation, which calls in whenever the unit is
 * placed, turned, hurt, buffed or killed. Those calls set where the model belongs and which way it
 * faces; RenderFrameUpdate then carries the model there frame by frame. Effects that last are held
 * under a token, which the caller hands back to end them. Work that takes time runs as routines,
 * mostly on the figure itself. Recycled gives the figure back, and from then on calls that need
 * one do nothing.
 */
#include "game/match/character_look.h"

#include <algorithm>

#include "base/system_helper.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/frame/move_component.h"
#include "battle/frame/portal_node_helper.h"
#include "battle/units/character.h"
#include "battle/units/character_state_controller.h"
#include "battle/units/team.h"
#include "data/tables/battle.h"
#include "data/tables/cards.h"
#include "data/tables/general.h"
#include "engine/clock.h"
#include "game/app/coroutine_helper.h"
#include "game/core/effects/effect_helper.h"
#include "game/core/effects/effect_mgr.h"
#include "game/hud/hp_bar.h"
#include "game/match/chain_lighting.h"
#include "game/match/character_component.h"

namespace ZQ {

using engine::Node;
using engine::Ref;
using engine::Routine;
using engine::Seconds;
using engine::Vec3;

namespace {

constexpr float bodyKeepTime = 3;  // seconds

bool IsEffect(const std::string& id) { return !SystemHelper::IsStringNullOrZero(id); }

// What leaves alive, through the gate or into thin air, does not vanish at once.
Routine Leave(Ref<CharacterComponent> figure) {
    if (auto* animator = figure->node()->Get<engine::Animator>()) animator->CrossFade("leave", 0.1f);
    // Gives the fade into the animation time to show; the figure may be gone by the end of the
    // wait, so it is tested again.
    co_await Seconds{0.3f};
    if (figure) figure->Despawn();
}

// Shares the list instead of borrowing it, because BuffEnded has dropped its own entry by the time
// the wait is over.
Routine StopLater(float seconds, std::shared_ptr<std::vector<EffectHandle>> effects) {
    if (seconds > 0) co_await Seconds{seconds};
    for (const EffectHandle& effect : *effects) effect->Stop();
}

// Delays of up to a tenth of a second are none.
float Delay(int ms) { return ms > 100 ? static_cast<float>(ms) / 1000 : 0; }

}  // namespace

CharacterLook::CharacterLook(const Character& unit) : _unit(unit) {
    _figure = CharacterComponent::Spawn(unit.heroCarData(), &unit);
    if (!_figure) return;
    Node* model = _figure->node();
    _animator = model->Get<engine::Animator>();
    AnimatorSpeedChanged(AnimatorState::Walk, 1);  // the last one in this figure may have been slowed down
    // The figure faces by the side of the portal it heads for: 90 degrees for one of the right
    // team, -90 otherwise. Without a portal it keeps the rotation it came with.
    if (const PortalNode* target = unit.targetPortalNode())
        model->angles({0, target->teamNum() == TeamNum::team_right ? 90.0f : -90.0f, 0});
    TakeSide();
}

Node* CharacterLook::model() const { return _figure ? _figure->node() : nullptr; }

// Runs at the start and again from BarChanged when the unit changes sides. It uses the figure
// untested, so callers must make sure that there is one. The old bar goes first, as its colour is
// fixed when it is made; a figure without a node for it gets no bar.
void CharacterLook::TakeSide() {
    _isCompetitor = _unit.isCompetitor();
    _figure->SetOwnSide(!_isCompetitor);
    BarDropped();
    if (Node* head = _figure->FindNode(HPBar::Node))
        _hpBar = HPBar::Create(!_isCompetitor, _unit.cardData().Level, head);
}

// ---- Place

void CharacterLook::Placed() {
    // Taken even without a figure, since renderPos() is read from outside.
    _renderPos = _unit.pos().vector3();
    if (!_figure) return;
    // Who stops to fight has glided a little too far, and comes back without a jerk.
    const bool stops = _unit.stateController()->curStateType() == StateType::Attack;
    // An attacker standing 0.3 away is left there and RenderFrameUpdate closes the gap; at 0.8 it
    // is put in place at once, as is a unit in another state at any distance.
    if (!stops || glm::distance(model()->position(), _renderPos) > 0.5f) model()->position(_renderPos);
}

// Without directly, the direction is only remembered, and RenderFrameUpdate turns the model during
// an attack, a skill or a continuous cast.
void CharacterLook::Turned(const FixedVector3& direction, bool directly) {
    _nextForward = direction.vector3();
    if (directly) TurnTo(_nextForward, 1);
}

void CharacterLook::TurnTo(const Vec3& direction, float part) {
    // A zero vector points nowhere, so no rotation can be made from it.
    if (!_figure || direction == Vec3(0)) return;
    model()->rotation(engine::Slerp(model()->rotation(), engine::LookRotation(direction), part));
}

void CharacterLook::RenderFrameUpdate() {
    if (!_figure) return;
    const StateType state = _unit.stateController()->curStateType();
    if (state == StateType::PathFind) {
        // Once another state is waiting, the walk is not carried on, so that the model does not
        // run further past the place where it stops.
        if (_unit.stateController()->isNextStateNull()) UpdateRenderPos();
        return;
    }
    // At 60 frames a second this is about 0.17, so each frame closes a sixth of the gap that is
    // left: quick at first, then softer.
    const float part = engine::Time().frame * 10;
    model()->position(engine::Lerp(model()->position(), _renderPos, part));
    if (state == StateType::Attack || state == StateType::Skill || state == StateType::ContiousCast)
        TurnTo(_nextForward, part);
}

// The way since the last frame of the simulation, which puts it back where it belongs.
void CharacterLook::UpdateRenderPos() {
    const MoveComponent& movement = *_unit.moveComponent;
    if (movement.stoped()) return;
    const Vec3 direction = movement.moveDir().vector3();
    // Milliseconds to seconds: at speed 3, a step of 20 ms moves the unit 0.06 along a direction
    // of length one.
    const float seconds = static_cast<float>(LockStepEngine::GetDeltaTime()) * 0.001f;
    // Moves the remembered place too, so whoever asks for renderPos() gets what is on screen.
    // Placed overwrites it, which keeps errors from adding up.
    _renderPos += direction * seconds * _unit.speed().NormalizeToFloat();
    model()->position(_renderPos);
    if (_unit.speed() > 0) TurnTo(direction, engine::Time().frame * 3);
}

// ---- Animation and colours

void CharacterLook::Animated(const std::string& animation) {
    if (_animator) _animator->CrossFade(animation, 0.2f);
}

void CharacterLook::AnimatorSpeedChanged(AnimatorState state, FixedNum speed) {
    // Indexed by AnimatorState, so the names must keep its order, and a new state needs a name
    // here or the index runs past the end.
    constexpr const char* numbers[] = {"walkSpeed", "attackSpeed", "skillSpeed"};
    if (_animator) _animator->number(numbers[static_cast<int>(state)], speed.NormalizeToFloat());
}

// Part of a name is enough: "dead" finds a clip called "hero_dead", and the first match wins.
// Without a match the length is 0, and DeadDrop then sinks the body without waiting for an
// animation.
float CharacterLook::GetAnimationTime(std::string_view animation) const {
    if (_animator)
        for (const engine::ClipState& clip : _animator->clips())
            if (clip.name.find(animation) != clip.name.npos) return clip.length;
    return 0;
}

void CharacterLook::SetStone(bool value) {
    if (!_figure) return;
    // A change to stone that still waits is called off first; otherwise a unit freed within the
    // quarter second would freeze afterwards.
    _figure->Stop(std::exchange(_stone, 0));
    if (value) {
        _stone = _figure->Start(TurnToStone(_figure, _animator));
    } else {
        // TurnToStone stops the animator altogether, so it has to be set going again here.
        if (_animator) _animator->speed(1);
        _figure->ResetStone();
    }
}

Routine CharacterLook::TurnToStone(Ref<CharacterComponent> figure, Ref<engine::Animator> animator) {
    co_await Seconds{0.25f};
    if (animator) animator->speed(0);
    figure->SetStone();
}

void CharacterLook::SetColor(const Colour& colour) {
    if (_figure) _figure->SetColor(colour);
}

void CharacterLook::SetSelected(bool value) {
    if (_figure) _figure->SetSelected(value);
}

void CharacterLook::SetIsInFogOfWar(bool value) {
    if (!_figure || value == _inFogOfWar) return;
    _inFogOfWar = value;
    _figure->SetIsInFogOfWar(value);
    if (!_hpBar) return;
    // A unit with full hit points comes out of the fog without a bar.
    if (value)
        _hpBar->Hide();
    else if (_unit.hp() < _unit.hpMax())
        _hpBar->Show();
}

// ---- Hit points

float CharacterLook::hpPart() const { return _unit.hpMax() > 0 ? (_unit.hp() / _unit.hpMax()).NormalizeToFloat() : 0; }

void CharacterLook::BarChanged() {
    // The dead are left out, as they would get a new bar over their body.
    if (_figure && !_dead && _isCompetitor != _unit.isCompetitor()) TakeSide();  // charmed
    if (!_hpBar || _inFogOfWar) return;
    // An untouched unit shows no bar, but one healed back to full still has its bar brought up to
    // date.
    if (_unit.hp() == _unit.hpMax() && !_unit.characterData().hpChanged()) return;
    _hpBar->Show();
    _hpBar->UpdateHP(hpPart());
}

void CharacterLook::BarSetDirectly() {
    if (_hpBar) _hpBar->SetHpDirectly(hpPart());
}

void CharacterLook::BarDropped() {
    if (_hpBar) _hpBar->Despawn();
    _hpBar = nullptr;
}

// ---- Effects

void CharacterLook::PlayEffect(const std::string& effectID) {
    if (_figure && IsEffect(effectID)) EffectMgr::instance->PlayEffect(model(), effectID);
}

void CharacterLook::PlayUIEffect(const std::string& effectID, const std::string& text) {
    if (_figure && IsEffect(effectID)) EffectMgr::instance->PlayUIEffect(model(), effectID, text);
}

// Tokens start at 1, which leaves 0 for "nothing was kept": looking it up finds no entry, so
// callers may hand it back without a test.
int CharacterLook::Keep(Lasting lasting) {
    _lasting[++_lastToken] = std::move(lasting);
    return _lastToken;
}

int CharacterLook::BeginEffects(const List<std::string>& effectIDs) {
    if (!_figure || effectIDs.empty()) return 0;
    return Keep({EffectMgr::instance->PlayEffect(model(), effectIDs)});
}

void CharacterLook::StopEffects(int token) {
    const auto found = _lasting.find(token);
    if (found == _lasting.end()) return;
    for (const EffectHandle& effect : *found->second.effects) effect->Stop();
    _lasting.erase(found);
}

// The first effect plays once and is not kept; only the continuing one gets a token. Its list goes
// into the entry still empty when the start is delayed, and PlayLater fills that same list.
int CharacterLook::BuffBegan(const SDBuff& buff) {
    if (!_figure) return 0;
    PlayEffect(buff.TriEffect);
    if (!IsEffect(buff.ContinueEffect)) return 0;
    Lasting lasting{std::make_shared<std::vector<EffectHandle>>()};
    if (const float delay = Delay(buff.DelayTimeSpawn); delay > 0)
        lasting.start = _figure->Start(PlayLater(model(), buff.ContinueEffect, delay, lasting.effects));
    else
        lasting.effects->push_back(EffectMgr::instance->PlayEffect(model(), buff.ContinueEffect));
    return Keep(std::move(lasting));
}

// The ID is a copy, since the routine outlives the call that passed it.
Routine CharacterLook::PlayLater(Ref<Node> model, std::string effectID, float seconds, Effects effects) {
    co_await Seconds{seconds};
    effects->push_back(EffectMgr::instance->PlayEffect(model, effectID));
}

void CharacterLook::BuffEnded(const SDBuff& buff, int token) {
    if (!_dead) PlayEffect(buff.RemoveEffect);
    const auto found = _lasting.find(token);
    if (found == _lasting.end()) return;
    const Lasting lasting = std::move(found->second);
    _lasting.erase(found);
    // Ends the wait of an effect that has not begun; it would otherwise start after its buff is
    // over, with nobody left to stop it.
    if (_figure) _figure->Stop(lasting.start);
    // Not run on the figure, so the effects are still stopped if the figure goes back during the
    // delay. A DelayTimeDelete of 100 means no wait, 250 means 0.25 seconds.
    CoroutineHelper::StartCoroutineBehaviour(StopLater(Delay(buff.DelayTimeDelete), lasting.effects));
}

void CharacterLook::Lightning(const Character& target, const std::string& effectID) {
    if (!_figure || !IsEffect(effectID)) return;
    const EffectHandle effect = EffectMgr::instance->PlayEffect(model(), effectID);
    if (!effect->effect()) return;
    // The other unit may have another kind of look or no figure left; the lines then keep the
    // target they have.
    const auto* aimed = dynamic_cast<const CharacterLook*>(&target.look());
    Node* start = _figure->FindNode(SDEffect::GetElement(effectID)->NodeName);
    Node* end = aimed && aimed->_figure ? aimed->_figure->FindNode("node_hit") : nullptr;
    for (ChainLighting* line : effect->effect()->node()->AllBelow<ChainLighting>()) {
        if (start) line->start = start;
        if (end) line->target = end;
    }
}

// ---- The end

void CharacterLook::KnockedUp() {
    if (_figure) _figure->Start(HitFly(model()));
}

Routine CharacterLook::HitFly(Ref<Node> model) {
    constexpr float upSpeed = 30, dropSpeed = 60;
    // The speed falls from 30 to -30 at 60 a second, so the flight takes one second, peaks at
    // about 7.5 after half of it and ends near the height where it began.
    for (float speed = upSpeed; speed > -upSpeed && model;) {
        const float seconds = engine::Time().frame;
        model->position(model->position() + Vec3(0, speed * seconds, 0));
        speed -= dropSpeed * seconds;
        co_await engine::NextFrame{};
    }
}

void CharacterLook::Died() {
    _dead = true;
    if (_figure) _figure->Start(DeadDrop(_figure, GetAnimationTime("dead")));
}

Routine CharacterLook::DeadDrop(Ref<CharacterComponent> figure, float animationTime) {
    constexpr float downSpeed = 2;
    co_await Seconds{animationTime};
    figure->SetDeadLayer();
    // The animation counts towards the time a body is kept: one of 1 second leaves 2 seconds of
    // sinking, about 4 units deep, and one of 3 seconds or more leaves none.
    for (float time = animationTime; time < bodyKeepTime; time += engine::Time().frame) {
        Node* model = figure->node();
        model->position(model->position() - Vec3(0, downSpeed * engine::Time().frame, 0));
        co_await engine::NextFrame{};
    }
}

void CharacterLook::Recycled() {
    BarDropped();
    if (!_figure) return;
    // Cleared before the farewell begins, so that later calls no longer touch a figure that is on
    // its way out.
    const Ref<CharacterComponent> figure = std::exchange(_figure, nullptr);
    // A dead unit has had its end shown by DeadDrop, and while the battle catches up there is no
    // time for a farewell. Phantoms get one even when dead.
    const bool hasLeft = (_dead && !_unit.isPhantom()) || FightCommonMgr::isCatchingUp();
    if (hasLeft || !CoroutineHelper::StartCoroutineBehaviour(Leave(figure))) figure->Despawn();
}

}  // namespace ZQ
