/*
 * Opens the windows for castles and their strongholds, in two steps each time: fill the dictionary
 * if the key is missing, then open the window from it. A castle's strongholds are made up on the
 * first request and kept, so later requests show the same ones. Which castle window opens depends
 * on the castle's table row, reached through the map manager, which must therefore exist.
 */
#include "game/guild/war/union_war_castle_controller.h"

#include "base/text.h"
#include "base/zq_logger.h"
#include "data/constant.h"
#include "data/tables/guild.h"
#include "game/core/ui/ui_manager.h"
#include "game/guild/war/union_war_castle_info.h"
#include "game/guild/war/union_war_map_mgr.h"

namespace ZQ {
namespace {

// Seats run from 0 to 9, whatever count the castle's row gives.
constexpr int seatCount = 10;

}  // namespace

void UnionWarCastleController::AttemptOpenCastleInfoUI(const std::string& castleId) {
    // The test also guards against doubling: the callback appends, so a second run would give the
    // castle twenty entries.
    if (!castleInfoDic.contains(castleId)) OnSendGetCastleInfoUICallback(castleId);
    OpenCastleInfoUI(castleId);
}

void UnionWarCastleController::OnSendGetCastleInfoUICallback(const std::string& castleId) {
    for (int seat = 0; seat < seatCount; ++seat) {
        // For castle "3" and seat 4 this gives sprite "5", union 4 and the id "3_4"; the castle's
        // id in front keeps the strongholds of different castles apart.
        const UnionStrongHoldData stronghold{seat, Str(seat + 1), seat, Str(castleId, '_', seat), castleId};
        castleInfoDic[castleId].strongHoldDataList.push_back(stronghold);
        srongHoldDataDic[stronghold.strongHoldID] = stronghold;
    }
}

void UnionWarCastleController::OpenCastleInfoUI(const std::string& castleId) {
    const UnionTowerData* castle = UnionWarMapMgr::instance->GetTowerData(castleId);
    const SDWorldMapCastle* row = castle ? SDWorldMapCastle::GetElement(castle->unionTowerMapData.CastleId) : nullptr;
    // Reached both when the map has no such castle and when its CastleId names no row, as with a
    // castle that is not finished.
    if (!row) return ZQLogger::LogError(LogModule::Debug, "can not find castle id ", castleId);
    const bool hasTen = row->StrongholdCount == 10;
    // A count of 0 is treated like 4; apart from these and 10, a count opens nothing.
    if (!hasTen && row->StrongholdCount != 0 && row->StrongholdCount != 4) return;
    // A reference to the member, so the window opened below is remembered there and the next call
    // finds it.
    engine::Ref<UnionWarCastleInfo>& window = hasTen ? tenHoldsUI : fourHoldsUI;
    if (window) return;
    const char* name = hasTen ? UnionWarCastleInfo::TEN_STRONGHOLDS_NAME : UnionWarCastleInfo::FOUR_STRONGHOLDS_NAME;
    window = UIManager::Open<UnionWarCastleInfo>(Str(Constant::UI_UNIONWAR_PATH, name), true);
    if (window) window->InitData(castleInfoDic[castleId]);
}

void UnionWarCastleController::AttemptOpenCastleDetailInfo(const UnionStrongHoldData& stronghold) {
    if (!strongHoldDetailDataDic.contains(stronghold.strongHoldID)) OnSendGetStrongHoldDetailInfoCallback(stronghold);
    OpenStrongHoldDetailInfoUI(stronghold.strongHoldID);
}

void UnionWarCastleController::OnSendGetStrongHoldDetailInfoCallback(const UnionStrongHoldData& stronghold) {
    strongHoldDetailDataDic[stronghold.strongHoldID] = {stronghold.strongHoldID, stronghold.castleID};
}

void UnionWarCastleController::OpenStrongHoldDetailInfoUI(const std::string& strongHoldID) {
    // Unlike the castle window, this one is filled at every call, since closing only hides it and
    // it may come back for another stronghold.
    if (UIManager::OpenOrShow(strongDetailInfo, Str(Constant::UI_UNIONWAR_PATH, UnionWarStrongHoldDetail::UI_NAME)))
        strongDetailInfo->InitData(strongHoldDetailDataDic[strongHoldID]);
}

const UnionStrongHoldData* UnionWarCastleController::GetStrongHoldData(const std::string& id) const {
    const auto found = srongHoldDataDic.find(id);
    return found == srongHoldDataDic.end() ? nullptr : &found->second;
}

void UnionWarCastleController::Clear(bool clearInstance) {
    // The array copies the references, as the windows differ in type and share only their base.
    // The dictionaries are not emptied.
    const engine::Ref<UIBaseWindow> windows[] = {tenHoldsUI, fourHoldsUI, strongDetailInfo};
    for (const auto& window : windows)
        if (window) window->DestroyUI();
    // Stays last: it may drop the last owner of this object, after which no member may be touched.
    if (clearInstance) instance = nullptr;
}

}  // namespace ZQ
