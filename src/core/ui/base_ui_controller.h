#pragma once
#include <memory>

#include "core/base/listener.h"
#include "engine/object.h"

namespace ZQ {

class UIBaseWindow;
struct NetworkMsgResponse;

// Base of every feature's controller: it owns its model and its windows. Each adds its own
//   static std::shared_ptr<XController> instance;
// Replies, timers and routines keep a weak one. Clear(true) often runs inside a call of the same controller.
class BaseUIController : public Listener, public std::enable_shared_from_this<BaseUIController> {
public:
    virtual ~BaseUIController() = default;
    // Destroys the windows; with clearInstance the controller itself goes, too.
    virtual void Clear(bool clearInstance);
    virtual void OnClose();  // shows the window from which its own was opened

    // The common reaction to a failed reply: its text as a toast, but nothing on a time-out.
    static void ShowGetMsgFailed(const NetworkMsgResponse& response);

protected:
    engine::Ref<UIBaseWindow> _lastWindow;
};

}  // namespace ZQ
