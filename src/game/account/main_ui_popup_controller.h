#pragma once
#include <memory>

namespace ZQ {

// What opens by itself, one after the other, when the main screen appears. It knows what was shown since the login.
class MainUIPopupController {
public:
    static inline std::shared_ptr<MainUIPopupController> instance;

    bool popUpAnnouncementUI = false, popUpAnnounceUI = false, popUpSigninUI = false;
    bool popUpNestedBoxUI = false, popUpConditionUI = false;

    void CheckPopupWindow();  // starts the sequence, unless nothing is left to show
    void InitPopupHelper();
    void ClearPopupState() { *this = {}; }  // all of them may open again
};

}  // namespace ZQ
