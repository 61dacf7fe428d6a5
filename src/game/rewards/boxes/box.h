#pragma once
#include <memory>
#include <string>

namespace ZQ {

class AccurateTimer;
struct SDBox;

enum class BoxLockState { Lock, LockingCountDown, CouldOpen };

// A chest of cards: in a slot of the main screen, or only to be shown. Held by shared pointers, and known by them.
class Box {
public:
    // Seconds, and a BoxLockState as the server numbers it. A countdown runs from now.
    Box(int bid, int restTime, int boxLockState, int seat, int grade);
    Box(int bid, int grade) : Box(bid, 0, 0, 0, grade) {}
    Box(const Box&) = delete;
    ~Box() { Clear(); }

    static const SDBox* RowOfAward(int bid, int playerGrade);  // or none

    int bid;
    BoxLockState boxLockState;
    int seat, grade;

    int restTime();                            // seconds; it is this question that ends a countdown
    int costDiamond();                         // for opening it now
    void Set(int restTime, int boxLockState);  // as in the constructor
    void ResetRestTime(int seconds);
    void SetLockingCountDownState();
    void Clear();  // lets go of its timer

    const SDBox* row() const;  // or none
    std::string name() const;  // in the player's language

private:
    int _restTime;
    std::shared_ptr<AccurateTimer> _timer;
};

}  // namespace ZQ
