/*
 * Hands the card and the talent requests to Register in one call. Both handler groups share this
 * list, so a new request of either is added here.
 */
#include "net/messages/card.h"

#include "net/registry.h"

namespace ZQ {

void RegisterCardMessages() {
    using namespace Protocol::ServerInterFace::SceneConnector;
    Register<CardHandler::CardList, CardHandler::Upgrade, CardHandler::HandleRedundantCard,
             CardHandler::GetAllBattleCardGroupList, CardHandler::SetCardGroupCardIds,
             CardHandler::SetCardGroupNickname, CardHandler::ChooseBattleCardGroup, CardHandler::UnlockBattleCardGroup,
             TalentHandler::ChooseCardTalent, TalentHandler::ResetCardTalent>();
}

}  // namespace ZQ
