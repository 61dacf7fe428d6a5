#pragma once
#include <string>

#include "base/date_time.h"
#include "engine/component.h"

namespace ZQ {

// Leaves reminders with the device while the game is in the background, and takes them back when it returns.
class NotificationHelper : public engine::Component {
public:
    // Shown at newDate if that lies ahead. With isRepeatDay newDate is a day of the past, and the reminder comes on the
    // next such weekday. The id says what it is about.
    static void NotificationMessage(const std::string& message, DateTime newDate, bool isRepeatDay,
                                    const std::string& title, int id);
    static void NotificationMessage(const std::string& message, int hour, bool isRepeatDay, const std::string& title,
                                    int id);  // a Sunday, at that hour

protected:
    void Created() override;

private:
    void OnPaused();
    void OnResumed();

    BOOST_DESCRIBE_CLASS(NotificationHelper, (), (), (), ())
};

}  // namespace ZQ
