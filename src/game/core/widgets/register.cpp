/*
 * Makes the widget components known to the engine in one call, with one list of types for all of
 * them.
 */
#include "game/core/widgets/animation_helper.h"
#include "game/core/widgets/auto_select_scroll_view.h"
#include "game/core/widgets/balance_label.h"
#include "game/core/widgets/battle_pressed_btns.h"
#include "game/core/widgets/bg_scale.h"
#include "game/core/widgets/count_anim_lisener.h"
#include "game/core/widgets/drag_helper.h"
#include "game/core/widgets/guassin_texture.h"
#include "game/core/widgets/level_sprite_switch.h"
#include "game/core/widgets/model_clip.h"
#include "game/core/widgets/paging_scroll_controller.h"
#include "game/core/widgets/scroll_view_helper.h"
#include "game/core/widgets/select_page.h"
#include "game/core/widgets/share_pre_load_list.h"
#include "game/core/widgets/slipper_event_listener.h"

namespace ZQ {

void RegisterWidgets() {
    // A new widget needs its header above and its name here. Two entries may share a header, as
    // ScrollViewHelper and DragScrollViewHelper do. SwipeTurner is not listed because its Rotate
    // is pure virtual and no object of it can be made; SlipperEventListener stands for it.
    engine::RegisterComponents<AnimationHelper, AutoSelectScrollView, BalanceLabel, BattlePressedBtns, BGScale,
                               CountAnimLisener, DragHelper, GuassinBlurHelper, GuassinTexture, LevelSpriteSwitch,
                               ModelClip, PagingScrollController, ScrollViewHelper, DragScrollViewHelper, SelectPage,
                               SharePreLoadList, SlipperEventListener>();
}

}  // namespace ZQ
