#pragma once
#include "engine/component.h"

namespace ZQ {

// Hears what the channel reports: logins, changes of the account, the end.
class QuickEventListener : public engine::Component {
public:
    static inline QuickEventListener* instance = nullptr;

    void QkNeedLoadFromDisk(bool /*value*/) {}  // the next login first reads the saved one
    int channelType() const { return 0; }       // the channel's type number

protected:
    void Created() override { instance = this; }
    void Destroyed() override {
        if (instance == this) instance = nullptr;
    }

    BOOST_DESCRIBE_CLASS(QuickEventListener, (), (), (), ())
};

}  // namespace ZQ
