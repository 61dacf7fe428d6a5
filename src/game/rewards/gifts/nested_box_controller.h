/*
 * Holds the model of the daily gifts and a reference to their window, and links the two with
 * requests and reply handlers. Others can read the model but not change it; that happens in the
 * reply handlers.
 */
#pragma once
#include <functional>

#include "game/core/ui/base_ui_controller.h"
#include "game/rewards/gifts/nested_box_model.h"

namespace ZQ {

class NestedBoxUI;

// One gift a day, for a player's first days.
class NestedBoxController : public BaseUIController {
public:
    static inline std::shared_ptr<NestedBoxController> instance;

    const NestedBoxModel& nestedModel() const { return _nestedModel; }
    // False as well for a window that exists but is hidden.
    bool panelIsOpen() const;
    void AttempOpenNestedBoxUI();
    void OpenNestedBoxUI();

    void SendGetNestedBoxList();
    void SendGetNestedBoxAward(std::function<void()> answered);  // whatever the answer is

    void RequestFirstData() override { SendGetNestedBoxList(); }
    bool inited() const override { return _inited; }
    void Clear(bool clearInstance) override;

private:
    void OnList(const NestedBoxModel::Reply& reply);
    void OnAward(const Protocol::AwardReply& reply);
    void RefreshNextBox();
    void ShowSeries();

    NestedBoxModel _nestedModel;
    // Null until the window is first opened, so it is tested before use.
    engine::Ref<NestedBoxUI> _nestedBoxUI;
    // Handed to OnReply by the request for the list, not by the one for an award.
    bool _inited = false;
};

}  // namespace ZQ
