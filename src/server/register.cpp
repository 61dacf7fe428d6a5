// The answers by family, one file each in this folder, named like the function. The families are those of
// net/messages/.

namespace ZQ::Server {

void AnswerActivity();
void AnswerBox();
void AnswerCard();
void AnswerChampionship();
void AnswerFight();
void AnswerFriend();
void AnswerGuild();
void AnswerHistory();
void AnswerLogin();
void AnswerLookUp();
void AnswerMail();
void AnswerMission();
void AnswerOffers();
void AnswerRanking();
void AnswerReferral();
void AnswerShop();
void AnswerTavern();
void AnswerTower();
void AnswerTraining();
void AnswerTrumpet();
void AnswerUser();

void RegisterAnswers() {
    AnswerActivity();
    AnswerBox();
    AnswerCard();
    AnswerChampionship();
    AnswerFight();
    AnswerFriend();
    AnswerGuild();
    AnswerHistory();
    AnswerLogin();
    AnswerLookUp();
    AnswerMail();
    AnswerMission();
    AnswerOffers();
    AnswerRanking();
    AnswerReferral();
    AnswerShop();
    AnswerTavern();
    AnswerTower();
    AnswerTraining();
    AnswerTrumpet();
    AnswerUser();
}

}  // namespace ZQ::Server
