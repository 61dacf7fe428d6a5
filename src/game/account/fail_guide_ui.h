#pragma once
#include <vector>

#include "engine/widget.h"
#include "game/account/fail_guide_btn.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// After a defeat: what may help, each with the way there.
class FailGuideUI : public UIBaseWindow {
public:
    static constexpr const char* NAME = "FailedGuide";
    static inline engine::Ref<FailGuideUI> instance;

protected:
    void Created() override;

private:
    static engine::Routine ShowEntries(engine::Ref<FailGuideUI> window);

    std::vector<engine::Ref<FailGuideBtn>> failGuideBtns;
    engine::Ref<engine::Button> back;

    BOOST_DESCRIBE_CLASS(FailGuideUI, (UIBaseWindow), (), (), (failGuideBtns, back))
};

}  // namespace ZQ
