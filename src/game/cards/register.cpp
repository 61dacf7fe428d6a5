/*
 * Makes the card system's classes known to the engine in one call. RegisterCards registers the two
 * controllers first, then the components in groups that follow the folders of the code, then the
 * talents through their own function, and last the samples.
 */
#include "game/cards/card_samples.h"
#include "game/cards/card_ui_controller.h"
#include "game/cards/cells/card_debut.h"
#include "game/cards/cells/card_level_ui.h"
#include "game/cards/cells/card_ui.h"
#include "game/cards/cells/property_cell.h"
#include "game/cards/cells/skill_card_info.h"
#include "game/cards/cells/skill_cell.h"
#include "game/cards/collection/card_grid_ui.h"
#include "game/cards/collection/cards_panel_ui.h"
#include "game/cards/collection/new_card_ui.h"
#include "game/cards/collection/redundant_cell.h"
#include "game/cards/collection/redundant_ui.h"
#include "game/cards/collection/upgrade_card_panel.h"
#include "game/cards/decks/battle_array_panel.h"
#include "game/cards/decks/battle_card_group_cell.h"
#include "game/cards/decks/battle_card_group_rename_ui.h"
#include "game/cards/decks/battle_card_group_ui.h"
#include "game/cards/decks/battle_debut_base.h"
#include "game/cards/decks/battle_group_controller.h"
#include "game/cards/decks/debut_card_cell.h"
#include "game/cards/display_stage_mgr.h"
#include "game/cards/hero/card_info_panel.h"
#include "game/cards/hero/promote_btn.h"
#include "game/cards/skills/card_slider_anim_listener.h"
#include "game/cards/skills/skill_card_info_panel.h"
#include "game/core/ui/controllers.h"

namespace ZQ {

// Declared by hand, without a header: name, namespace and parameters have to match the definition,
// or the program does not link.
void RegisterTalents();  // they are a page of the hero's window

void RegisterCards() {
    // Controllers go through a call of their own, one type at a time, while components are passed
    // as lists of types.
    RegisterController<CardUIController>();
    RegisterController<BattleGroupController>();

    using engine::RegisterComponents;
    // The types are template arguments, so each class named here needs its header included above.
    // A new card component has to join one of these lists to be registered by this function.
    RegisterComponents<UpgradeProgress, CardUI, CardDebut, CardLevelUI, PortraitCell, CardInfo, SkillCell,
                       SkillCardInfo, PropertyCell>();
    RegisterComponents<CardsPanelUI, CardGridUI, RedundantUI, RedundantCell, UpgradeCardPanel, NewCardUI>();
    RegisterComponents<CardInfoPanel, CardPropertyTag, PromoteTag, PromoteBtn, SkillPageTag, DisplayStageMgr>();
    RegisterComponents<SkillCardInfoPanel, CardSliderAnimListener>();
    RegisterComponents<BattleCardGroupUI, BattleCardGroupCell, DebutCardCell, BattleCardGroupRenameUI, BattleArrayPanel,
                       BattleDebutBase>();
    RegisterTalents();

    // The sample component is registered just before the samples themselves.
    RegisterComponents<CardSampleUI>();
    RegisterCardSamples();
}

}  // namespace ZQ
