/*
 * Shows a battle result by letting the camera of a separate stage draw into a texture, which a
 * widget of the end window displays. Present plays the sound, instantiates the stage and starts a
 * routine on it. That routine waits one frame, puts the picture on the widget and then idles until
 * the widget is gone, when it destroys the stage.
 */
#include "game/match/result/battle_result_effect.h"

#include "base/text.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "engine/camera.h"
#include "engine/engine.h"
#include "engine/render.h"
#include "engine/widget.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/audio/audio_mgr.h"
#include "game/core/ui/ui_root_manager.h"
#include "game/match/result/game_result_model.h"

namespace ZQ {

BattleResultEffect* BattleResultEffect::Present(BattleResult result, engine::TextureWidget* tex) {
    const char* sound = IsLoss(result) ? Constant::GAME_LOSE_MUSIC_ID : Constant::GAME_WIN_MUSIC_ID;
    AudioMgr::instance->PlayAudio(sound, tex->node()->position());
    const engine::Node* stage = ZQLoader::Instantiate(Str(Constant::BATTLE_UI_PATH, BATTLE_RESULT_EFFECT_NAME));
    BattleResultEffect* effect = stage ? stage->Get<BattleResultEffect>() : nullptr;
    if (effect) effect->Start(effect->ShowResultEffect(tex, result));
    return effect;
}

void BattleResultEffect::SetLight(const GameResultModel& result, engine::Sprite& light) {
    // A result that is no loss but gained no points leaves the sprite as it was.
    if (IsLoss(result.result))
        light.spriteName(Constant::LOSE_LIGHT);
    else if (result.changeIntergral > 0)
        light.spriteName(Constant::WIN_LIGHT);
}

engine::Routine BattleResultEffect::ShowResultEffect(engine::Ref<engine::TextureWidget> tex, BattleResult result) {
    co_await engine::NextFrame{};
    if (tex) {
        // A tallness of 1.2 turns a height of 1000 into 1200; at 1 or below the height stays.
        if (const float tallness = UIRootManager::screenTallness(); tallness > 1)
            tex->height(static_cast<int>(tex->height() * tallness));
        tex->texture(ShowEffect(result));
    }
    while (tex) co_await engine::NextFrame{};
    // Reached once the widget is gone, which may already be so after the first frame.
    engine::Node::Destroy(node());
}

std::shared_ptr<engine::Texture> BattleResultEffect::ShowEffect(BattleResult result) {
    if (engine::Node* stage = StageOf(result)) {
        stage->active(true);
        auto* words = stage->Below<engine::TextRenderer>();
        // The text set in the layout serves as the key, and its translation overwrites it.
        words->text = IDSHelper::GetText(words->text);
    }
    auto* camera = node()->Get<engine::Camera>();
    // The target is set before the camera is enabled, so that its first picture already goes into
    // the texture.
    camera->target = engine::Texture::Drawn(engine::Engine::screenWidth(), engine::Engine::screenHeight(), 16);
    camera->enabled(true);
    return camera->target;
}

engine::Node* BattleResultEffect::StageOf(BattleResult result) const {
    switch (result) {
        case BattleResult::Win:
            return win;
        case BattleResult::Draw:
            return draw;
        case BattleResult::PerfectWin:
            return perfect;
        case BattleResult::Lose:
        case BattleResult::PerfectLose:
            return lose;
        // No stage is activated for any other value, yet ShowEffect still returns the camera's
        // texture.
        default:
            return nullptr;
    }
}

}  // namespace ZQ
