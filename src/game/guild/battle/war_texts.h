#pragma once
#include <string>

#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/general.h"
#include "net/messages/fight.h"

namespace ZQ {

// Empty for a mode that guilds do not play.
inline std::string WarModeText(int gameMode) {
    const auto mode = static_cast<GAME_MODE_CLIENT>(gameMode);
    if (mode == GAME_MODE_CLIENT::UNION_MATCH_ONE) return IDSHelper::GetText(Constant::UNION_MATCH_ONE_TIPS);
    if (mode == GAME_MODE_CLIENT::UNION_MATCH_ONE_EQUAL) return IDSHelper::GetText(Constant::UNION_MATCH_EQUAL_TIPS);
    return {};
}

// An invitation counts the rows of the grades from 1. None beyond them.
inline const SDGrade* WarArena(int grade) {
    const auto& rows = SDGrade::GetDataList();
    return grade >= 1 && grade <= static_cast<int>(rows.size()) ? &rows[grade - 1] : nullptr;
}

}  // namespace ZQ
