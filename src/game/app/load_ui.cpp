/*
 * Shows how far the running scene load has come and removes itself once the bar has reached its
 * end. Frame reads the operation from LevelLoadController and moves the bar, the percentage and
 * the glow together. The OnMainUIOpened event starts a coroutine that waits for isFull, destroys
 * the screen and then calls OnLoadUIClose.
 */
#include "game/app/load_ui.h"

#include <glm/common.hpp>

#include "base/event_mgr.h"
#include "base/text.h"
#include "data/constant.h"
#include "engine/clock.h"
#include "engine/scene.h"
#include "game/app/coroutine_helper.h"
#include "game/app/level_load_controller.h"
#include "game/app/random_ui_helper.h"
#include "game/core/assets/zq_loader.h"

namespace ZQ {

using engine::Node;

LoadUI* LoadUI::instance = nullptr;

void LoadUI::Created() {
    instance = this;
    tipsBTN->clicked.Add(this, &LoadUI::ToggleTips);
    // Both ends must be read before Reset, which places the glow at the left one.
    effectLeftPos = effectLeft->localPosition();
    effectRightPos = effectRight->localPosition();
    Reset();
}

void LoadUI::Started() {
    loadBar->value(0);
    RandomTips();
}

void LoadUI::Enabled() {
    EventMgr::instance->RegisterAction(EventName::OnMainUIOpened, this, &LoadUI::DestroyUICoroutine);
}

void LoadUI::Disabled() {
    if (EventMgr::instance)
        EventMgr::instance->UnRegisterAction(EventName::OnMainUIOpened, this, &LoadUI::DestroyUICoroutine);
}

void LoadUI::Destroyed() {
    if (instance == this) instance = nullptr;
    ZQLoader::GC();
}

void LoadUI::Reset() {
    loadBar->value(0);
    percentage->text("0%");
    PlaceEffect(effectLeftPos.x);
}

void LoadUI::PlaceEffect(float x) {
    engine::Vec3 position = effect->localPosition();
    position.x = x;
    effect->localPosition(position);
}

void LoadUI::RandomTips() { tipsText->text(RandomUIHelper::instance->GetRandomTips()); }

void LoadUI::RandomSprite() {
    Node::Destroy(_picture);
    const std::string name = RandomUIHelper::instance->GetRandomSpriteName();
    if (!name.empty()) _picture = ZQLoader::Instantiate(Constant::UI_LOAD_PATH + name, node());
}

void LoadUI::Frame() {
    if (!loadBar) return;
    const auto& load = LevelLoadController::asyncOperation();
    if (!load) return loadBar->value(0);
    nextProgress = std::max(nextProgress, load->progress);
    // The bar gains at most 0.05 a frame and never passes the progress seen. From 0.40 with
    // progress 1, a frame of 0.016 s leads to 0.416, shown as 41%, and a slow one of 0.2 s only to
    // 0.45.
    const float value = std::min(loadBar->value() + std::min(engine::Time().frame, 0.05f), nextProgress);
    loadBar->value(value);
    percentage->text(Str(static_cast<int>(value * 100), "%"));
    PlaceEffect(glm::mix(effectLeftPos.x, effectRightPos.x, value));
}

bool LoadUI::isFull() const {
    // The glow is the stricter test: with its ends at 0 and 500, a bar at 0.99 puts it at 495, and
    // it must pass 499.99.
    return loadBar->value() >= 0.99f && effect->localPosition().x > effectRightPos.x - 0.01f;
}

void LoadUI::DestroyUICoroutine() { CoroutineHelper::StartCoroutineBehaviour(CloseWhenFull(this)); }

// The screen can be destroyed by others during the wait, for example when LoginState is entered.
// The reference is therefore tested every frame, and in that case the callback is not called.
engine::Routine LoadUI::CloseWhenFull(engine::Ref<LoadUI> screen) {
    while (screen && !screen->isFull()) co_await engine::NextFrame{};
    if (!screen) co_return;
    // The callback lives in the screen, so it is moved out before the screen is destroyed. The
    // null left behind keeps a second waiting coroutine from calling it again.
    const auto closed = std::exchange(screen->OnLoadUIClose, nullptr);
    screen->DesotryUI();
    if (closed) closed();
}

void LoadUI::DesotryUI() { Node::Destroy(node()); }

}  // namespace ZQ
