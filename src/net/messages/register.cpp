// The families of the catalogue, one file each in this folder, named like the function.

namespace ZQ {

void RegisterActivity();      // activityHandler
void RegisterBox();           // boxHandler
void RegisterCard();          // cardHandler, talentHandler
void RegisterChampionship();  // championshipHandler
void RegisterFight();         // gameConnector, fight, match and their pushes
void RegisterFriend();        // friendHandler of both servers, chatHandler and their pushes
void RegisterGuild();         // unionHandler of both servers, unionBattleHandler and their pushes
void RegisterHistory();       // historyHandler
void RegisterLogin();         // quickLoginHandler; login and register
void RegisterLookUp();        // versionHandler, gateHandler
void RegisterMail();          // mailHandler, announcementHandler
void RegisterMission();       // achieveHandler, taskHandler, vipHandler and its push
void RegisterRanking();       // rankHandler
void RegisterReferral();      // virusHandler, redeemCodeHandler and their push
void RegisterShop();          // shopHandler, gradePackHandler
void RegisterTavern();        // tavernHandler, signInHandler
void RegisterTower();         // towerHandler
void RegisterTraining();      // guideHandler, trainingHandler
void RegisterUser();          // the rest of userHandler; sceneHandler, skinHandler, feedbackHandler

void RegisterMessages() {
    RegisterActivity();
    RegisterBox();
    RegisterCard();
    RegisterChampionship();
    RegisterFight();
    RegisterFriend();
    RegisterGuild();
    RegisterHistory();
    RegisterLogin();
    RegisterLookUp();
    RegisterMail();
    RegisterMission();
    RegisterRanking();
    RegisterReferral();
    RegisterShop();
    RegisterTavern();
    RegisterTower();
    RegisterTraining();
    RegisterUser();
}

}  // namespace ZQ
