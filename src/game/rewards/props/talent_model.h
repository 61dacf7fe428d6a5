#pragma once

namespace ZQ {

// The player's talent reels. Every change is told by the event RefreshTalentCnt.
class TalentModel {
public:
    int talentReelCnt() const { return _talentReelCnt; }
    bool CheckTalentReelCntIfEnough() const { return _talentReelCnt > 0; }
    void SetTalentReelCnt(int cnt);
    void AddTalentReelCnt(int cnt) { SetTalentReelCnt(_talentReelCnt + cnt); }
    void ReduceTalentReelCnt(int cnt) { SetTalentReelCnt(_talentReelCnt - cnt); }

private:
    int _talentReelCnt = 0;
};

}  // namespace ZQ
