#pragma once
#include "engine/component.h"

namespace ZQ {

// Leaves reminders with the device while the game is in the background.
class NotificationHelper : public engine::Component {
    BOOST_DESCRIBE_CLASS(NotificationHelper, (), (), (), ())
};

}  // namespace ZQ
