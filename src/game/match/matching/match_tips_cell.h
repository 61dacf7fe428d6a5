#pragma once
#include <string>
#include <vector>

#include "engine/widget.h"

namespace ZQ {

// One picture of the tips, with the hints that go with it.
class MatchTipsCell : public engine::Component {
public:
    std::vector<std::string> tipsInBottom;  // text ids

    int width() const;
    void Roll(float fromX, const std::string& clip);
    void HideLabels() { SwitchLabels(false); }
    void ShowLabels() { SwitchLabels(true); }

private:
    void SwitchLabels(bool on);

    BOOST_DESCRIBE_CLASS(MatchTipsCell, (), (tipsInBottom, HideLabels, ShowLabels), (), ())
};

}  // namespace ZQ
