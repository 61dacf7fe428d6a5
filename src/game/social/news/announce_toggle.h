/*
 * Declares the clickable title that AnnouncePanel places in its grids.
 */
#pragma once
#include <functional>

#include "engine/widget.h"

namespace ZQ {

struct AnnounceDate;

// A title on the board.
class AnnounceToggle : public engine::Component {
public:
    static constexpr const char* ANNOUNCE_TOGGLE_NAME = "GAToggle";

    // onClick replaces the previous handler and is stored, so whatever it captures must outlive
    // the call.
    void Init(const AnnounceDate& entry, bool isChosen, std::function<void()> onClick);

private:
    engine::Ref<engine::Label> normalTitleLabel, bhTitleLabel;
    engine::Ref<engine::Toggle> toggle;
    engine::Ref<engine::Button> button;

    BOOST_DESCRIBE_CLASS(AnnounceToggle, (), (), (), (normalTitleLabel, bhTitleLabel, toggle, button))
};

}  // namespace ZQ
