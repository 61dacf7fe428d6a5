#pragma once
#include <functional>
#include <memory>

namespace ZQ {

// Base of what others call back later. WatchLife(object) gives a test that they keep: does the object still exist?
// Objects of a scene have their own.
class Listener {
protected:
    Listener() = default;
    Listener(const Listener&) {}  // a copy lives its own life
    Listener& operator=(const Listener&) { return *this; }
    ~Listener() = default;

private:
    friend std::function<bool()> WatchLife(const Listener* object) {
        return [life = std::weak_ptr<void>(object->_life)] { return !life.expired(); };
    }

    std::shared_ptr<void> _life = std::make_shared<char>();
};

template <class T>
concept Watched = requires(T* object) {
    WatchLife(object);
};

}  // namespace ZQ
