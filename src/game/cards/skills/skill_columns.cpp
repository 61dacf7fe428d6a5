/*
 * Reads a column of a skill by its name and gives the contents as texts. The part of the skill's
 * id before the first underscore names the table, the whole id finds the row, and the described
 * type of the field decides how its value is written.
 */
#include "game/cards/skills/skill_columns.h"

#include "base/text.h"
#include "data/table_registry.h"
#include "data/tables/skills.h"
#include "game/cards/card_rows.h"

namespace ZQ {
namespace {

void AppendColumnTexts(const Type& type, void* value, std::vector<std::string>& texts) {
    // Asked before the kinds, since this type is known by identity. Its thousandths are divided
    // again: 1500 becomes 1.5.
    if (&type == &TypeOf<FixedNum>()) {
        texts.push_back(Str(Thousandths(*static_cast<FixedNum*>(value)) / 1000.0));
    } else if (type.kind == Type::Kind::Int) {
        texts.push_back(Str(*static_cast<int*>(value)));
    } else if (type.kind == Type::Kind::Text) {
        texts.push_back(*static_cast<std::string*>(value));
    } else if (type.kind == Type::Kind::List || type.kind == Type::Kind::Optional) {
        // An optional is walked like a list of none or one, and nested lists end up in one flat
        // row of texts. Kinds not named here add nothing.
        for (std::size_t i = 0; i < type.size(value); ++i) AppendColumnTexts(type.element(), type.at(value, i), texts);
    }
}

}  // namespace

std::vector<std::string> SkillColumn(const SkillBase& skill, std::string_view name) {
    // An id such as "heal_3" leads to the table "heal"; one without an underscore is taken whole.
    const StaticTable* table = FindTable(std::string_view(skill.Id).substr(0, skill.Id.find('_')));
    const void* row = table ? table->Find(skill.Id) : nullptr;
    const Field* column = row ? table->type().FindField(name) : nullptr;
    std::vector<std::string> texts;
    // The field accessor wants a pointer that is not const; the value is only read.
    if (column) AppendColumnTexts(column->type(), column->in(const_cast<void*>(row)), texts);
    return texts;
}

}  // namespace ZQ
