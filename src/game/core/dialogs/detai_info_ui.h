#pragma once
#include <string>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// The box of a window that tells what an award is. It is hidden until the window shows it, beside what was pressed.
class DetaiInfoUI : public UIBaseWindow {
public:
    void ShowDetailInfo(const std::string& ids_des, const std::string& ids_awardName, const std::string& iconName,
                        const std::string& frameName);

protected:
    void Created() override;

private:
    engine::Ref<engine::Label> descriptionLabel, awardNameLabel;
    engine::Ref<engine::Sprite> iconSprite, frameSprite;

    BOOST_DESCRIBE_CLASS(DetaiInfoUI, (UIBaseWindow), (), (),
                         (descriptionLabel, awardNameLabel, iconSprite, frameSprite))
};

}  // namespace ZQ
