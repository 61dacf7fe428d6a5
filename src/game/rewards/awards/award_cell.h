#pragma once
#include "game/core/ui/zq_cell.h"
#include "game/rewards/awards/award_look.h"
#include "game/rewards/awards/protocol_award_data.h"

namespace ZQ {

class ShowAward;

// One award in a list, 84 by 104 units. It can be held; see award_info.h.
class AwardCell : public ZQCell, public AwardView {
public:
    static constexpr const char* AWARD_CELL_NAME = "AwardCell";

    void Init(const ShowAward& showAward);
    void Init(int awardID);  // a row of SDAward
    void InitProtocolAward(const ProtocolAwardData& award);

    const SDAward* award() const { return _award; }  // or none

private:
    void RefreshByAwardID();
    void RefreshProtocolAward();
    void Draw(std::optional<AwardLook> look, const std::string& count);

    engine::Ref<engine::Sprite> iconSprite, frameSprite;
    engine::Ref<engine::Label> numLabel;
    const SDAward* _award = nullptr;
    ProtocolAwardData _protocolAward;

    BOOST_DESCRIBE_CLASS(AwardCell, (ZQCell), (), (), (iconSprite, frameSprite, numLabel))
};

}  // namespace ZQ
