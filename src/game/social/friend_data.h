#pragma once
#include <string>
#include <utility>

namespace ZQ {

enum class FriendState;

// A friend, or the opponent of a friendly battle. Lists and windows share one record, so all see a change of presence.
class FriendData {
public:
    FriendData(int numberID, std::string nickName, int portrait, FriendState state)
        : _numberID(numberID), _nickName(std::move(nickName)), _portrait(portrait), _state(state) {}

    int numberID() const { return _numberID; }
    const std::string& nickName() const { return _nickName; }
    int portrait() const { return _portrait; }
    FriendState state() const { return _state; }
    void ChangeState(FriendState state) { _state = state; }

private:
    int _numberID;
    std::string _nickName;
    int _portrait;
    FriendState _state;
};

}  // namespace ZQ
