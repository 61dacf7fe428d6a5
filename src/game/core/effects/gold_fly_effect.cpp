/*
 * Flies one icon to a target and books its share of an amount. PlayFlyEffect makes the Credit
 * first and hands it to Fly or, without pictures or a target, to ArriveAtOnce. Both end in Arrive,
 * which shows the arrival effect, destroys the icon and books. If the icon is lost on the way, the
 * flight ends early but the share is still booked.
 */
#include "game/core/effects/gold_fly_effect.h"

#include "engine/camera.h"
#include "engine/clock.h"
#include "game/account/credit.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/effects/effect_mgr.h"
#include "net/messages/award.h"

namespace ZQ {
namespace {

using engine::Node;
using engine::Ref;
using engine::Vec3;

constexpr const char* arrivedEffect = "1194";
constexpr float arrivedPart = 0.35f;  // of the flight time: by then the icon is all but there

void Arrive(Node* icon, Credit& share) {
    if (icon) {
        const engine::Camera* camera = engine::Camera::UI();
        if (EffectMgr::instance && camera) {
            const Vec3 at = camera->WorldToScreen(icon->position());
            EffectMgr::instance->PlayUIEffect(Vec3(at.x, at.y, 0), arrivedEffect, "");
        }
        ZQLoader::DestroyGameObject(icon);
    }
    share.Book();
}

engine::Routine Fly(Ref<Node> icon, Vec3 to, float spawnTime, float flyTime, Credit share) {
    co_await engine::Seconds{spawnTime};
    float progress = 0;
    // Each step starts from the icon's current place, so steps compound: after progress 0.1 and
    // 0.2, 0.9 * 0.8 = 0.72 of the way is left.
    for (float elapsed = 0; icon && progress <= arrivedPart; elapsed += engine::Time().frame) {
        // Without a flight time the first step lands the icon and ends the loop.
        progress = flyTime > 0 ? elapsed / flyTime : 1;
        icon->position(engine::Lerp(icon->position(), to, progress));
        co_await engine::NextFrame{};
    }
    if (icon) icon->position(to);
    Arrive(icon, share);
}

engine::Routine ArriveAtOnce(Ref<Node> icon, Credit share) {
    Arrive(icon, share);
    co_return;
}

}  // namespace

engine::Routine GoldFlyEffect::PlayFlyEffect(Node* target, float spawnTime, float flyTime, int goldNum,
                                             bool isDiamond) {
    Credit share(isDiamond ? AwardType::Diamond : AwardType::Gold, goldNum);
    if (golds.empty() || !target) return ArriveAtOnce(node(), std::move(share));
    return Fly(node(), target->position(), spawnTime, flyTime, std::move(share));
}

}  // namespace ZQ
