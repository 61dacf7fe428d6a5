/*
 * Hands the component types of the battle HUD to the engine in one call, group by group, and adds
 * a developer button for the spare parts. It keeps no state of its own. The component headers are
 * all included here because the templates need the complete classes. A new HUD component has to
 * join one of these lists to be registered with the rest.
 */
#include "engine/animation.h"
#include "game/cards/cells/card_ui.h"
#include "game/cards/cells/skill_card_info.h"
#include "game/core/developer/developer_buttons.h"
#include "game/core/effects/effect_helper.h"
#include "game/core/widgets/battle_pressed_btns.h"
#include "game/hud/battle_player_info.h"
#include "game/hud/battle_progress.h"
#include "game/hud/battle_talk_cell.h"
#include "game/hud/battle_talk_ui.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/hud/battle_ui_top.h"
#include "game/hud/bottom/battle_buff_icon.h"
#include "game/hud/bottom/battle_character_ui.h"
#include "game/hud/bottom/battle_home_base_ui.h"
#include "game/hud/bottom/battle_skill_info_ui.h"
#include "game/hud/bottom/battle_upgrade_ui.h"
#include "game/hud/break_through_ui.h"
#include "game/hud/camera_mgr.h"
#include "game/hud/hand/battle_build_ui.h"
#include "game/hud/hand/card_drop_component.h"
#include "game/hud/hand/character_card_ui.h"
#include "game/hud/hand/skill_card_ui.h"
#include "game/hud/hp_bar.h"
#include "game/hud/info/armor_info_ui.h"
#include "game/hud/info/attack_info_ui.h"
#include "game/hud/info/battle_card_info.h"
#include "game/hud/info/battle_character_help_tips.h"
#include "game/hud/info/battle_help_ui.h"
#include "game/hud/info/battle_skill_icon.h"
#include "game/hud/info/battle_skill_info.h"
#include "game/hud/info/battle_tip_btn.h"
#include "game/hud/info/battle_tips_group.h"
#include "game/hud/input_mgr.h"
#include "game/hud/level_light_info.h"
#include "game/hud/shadow_render_mgr.h"
#include "game/hud/spare/battle_card_sold.h"
#include "game/hud/spare/battle_skill_cell_info.h"
#include "game/hud/spare/battle_spare_parts.h"
#include "game/hud/spare/battle_talent_cell.h"
#include "game/hud/spare/ui_info_panel.h"

namespace ZQ {

void RegisterBattleHud() {
    using engine::RegisterComponents;
    // LevelLightInfo and ShadowRenderMgr belong together: the second takes its light and its level
    // of detail from the instance of the first.
    RegisterComponents<CameraMgr, InputMgr, LevelLightInfo, ShadowRenderMgr, HPBar, HpBarPanel, BreakThroughUI>();
    RegisterComponents<BattleUIMgr, BattleUITop, BattlePlayerInfo, BattleProgress, BattleTalkUI, BattleTalkCell>();
    RegisterComponents<BattleBuildUI, CharacterCardUI, SkillCardUI, SkillCardDropComponent>();
    RegisterComponents<BattleUpgradeUI, BattleCharacterUI, BattleBuffIcon, BattleHomeBaseUI, BattleSkillInfoUI>();
    // BattleTipsGroup looks for a BattleTipBtn on the node of each marker, so the two types are
    // needed together. BattleTipBtn holds a reference to EffectHelper, which its header only
    // declares; the include above completes that type.
    RegisterComponents<BattleCardInfo, BattleSkillInfo, BattleSkillIcon, AttackInfoUI, ArmorInfoUI,
                       BattleCharacterHelpTips, BattleHelpUI, BattleTipBtn, BattleTipsGroup>();
    RegisterComponents<BattleSpareParts, UIInfoPanel, BattleCardSold, BattleSkillCellInfo, BattleTalentCell>();
    // Both functions are handed over and not called here, so whether the parts can be opened is
    // not settled at registration.
    RegisterDeveloperButton("Spare parts of the HUD", BattleSpareParts::Open, BattleSpareParts::CanOpen);
}

}  // namespace ZQ
