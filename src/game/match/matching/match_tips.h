#pragma once
#include <string>
#include <vector>

#include "engine/widget.h"

namespace ZQ {

class MatchTipsCell;

// A carousel of pictures in random order, with a hint below. A picture is made when it is first turned to.
class MatchTips : public engine::Component {
public:
    void GetNext();
    void GetPrevious();

protected:
    void Started() override;
    void Enabled() override;
    void Disabled() override;

private:
    bool TakeClick();
    MatchTipsCell* CreateCell();  // none when there may be no more
    void RollTo(int index, int side, const std::string& clip);
    void ShowHint();
    int count() const { return static_cast<int>(_matchTips.size()); }

    engine::Ref<engine::Label> tip;
    std::vector<engine::Ref<MatchTipsCell>> _matchTips;
    std::vector<std::string> _tipsPicNames;  // not shown yet
    int _index = 0;
    int _maxMatchTipCellCnt = 4;
    static constexpr int _maxMatchTipCellCacheCnt = 4;
    double _lastClickTime = -1;

    BOOST_DESCRIBE_CLASS(MatchTips, (), (), (), (tip))
};

}  // namespace ZQ
