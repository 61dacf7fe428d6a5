/*
 * Fills a page with a cell for each of the hero's skills that has data. Init keeps the card's row;
 * Refresh takes the skill ids from the hero's table entry, lets GetSkill swap those that talents
 * have changed, and rebuilds the cells. Init has to come first, since the other methods read the
 * row it stores.
 */
#include "game/cards/hero/skill_page_tag.h"

#include "base/text.h"
#include "battle/skills/skill_controller.h"
#include "battle/skills/talent_skill_helper.h"
#include "data/tables/cards.h"
#include "game/cards/card_ui_controller.h"
#include "game/cards/cells/skill_cell.h"
#include "game/core/widgets/battle_pressed_btns.h"

namespace ZQ {

void SkillPageTag::Init(const SDCard& card) {
    _sdCard = &card;
    // A page that is not running yet only stores the row; Enabled draws it later.
    if (running()) Refresh();
}

// Every time: a talent may have been chosen on the page beside it.
void SkillPageTag::Enabled() {
    if (_sdCard) Refresh();
}

std::vector<std::string> SkillPageTag::GetSkill(const std::string& ids) const {
    const auto* talents = CardUIController::instance->GetTalent(_sdCard->Id);
    std::vector<std::string> skills = SkillController::GetSkillID(ids);
    // Each id is replaced in its own place, so the skills keep their order and number.
    for (std::string& skill : skills) skill = TalentSkillHelper::ReplaceSkillWithTalent(_sdCard->Id, skill, talents);
    return skills;
}

void SkillPageTag::Refresh() {
    _skillCells.Clear();
    const SDHeroCard* hero = SDHeroCard::GetElement(_sdCard->Id);
    for (const std::string& skill : GetSkill(hero ? hero->SkillId : "")) {
        if (!SkillController::GetSkillData(skill)) continue;
        SkillCell* cell = _skillCells.Add(Str(Constant::UI_CARD_PATH, SkillCell::SKILL_CELL_NAME), _grid->node());
        if (!cell) break;
        cell->Init(skill, _sdCard->Level);
        // Counted from the cells, not the ids, so a skipped skill leaves no gap: of three ids with
        // the second unknown, the cells get 0 and 1.
        cell->index = std::ssize(_skillCells) - 1;
        cell->node()->Get<BattlePressedBtns>()->OnBtnPress = [](BattlePressedBtns* button, bool held) {
            if (CardUIController::instance) CardUIController::instance->OnShowSkillInfo(button, held);
        };
    }
    _grid->Reposition();
    emptyNote->active(_skillCells.empty());
}

}  // namespace ZQ
