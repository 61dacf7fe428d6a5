/*
 * Registers the reusable widgets, among them scroll view helpers, animation and drag components,
 * as one step of RegisterGame.
 */
#include "core/widgets/animation_helper.h"
#include "core/widgets/auto_select_scroll_view.h"
#include "core/widgets/battle_pressed_btns.h"
#include "core/widgets/bg_scale.h"
#include "core/widgets/count_anim_lisener.h"
#include "core/widgets/drag_helper.h"
#include "core/widgets/guassin_texture.h"
#include "core/widgets/level_sprite_switch.h"
#include "core/widgets/model_clip.h"
#include "core/widgets/paging_scroll_controller.h"
#include "core/widgets/scroll_view_helper.h"
#include "core/widgets/select_page.h"
#include "core/widgets/share_pre_load_list.h"
#include "core/widgets/slipper_event_listener.h"

namespace ZQ {

void RegisterWidgets() {
    // A widget class added to this folder has to be entered in this list as well.
    // GuassinBlurHelper and DragScrollViewHelper have no header of their own name above; they come
    // in through the others.
    engine::RegisterComponents<AnimationHelper, AutoSelectScrollView, BattlePressedBtns, BGScale, CountAnimLisener,
                               DragHelper, GuassinBlurHelper, GuassinTexture, LevelSpriteSwitch, ModelClip,
                               PagingScrollController, ScrollViewHelper, DragScrollViewHelper, SelectPage,
                               SharePreLoadList, SlipperEventListener>();
}

}  // namespace ZQ
