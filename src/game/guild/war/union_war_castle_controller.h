/*
 * Keeps the war's strongholds and opens the windows that show them. Callers use the two Attempt
 * methods, which fill the dictionaries where needed before the private Open methods read them.
 */
#pragma once
#include <map>
#include <memory>
#include <string>

#include "game/guild/war/union_war_data.h"

namespace ZQ {

class UnionWarCastleInfo;
class UnionWarStrongHoldDetail;

// The strongholds of the castles, and their windows.
class UnionWarCastleController {
public:
    // Set by the constructor of UnionWarMapMgr, so a new map manager brings a new controller with
    // empty dictionaries.
    static inline std::shared_ptr<UnionWarCastleController> instance;

    void AttemptOpenCastleInfoUI(const std::string& castleId);
    void AttemptOpenCastleDetailInfo(const UnionStrongHoldData& stronghold);
    const UnionStrongHoldData* GetStrongHoldData(const std::string& id) const;  // or none
    void Clear(bool clearInstance);

private:
    // These two make up what a server would answer.
    void OnSendGetCastleInfoUICallback(const std::string& castleId);
    void OnSendGetStrongHoldDetailInfoCallback(const UnionStrongHoldData& stronghold);
    void OpenCastleInfoUI(const std::string& castleId);
    void OpenStrongHoldDetailInfoUI(const std::string& strongHoldID);

    // Keyed by castle id, the two below by strongHoldID such as "3_4". Entries are added on first
    // request and outlast Clear.
    std::map<std::string, CastleInfoData> castleInfoDic;
    std::map<std::string, UnionStrongHoldData> srongHoldDataDic;
    std::map<std::string, UnionStrongDetailData> strongHoldDetailDataDic;
    engine::Ref<UnionWarCastleInfo> fourHoldsUI, tenHoldsUI;
    engine::Ref<UnionWarStrongHoldDetail> strongDetailInfo;
};

}  // namespace ZQ
