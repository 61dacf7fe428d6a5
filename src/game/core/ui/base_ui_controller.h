#pragma once
#include <memory>
#include <utility>

#include "base/listener.h"
#include "engine/object.h"

namespace ZQ {

class UIBaseWindow;
struct NetworkMsgResponse;

// Base of every feature's controller: it owns its model and its windows. Each adds its own
//   static std::shared_ptr<XController> instance;
// Replies, timers and routines keep a weak one.
class BaseUIController : public Listener, public std::enable_shared_from_this<BaseUIController> {
public:
    virtual ~BaseUIController() = default;
    // Destroys the windows; with clearInstance the controller itself goes, too.
    virtual void Clear(bool /*clearInstance*/) {}
    virtual void OnClose();  // shows the window from which its own was opened

    // Asks for all that the server tells this controller. May be called at any time: the hub does so once the controller
    // exists, and after each reconnect, battle and midnight of the server's. The reply replaces whatever the server had
    // told, also by an empty list; what only the client knows stays. Its windows are drawn anew, a hidden one when it
    // shows next, with tab, scroll place, unsaved edit and typed text kept.
    virtual void RequestFirstData() {}
    // There has been a first answer, if only a refusal. The main window waits for those of all.
    virtual bool inited() const { return true; }

    // The common reaction to a failed reply: its text as a toast, but nothing on a time-out.
    static void ShowGetMsgFailed(const NetworkMsgResponse& response);

protected:
    // For Clear(true), which often runs inside a call of the same controller: the instance is empty at once, the object
    // lives on until that call has returned.
    template <class Controller>
    void ClearInstance(std::shared_ptr<Controller>& instance) {
        if (instance.get() == this) DropLater(std::exchange(instance, nullptr));
    }

    // For routines, which test it after each wait. Replies have `OnReply` (game/core/on_reply.h).
    template <class Controller>
    std::weak_ptr<Controller> WeakSelf() {
        return std::static_pointer_cast<Controller>(shared_from_this());
    }

    engine::Ref<UIBaseWindow> _lastWindow;

private:
    static void DropLater(std::shared_ptr<BaseUIController> controller);
};

}  // namespace ZQ
