/*
 * Holds a few values about one player, set in the constructor and then read through const getters.
 */
#pragma once
#include <string>
#include <utility>

namespace ZQ {

// A player in short, as lists of friends pass it around.
class UserDetail {
public:
    // The name is taken by value and moved into place. A 0 in integral or grade can also mean that
    // the caller gave none.
    UserDetail(std::string nickName, int numberID, int portrait, int integral = 0, int grade = 0)
        : _nickName(std::move(nickName)),
          _numberID(numberID),
          _portrait(portrait),
          _integral(integral),
          _grade(grade) {}

    const std::string& nickName() const { return _nickName; }
    int numberID() const { return _numberID; }
    int portrait() const { return _portrait; }
    int integral() const { return _integral; }
    int grade() const { return _grade; }

private:
    std::string _nickName;
    int _numberID, _portrait, _integral, _grade;
};

}  // namespace ZQ
