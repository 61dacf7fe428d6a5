/*
 * Reads the tip ids and picture names from the tables once, in the constructor, and draws from
 * both lists through Next, which is given a separate last index for each.
 */
#include "game/app/random_ui_helper.h"

#include "data/ids_helper.h"
#include "data/tables/general.h"
#include "engine/clock.h"

namespace ZQ {

RandomUIHelper::RandomUIHelper() {
    instance = this;
    if (const SDTips* tips = SDTips::GetElement("1")) _idsList = tips->Tips;
    if (const SDUIConfig* config = SDUIConfig::GetElement("1")) _spriteNameList = config->LoadingPicList;
}

std::string RandomUIHelper::Next(const List<std::string>& list, int& last) {
    const int count = static_cast<int>(list.size());
    if (count == 0) return "";
    // Later draws add an offset from 1 to count - 1 and wrap around: with 5 entries and last 3, an
    // offset of 4 gives 7 % 5 = 2, and no offset leads back to 3. A single entry leaves no such
    // offset, so it takes the first branch.
    if (last < 0 || count == 1)
        last = engine::RandomInt(0, count);
    else
        last = (last + engine::RandomInt(1, count)) % count;  // any but the last one
    return list[last];
}

std::string RandomUIHelper::GetRandomTips() {
    const std::string id = Next(_idsList, randomIDSIndex);
    return id.empty() ? "" : IDSHelper::GetText(id);
}
std::string RandomUIHelper::GetRandomSpriteName() { return Next(_spriteNameList, randomSpriteNameIndex); }

}  // namespace ZQ
