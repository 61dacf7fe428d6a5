#pragma once
#include <boost/describe/enum.hpp>

namespace ZQ {

enum class EventName {
    OutOfFog,  // std::string: the card of the enemy hero that left the fog
    RefreshTrumptCnt,
    GetNewCardUIClosed,
    GetNestedBoxBtnInfo,
    RefreshTalentCnt,
    CardUpgrade,  // the upgraded card
    BuyCard,
    FinishedTask,  // int: the type of the mission whose award was taken
    OnMainUIOpened,
    OnReconnectBattleFinish,
    LoginCallback,  // int: the code of the login reply
    BuyGold,
    ChangePortrait,  // the chosen portrait's cell
    SelectSubstrate,
    MainUIConditionPurchaseRefresh,
    BuyRMBLimitActivitySucess,  // the reply of the purchase
    GradeChange,
    RefreshWonderfulRedDot,
    Disconnect,
    Reconnect,
};
BOOST_DESCRIBE_ENUM(EventName, OutOfFog, RefreshTrumptCnt, GetNewCardUIClosed, GetNestedBoxBtnInfo, RefreshTalentCnt,
                    CardUpgrade, BuyCard, FinishedTask, OnMainUIOpened, OnReconnectBattleFinish, LoginCallback, BuyGold,
                    ChangePortrait, SelectSubstrate, MainUIConditionPurchaseRefresh, BuyRMBLimitActivitySucess,
                    GradeChange, RefreshWonderfulRedDot, Disconnect, Reconnect)

}  // namespace ZQ
