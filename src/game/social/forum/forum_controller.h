#pragma once
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class ForumUI;

// The forum has no server yet.
struct ForumModel {
    void GetDataFromServer() {}
};

// Only the frame of a forum, which a developer's button opens.
class ForumController : public BaseUIController {
public:
    static inline std::shared_ptr<ForumController> instance;

    void RequestFirstData() override { _model.GetDataFromServer(); }
    void Init();
    void Close();
    void Clear(bool clearInstance) override;  // the instance stays until the log-out drops all

private:
    ForumModel _model;
    engine::Ref<ForumUI> _ui;
};

}  // namespace ZQ
