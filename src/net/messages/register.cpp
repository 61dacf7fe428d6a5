// The families of the catalogue, one file each in this folder, named like the function.

namespace ZQ {

void RegisterActivityMessages();      // activityHandler
void RegisterBoxMessages();           // boxHandler
void RegisterCardMessages();          // cardHandler, talentHandler
void RegisterChampionshipMessages();  // championshipHandler
void RegisterFightMessages();         // gameConnector, fight, match and their pushes
void RegisterFriendMessages();        // friendHandler of both servers, chatHandler and their pushes
void RegisterGuildMessages();         // unionHandler of both servers, unionBattleHandler and their pushes
void RegisterHistoryMessages();       // historyHandler
void RegisterLoginMessages();         // quickLoginHandler; login and register
void RegisterLookUpMessages();        // versionHandler, gateHandler
void RegisterMailMessages();          // mailHandler, announcementHandler
void RegisterMissionMessages();       // achieveHandler, taskHandler, vipHandler and its push
void RegisterRankingMessages();       // rankHandler
void RegisterReferralMessages();      // virusHandler, redeemCodeHandler and their push
void RegisterShopMessages();          // shopHandler, gradePackHandler
void RegisterTavernMessages();        // tavernHandler, signInHandler
void RegisterTowerMessages();         // towerHandler
void RegisterTrainingMessages();      // guideHandler, trainingHandler
void RegisterUserMessages();          // the rest of userHandler; sceneHandler, skinHandler, feedbackHandler

void RegisterMessages() {
    RegisterActivityMessages();
    RegisterBoxMessages();
    RegisterCardMessages();
    RegisterChampionshipMessages();
    RegisterFightMessages();
    RegisterFriendMessages();
    RegisterGuildMessages();
    RegisterHistoryMessages();
    RegisterLoginMessages();
    RegisterLookUpMessages();
    RegisterMailMessages();
    RegisterMissionMessages();
    RegisterRankingMessages();
    RegisterReferralMessages();
    RegisterShopMessages();
    RegisterTavernMessages();
    RegisterTowerMessages();
    RegisterTrainingMessages();
    RegisterUserMessages();
}

}  // namespace ZQ
