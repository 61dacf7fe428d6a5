/*
 * Registers the component classes and controllers of the reward features, one block per feature:
 * awards and props, boxes, nested gifts, and the lucky recruit with its wheel. In each block the
 * components come before the controllers. Nothing is collected automatically, so a new class has
 * to be added to its block by hand. Talents have a function of their own, RegisterTalents.
 */
#include "game/app/services.h"
#include "game/core/ui/controllers.h"
#include "game/rewards/awards/award_cell.h"
#include "game/rewards/awards/dan_cell.h"
#include "game/rewards/awards/item_awar_controller.h"
#include "game/rewards/awards/item_award_cell.h"
#include "game/rewards/awards/item_award_ui.h"
#include "game/rewards/boxes/box_card_ui.h"
#include "game/rewards/boxes/box_container.h"
#include "game/rewards/boxes/box_controller.h"
#include "game/rewards/boxes/box_info_ui.h"
#include "game/rewards/boxes/box_open_panel.h"
#include "game/rewards/boxes/box_panel.h"
#include "game/rewards/boxes/box_scene_container.h"
#include "game/rewards/boxes/box_ui.h"
#include "game/rewards/gifts/nested_box_controller.h"
#include "game/rewards/gifts/nested_box_ui.h"
#include "game/rewards/gifts/nested_time_helper.h"
#include "game/rewards/props/knapsack_controller.h"
#include "game/rewards/props/props_main_ui.h"
#include "game/rewards/props/use_item_ui.h"
#include "game/rewards/recruit/lucky_recruit_controller.h"
#include "game/rewards/recruit/lucky_recruit_extra_award_ui.h"
#include "game/rewards/recruit/lucky_recruit_item_award_cell.h"
#include "game/rewards/recruit/lucky_recruit_ui.h"
#include "game/rewards/recruit/turn_table_ui.h"

namespace ZQ {

void RegisterRewards() {
    engine::RegisterComponents<AwardCell, DanCell, ItemAwardCell, ItemAwardUI, PropsMainUI, UseItemUI>();
    RegisterController<ItemAwarController>();
    // The talent page and its confirm windows read the reel count from this controller's talent
    // model, and granted talents are paid for there.
    RegisterController<KnapsackController>();

    // Some of these classes, such as BoxCell, have no include under their own name above; they
    // arrive with the headers of their neighbours.
    engine::RegisterComponents<BoxAnimCallback, BoxCardUI, BoxCell, BoxContainer, BoxInfoUI, BoxOpenPanel,
                               BoxOpenPosition, BoxPanel, BoxSceneContainer, BoxUI>();
    RegisterService<BoxSceneMgr>();
    RegisterController<BoxController>();

    engine::RegisterComponents<NestedBoxCardCell, NestedBoxUI, NestedTimeHelper>();
    RegisterController<NestedBoxController>();

    // RotaryMgr and TurnCell come in through turn_table_ui.h, whose window holds references to
    // both.
    engine::RegisterComponents<LuckyRecruitExtraAwardUI, LuckyRecruitItemAwardCell, LuckyRecruitUI, RecruitAwardCell,
                               RotaryMgr, TurnCell, TurnTableUI>();
    RegisterController<LuckyRecruitController>();
}

}  // namespace ZQ
