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

    void InitAchieve(const Protocol::Award& award, int achieveID);
    void InitTask(const Protocol::Award& award, int taskID);
    void InitVirus(const Protocol::Award& award);
    void InitRecruitAward(const Protocol::Award& award);
    void InitSeasonLeagueAward(const Protocol::Award& award, int boxGrade);
    void InitProtocolAward(const ProtocolAwardData& award);
    void InitNestedboxAward(const ProtocolAwardData& award);
    void InitSDAward(const SDAward& award);
    void ClearEffect() { _effect.Clear(); }

    const Protocol::Award& achieve() const { return _achieve; }
    const Protocol::Award& task() const { return _task; }
    const Protocol::Award& virusAward() const { return _virusAward; }
    const Protocol::Award& recruitAward() const { return _recruitAward; }
    const Protocol::Award& seasonLeagueAward() const { return _seasonLeagueAward; }
    const ProtocolAwardData& protocolAward() const { return _protocoklAward; }
    const ProtocolAwardData& nestedboxAward() const { return _nestedboxAward; }
    const SDAward* sdAward() const { return _sdAward; }
    int achieveID() const { return _achieveID; }
    int taskID() const { return _taskID; }
    int boxGrade() const { return _boxGrade; }
    engine::Node* effect() const { return _effect.node(); }

private:
    void Draw(const ProtocolAwardData& award);
    std::optional<AwardLook> Begin(int awardDescriptionId);  // icon and frame, and nothing of a former award

    engine::Ref<engine::Sprite> iconSprite, frameSprite;
    engine::Ref<engine::Label> numLabel;
    AwardEffect _effect;
    Protocol::Award _achieve, _task, _virusAward, _recruitAward, _seasonLeagueAward;
    ProtocolAwardData _protocoklAward, _nestedboxAward;
    const SDAward* _sdAward = nullptr;
    int _achieveID = -1, _taskID = -1, _boxGrade = 0;

    BOOST_DESCRIBE_CLASS(DanCell, (), (), (), (iconSprite, frameSprite, numLabel))
};

}  // namespace ZQ
