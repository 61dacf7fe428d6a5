#pragma once
#include <memory>
#include <span>
#include <string_view>
#include <vector>

#include "engine/component.h"
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

// Controllers live from a login to the log-out. Each folder registers its own:
//   RegisterController<ShopController>();
// The main screen's hub makes, awaits and clears them, but for those of developers.
enum class MadeBy { Hub, DeveloperButton };
struct ControllerClass {
    BaseUIController* (*instance)();
    void (*make)();  // sets `instance` and asks for the first data; nothing when there is one already
    void (*drop)();
    MadeBy madeBy;
};
void RegisterController(std::string_view className, ControllerClass controller);
const ControllerClass* FindController(std::string_view className);  // none when nobody registered it
// All that the hub makes: these first, in their order.
std::vector<std::string_view> ControllersOfHub(std::span<const std::string_view> first);
void ClearControllers();  // for a log-out: all that are left, whoever made them

// For those who need a controller that the hub may not have made yet.
template <class T>
T& MakeController() {
    if (!T::instance) {
        T::instance = std::make_shared<T>();
        T::instance->RequestFirstData();
    }
    return *T::instance;
}

template <class T>
void RegisterController(MadeBy madeBy = MadeBy::Hub) {
    RegisterController(engine::ClassName<T>(), {[]() -> BaseUIController* { return T::instance.get(); },
                                                [] { MakeController<T>(); }, [] { T::instance = nullptr; }, madeBy});
}

}  // namespace ZQ
