/*
 * Registers the talent page, its parts and both question windows; their common base,
 * TalentConfirmUI, is left out.
 */
#include "game/rewards/talents/talent_confirm_ui.h"
#include "game/rewards/talents/talent_tag.h"

namespace ZQ {

void RegisterTalents() {
    engine::RegisterComponents<TalentTag, TalentGrid, TalentLevelGroup, TalentCell, TalentSelectConfirmUI,
                               TalentChangeConfrimUI>();
}

}  // namespace ZQ
