#pragma once
#include <functional>

namespace ZQ {

// Sums quick taps on a give button, so that they cost one request.
class GiveCardTempStorage {
public:
    using FakeCallback = std::function<void(int beggar, int cid, int count)>;
    using StopCallback = std::function<void(int beggar, int cid, int count)>;

    // Returns the sum so far. A tap for another beggar or card first ends the running tally.
    int tallyGiveCard(int begCardNumberID, int cid, int count, const FakeCallback& fakeCallback,
                      StopCallback tallyStopCallback);
    void Update();  // once a frame: ends the tally when the taps have ceased, or the connection
    void OnTallyStopCallback();
    bool isTapping() const;  // the next quick tap may follow

private:
    static constexpr double timeInternal = 2;  // seconds

    int accumulateCnt = 0;
    double lastTimePort = -1;  // real time of the last tap
    bool startRock = false;
    StopCallback tallyStopCallback;
    int begCardNumberID = -1, cid = -1;
};

}  // namespace ZQ
