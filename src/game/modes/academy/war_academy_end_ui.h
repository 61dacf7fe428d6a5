#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"
#include "game/match/result/once_again_end_menu_ui.h"

namespace ZQ {

class WarAcademyGameMgr;

// How a stage ended, and what it brought.
class WarAcademyEndUI : public UIBaseWindow {
public:
    static constexpr const char* WARACADEMY_PREFAB_NAME = "WarAcademyEndUI";

    void InitResult(const GameResultModel& result);

private:
    static bool OffersOnceAgain(const WarAcademyGameMgr& battle);

    engine::Ref<engine::Sprite> lightSprite;
    engine::Ref<engine::TextureWidget> tex;
    engine::Ref<engine::Label> stageNote;  // in the place of the stars, where there are none
    engine::Ref<EndMenuUI> endMenuUI;
    engine::Ref<OnceAgainEndMenuUI> oaEndMenuUI;

    BOOST_DESCRIBE_CLASS(WarAcademyEndUI, (UIBaseWindow), (), (), (lightSprite, tex, stageNote, endMenuUI, oaEndMenuUI))
};

}  // namespace ZQ
