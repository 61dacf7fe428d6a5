#pragma once

namespace ZQ {

// The player's trumpets: each sends one line to the world chat. Every change is told by the event RefreshTrumptCnt.
class HornModel {
public:
    int trumpCnt() const { return _trumpCnt; }
    bool CheckTrumptCntIfEnough() const { return _trumpCnt > 0; }
    void SetTrumptCnt(int count);
    void AddTrumpt(int count) { SetTrumptCnt(_trumpCnt + count); }
    void ReduceTrump(int count) { SetTrumptCnt(_trumpCnt - count); }

private:
    int _trumpCnt = 0;
};

}  // namespace ZQ
