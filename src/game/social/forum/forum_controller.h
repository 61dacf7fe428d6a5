#pragma once
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class ForumUI;

// Only the frame of a forum without a server, which a developer's button opens.
class ForumController : public BaseUIController {
public:
    static inline std::shared_ptr<ForumController> instance;

    void Init();
    void Close();
    void Clear(bool clearInstance) override;  // the instance stays until the log-out drops all

private:
    engine::Ref<ForumUI> _ui;
};

}  // namespace ZQ
