/*
 * Declares the window that holds one guild, with a portrait, labels and two buttons to show it.
 * Refresh takes no guild, so ConsortiaMemberUI can have it redrawn after a join without knowing
 * which one it holds.
 */
#pragma once
#include <memory>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class ConsortiaData;

class ConsortiaDetailUI : public UIBaseWindow {
public:
    void Init(const std::shared_ptr<ConsortiaData>& guild);
    void Refresh();

protected:
    void Created() override;

private:
    void OnJoinClick();
    void OnDetailClick();

    engine::Ref<engine::Sprite> portraitSprite;
    engine::Ref<engine::Label> nameLabel, announceLabel, chairmanLabel, joinLimit, internalLimit, joinLabel;
    engine::Ref<engine::Button> joinBtn, detailBtn;
    // Shared ownership keeps the guild alive while the window holds it.
    std::shared_ptr<ConsortiaData> data;

    BOOST_DESCRIBE_CLASS(ConsortiaDetailUI, (UIBaseWindow), (), (),
                         (portraitSprite, nameLabel, announceLabel, chairmanLabel, joinLimit, internalLimit, joinLabel,
                          joinBtn, detailBtn))
};

}  // namespace ZQ
