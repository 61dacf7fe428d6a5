#pragma once
#include <optional>

#include "engine/widget.h"
#include "game/rewards/awards/award_effect.h"
#include "game/rewards/awards/award_look.h"
#include "game/rewards/awards/protocol_award_data.h"

namespace ZQ {

// The small cell of one award, 72 by 90 units: icon, frame, count and shine. It can be held; see award_info.h.
class DanCell : public engine::Component, public AwardView {
public:
    static constexpr const char* DAN_CELL_NAME = "DanCell";

    void InitProtocolAward(const ProtocolAwardData& award);
    void InitSeasonLeagueAward(const Protocol::Award& award, int boxGrade);
    void InitSDAward(const SDAward& award);
    void ClearEffect() { _effect.Clear(); }

    const Protocol::Award& seasonLeagueAward() const { return _seasonLeagueAward; }
    int boxGrade() const { return _boxGrade; }
    engine::Node* effect() const { return _effect.node(); }

private:
    std::optional<AwardLook> Begin(int awardDescriptionId);  // icon and frame, and nothing of a former award

    engine::Ref<engine::Sprite> iconSprite, frameSprite;
    engine::Ref<engine::Label> numLabel;
    AwardEffect _effect;
    Protocol::Award _seasonLeagueAward;
    int _boxGrade = 0;

    BOOST_DESCRIBE_CLASS(DanCell, (), (), (), (iconSprite, frameSprite, numLabel))
};

}  // namespace ZQ
