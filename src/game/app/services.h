#pragma once
#include <functional>
#include <memory>
#include <string_view>
#include <type_traits>

#include "engine/component.h"

namespace ZQ {

// Services live as long as the program and are reached by their class's `instance`. Each folder registers its own:
//   RegisterService<BoxSceneMgr>();
// GlobalMgr makes them in the order that it knows them by name, and ends them in the opposite one.
using Service = std::shared_ptr<void>;
void RegisterService(std::string_view className, std::function<Service()> make);
Service MakeService(std::string_view className);  // none when nobody registered it

// For classes that set `instance` themselves, and for those whose `instance` owns the object.
template <class T>
void RegisterService() {
    RegisterService(engine::ClassName<T>(), []() -> Service {
        if constexpr (std::is_pointer_v<decltype(T::instance)>) {
            return std::make_shared<T>();
        } else {
            T::instance.reset(new T);
            return Service(T::instance.get(), [](void*) { T::instance.reset(); });
        }
    });
}

}  // namespace ZQ
