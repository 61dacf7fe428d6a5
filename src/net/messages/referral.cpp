/*
 * Passes each request type of referral.h to Register, and also the push that reports a finished
 * recruiting mission, which has no reply type.
 */
#include "net/messages/referral.h"

#include "net/registry.h"

namespace ZQ {

void RegisterReferralMessages() {
    using namespace Protocol::ServerInterFace::SceneConnector;
    Register<VirusHandler::GetVirusCode, VirusHandler::GetRecruitAward, VirusHandler::InfectVirus,
             VirusHandler::GetVirusList, VirusHandler::ClearVirus, RedeemCodeHandler::GetRedeemCodeAward,
             Protocol::ServerPushInterface::OnReceiveFinishVirusRecruit>();
}

}  // namespace ZQ
