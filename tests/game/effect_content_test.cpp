// What the tables of effects and sounds name is there, and is what the game expects.

#include "core/audio/audio_component.h"
#include "core/effects/effect_helper.h"
#include "core/effects/gold_fly_effect.h"
#include "data/assets/zq_loader.h"
#include "data/constant.h"
#include "engine/animation.h"
#include "engine/render.h"
#include "game_screen.h"

namespace ZQ {
namespace {

using testing::NotNull;

using EffectContent = GameScreen;

TEST_F(EffectContent, EveryEffectCanBeShown) {
    // Effects that must not destroy themselves. The comparison below works both ways: an id listed
    // here must have autoDestroy off, and one that is missing here must have it on.
    const std::set<std::string> lasting{"1028",   "1218",  "SkillRange", "Burn",  "Slow",    "Stun",
                                        "Shield", "Haste", "Silence",    "Charm", "AuraRing"};
    // Effects that need a label below them to show a number. One id comes from the constants, so
    // it follows that table when it changes.
    const std::set<std::string> numbers{"1116", "1214", "1215", "1247", SDConstant::GetValue("GoldNumEffect")};
    for (const SDEffect& row : SDEffect::GetDataList()) {
        SCOPED_TRACE(row.Id);
        const auto effect = ZQLoader::Load(Constant::EFFECT_PATH + row.EffectPath);
        // Stops the test at the first missing prefab, since the next lines look inside it.
        ASSERT_TRUE(effect);
        const auto* helper = effect->Get<EffectHelper>();
        ASSERT_THAT(helper, NotNull());
        EXPECT_EQ(helper->autoDestroy, !lasting.contains(row.Id));
        EXPECT_GT(helper->existTime, 0);
        // For an id outside the list the first half is already true, and no label is looked for.
        EXPECT_TRUE(!numbers.contains(row.Id) || effect->Below<engine::Label>());
    }
    for (const char* icon : {"UI_FX_HuoDeJinBi_002", "UI_FX_HuoDeZuanShi_002"}) {
        const auto made = ZQLoader::Load(Str(Constant::UI_EFFECT_PATH, icon));
        ASSERT_TRUE(made && made->Get<GoldFlyEffect>()) << icon;
        EXPECT_FALSE(made->Get<GoldFlyEffect>()->golds.empty()) << icon;
    }
}

TEST_F(EffectContent, EverySoundCanBeHeard) {
    for (const SDAudioResource& row : SDAudioResource::GetDataList()) {
        const engine::Node* holder = ZQLoader::Instantiate(Constant::AUDIO_PATH + row.EffectPath);
        ASSERT_THAT(holder, NotNull()) << row.Id;
        const auto* sound = holder->Get<engine::SoundSource>();
        // The chain stops at the first thing missing, so no null is followed; a clip of length 0
        // fails as well.
        EXPECT_TRUE(sound && sound->clip() && sound->clip()->length > 0) << row.Id;
    }
    const auto source = ZQLoader::Load(Str(Constant::AUDIO_PATH, "AudioSource"));
    EXPECT_TRUE(source && source->Get<AudioComponent>() && source->Get<engine::SoundSource>());
}

}  // namespace
}  // namespace ZQ
