/*
 * Builds the two lists of the board from the server's entries and the local table, from scratch on
 * each call.
 */
#include "game/social/news/announce_model.h"

#include <algorithm>

#include "base/text.h"
#include "data/tables/social.h"

namespace ZQ {

void AnnounceModel::ReadAnnounceData(const std::vector<AnnounceDate>& fromServer) {
    gameAnnounceList.clear();
    wonderfulActivityList.clear();
    for (const AnnounceDate& entry : fromServer) Add(entry);
    for (const SDAnnounce& row : SDAnnounce::GetDataList()) Add({row.Id, row.Type, row.Title, row.Content});

    const auto number = [](const AnnounceDate& entry) { return ParseNumber<int>(entry.Id).value_or(0); };
    // Compared as numbers, so "9" comes before "10"; an Id that is no number counts as 0. Equal
    // numbers keep server entries ahead of table rows.
    std::ranges::stable_sort(gameAnnounceList, {}, number);
    std::ranges::stable_sort(wonderfulActivityList, {}, number);
}

// Entries of any other type are dropped.
void AnnounceModel::Add(const AnnounceDate& entry) {
    if (entry.Type == 1) gameAnnounceList.push_back(entry);
    if (entry.Type == 2) wonderfulActivityList.push_back(entry);
}

}  // namespace ZQ
