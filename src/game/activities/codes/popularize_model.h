#pragma once
#include <vector>

#include "net/messages/referral.h"

namespace ZQ {

// Invitations, which the server calls viruses: the missions of who invites, and the awards of who is invited.
class PopularizeModel {
public:
    using Missions = Protocol::ServerResponseInterFace::SceneConnector::VirusHandler::GetVirusList;
    using Virus = Missions::Virus;
    using FollowUp = Protocol::ServerResponseInterFace::SceneConnector::VirusHandler::ClearVirus;

    bool getVirusListSuccess = false, getRecruitAwardSuccess = false;
    std::vector<Virus> virusList;
    int virusCount = 0;  // players recruited
    std::string virusCode;
    std::vector<Protocol::Award> recruitAwardList;
    bool isAlreadyInfectVirus = false;  // this player has entered a code

    void SetMissions(const Missions& missions);
    void ReceiveFinishVirusRecruit(int isFinish, int count);
    int GetVirusIndexAwardByVirusID(int virusID) const;  // or -1
    void ClearVirus(int index, const FollowUp& next);    // the follow-up takes the mission's place, if there is one
    bool IsPopularizeAward() const;
};

}  // namespace ZQ
