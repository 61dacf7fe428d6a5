#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"
#include "game/match/result/once_again_end_menu_ui.h"

namespace ZQ {

// How a stage ended, and what it brought.
class WarAcademyEndUI : public UIBaseWindow {
public:
    static constexpr const char* WARACADEMY_PREFAB_NAME = "WarAcademyEndUI";

    void InitResult(const GameResultModel& result);

private:
    static bool OffersOnceAgain();

    engine::Ref<engine::Sprite> lightSprite;
    engine::Ref<engine::TextureWidget> tex;
    engine::Ref<EndMenuUI> endMenuUI;
    engine::Ref<OnceAgainEndMenuUI> oaEndMenuUI;

    BOOST_DESCRIBE_CLASS(WarAcademyEndUI, (UIBaseWindow), (), (), (lightSprite, tex, endMenuUI, oaEndMenuUI))
};

}  // namespace ZQ
