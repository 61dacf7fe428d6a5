#pragma once
#include <optional>
#include <vector>

#include "net/messages/referral.h"

namespace ZQ {

// Invitations, which the server calls viruses: the missions of who invites, and the awards of who is invited.
class PopularizeModel {
public:
    using Missions = Protocol::ServerResponseInterFace::SceneConnector::VirusHandler::GetVirusList;
    using Virus = Missions::Virus;
    using FollowUp = Protocol::ServerResponseInterFace::SceneConnector::VirusHandler::ClearVirus;

    bool getVirusListSuccess = false, getVirusCodeSuccess = false, getRecruitAwardSuccess = false;
    std::vector<Virus> virusList;
    int virusCount = 0;  // players recruited
    std::string virusCode;
    std::vector<Protocol::Award> recruitAwardList;
    bool isAlreadyInfectVirus = false;  // this player has entered a code

    void SetMissions(const Missions& missions);
    void ReceiveFinishVirusRecruit(int isFinish, int count);
    // Puts the follow-up in its place, if there is one, and gives its awards. None when it is not listed.
    std::optional<std::vector<Protocol::Award>> ClearVirus(int virusID, const FollowUp& next);
    bool IsPopularizeAward() const;
};

}  // namespace ZQ
