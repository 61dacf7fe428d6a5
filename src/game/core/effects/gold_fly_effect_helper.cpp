/*
 * Turns an amount into a burst of icons that carry it to a counter. Play shows the start effect,
 * reads the number of icons and the flight time from SDConstant, and starts two routines for each
 * icon: SetGoldStartPos spreads it out, then PlayFlyEffect takes it to the target. One Credit
 * covers the whole amount and each icon takes its part of it. When the burst cannot be shown, Play
 * books everything at once.
 */
#include "game/core/effects/gold_fly_effect_helper.h"

#include <array>
#include <optional>

#include "base/text.h"
#include "data/constant.h"
#include "data/tables/general.h"
#include "engine/clock.h"
#include "engine/engine.h"
#include "game/account/credit.h"
#include "game/app/coroutine_helper.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/effects/effect_mgr.h"
#include "game/core/effects/gold_fly_effect.h"
#include "game/core/ui/ui_root_manager.h"
#include "net/messages/award.h"

namespace ZQ {
namespace {

using engine::Node;
using engine::Ref;
using engine::Vec3;

constexpr float spreadTime = 0.5f;
constexpr int spreadRange = 75;

struct Currency {
    const char* tiers;  // rows of SDConstant, "01" to "04": "amounts below this, so many icons"
    const char* icon;
    const char* endEffect;
    AwardType type;
};
constexpr Currency gold{"Count_Gold_0", "UI_FX_HuoDeJinBi_002", "1214", AwardType::Gold};
constexpr Currency diamonds{"Count_Jewel_0", "UI_FX_HuoDeZuanShi_002", "1215", AwardType::Diamond};
constexpr const char* startEffect = "1193";

// None when a row is missing or cannot be read.
std::optional<int> IconCount(const Currency& currency, int amount) {
    std::optional<int> count;
    // All four rows are read even after a match, so one bad row gives none for every amount. A
    // bound is exclusive: with "100,3" and then "500,5", an amount of 100 gets 5 icons. The last
    // row takes whatever is left, whatever its bound.
    for (const int tier : {1, 2, 3, 4}) {
        const std::string_view row = SDConstant::GetValue(Str(currency.tiers, tier));
        const auto comma = row.find(',');
        if (comma == row.npos) return std::nullopt;
        const auto below = ParseNumber<int>(row.substr(0, comma)), icons = ParseNumber<int>(row.substr(comma + 1));
        if (!below || !icons) return std::nullopt;
        if (!count && (tier == 4 || amount < *below)) count = icons;
    }
    return count;
}

void PlayAt(Vec3 screenPoint, const char* effectID, const std::string& text) {
    if (EffectMgr::instance) EffectMgr::instance->PlayUIEffect(screenPoint, effectID, text);
}

// The currency may be a reference, as both constants live as long as the program. The rest is held
// by value because the routine goes on after its caller has returned.
engine::Routine Play(const Currency& currency, Ref<Node> target, Vec3 startPos, int amount, Credit credit) {
    PlayAt(startPos, startEffect, "");
    const int icons = IconCount(currency, amount).value_or(0);
    const auto flyingTime = ParseNumber<int>(SDConstant::GetValue("FlyingTime"));
    const auto icon = ZQLoader::Load(Str(Constant::UI_EFFECT_PATH, currency.icon));
    // This also keeps zero icons from the division below.
    if (icons <= 0 || !flyingTime || !icon || !icon->Get<GoldFlyEffect>() || !target) {
        credit.Book();
        co_return;
    }

    const float flyTime = static_cast<float>(*flyingTime) * 0.001f;
    // Rounded down; the last icon brings the remainder. For 250 and 8 icons, seven bring 31 and
    // the last 250 - 31 * 7 = 33.
    const int share = amount / icons;
    const Vec3 middle = (startPos - UIRootManager::screenMiddle()) / UIRootManager::pixelsPerUnit();
    for (int i = 0; i < icons; ++i) {
        Node* flying = Node::Copy(icon.get());
        if (UIRootManager* root = UIRootManager::instance()) root->AddUI(flying);
        const int x = engine::RandomInt(-spreadRange, spreadRange), y = engine::RandomInt(-spreadRange, spreadRange);
        // Both routines get spreadTime: the flight waits while the spreading moves the icon, else
        // both would pull at it.
        CoroutineHelper::StartCoroutineBehaviour(
            GoldFlyEffectHelper::SetGoldStartPos(flying, middle + Vec3(x, y, 0), spreadTime));
        CoroutineHelper::StartCoroutineBehaviour(flying->Get<GoldFlyEffect>()->PlayFlyEffect(
            target, spreadTime, flyTime, credit.Take(i < icons - 1 ? share : amount - share * (icons - 1)),
            currency.type == AwardType::Diamond));
        // Pauses after icons 0, 2, 4 and so on: the first starts alone, the others in pairs.
        if (i % 2 == 0) co_await engine::Seconds{0.1f};
    }
    // A fixed wait after the loop, not a wait for the icons to arrive.
    co_await engine::Seconds{0.2f};
    PlayAt(startPos, currency.endEffect, Str(amount));
}

}  // namespace

engine::Routine GoldFlyEffectHelper::PlayGoldEffect(Target target, Vec3 startPos, int goldNum) {
    return Play(gold, std::move(target), startPos, goldNum, Credit(gold.type, goldNum));
}

engine::Routine GoldFlyEffectHelper::PlayDiamondEffect(Target target, Vec3 startPos, int diamondNum) {
    return Play(diamonds, std::move(target), startPos, diamondNum, Credit(diamonds.type, diamondNum));
}

engine::Routine GoldFlyEffectHelper::SetGoldStartPos(Ref<Node> gold, Vec3 pos, float flyTime) {
    // With a flyTime of 0 the loop does not run, so nothing is divided by zero.
    for (float t = 0; t < flyTime && gold; t += engine::Time().frame) {
        gold->localPosition(engine::Lerp(gold->localPosition(), pos, t / flyTime));
        co_await engine::NextFrame{};
    }
}

}  // namespace ZQ
