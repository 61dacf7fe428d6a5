#pragma once
#include <vector>

namespace ZQ {

// A vector that knows whether its member was there at all: peers and tables tell "no list" from "an empty list".
// Filling it makes it present; unset, it is written as null.
template <class T>
class List : public std::vector<T> {
public:
    List() = default;
    List(std::initializer_list<T> values) : std::vector<T>(values), _present(true) {}
    List(std::vector<T> values) : std::vector<T>(std::move(values)), _present(true) {}
    template <class Iterator>
    List(Iterator first, Iterator last) : std::vector<T>(first, last), _present(true) {}

    bool present() const { return _present || !this->empty(); }
    void present(bool value) { _present = value; }

private:
    bool _present = false;
};

}  // namespace ZQ
