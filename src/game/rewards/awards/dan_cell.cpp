#include "game/rewards/awards/dan_cell.h"

#include "base/text.h"
#include "data/tables/rewards.h"
#include "engine/node.h"

namespace ZQ {

void DanCell::InitAchieve(const Protocol::Award& award, int achieveID) {
    _achieve = award;
    _achieveID = achieveID;
    Draw(ProtocolAwardData(award));
}

void DanCell::InitTask(const Protocol::Award& award, int taskID) {
    _task = award;
    _taskID = taskID;
    Draw(ProtocolAwardData(award));
}

void DanCell::InitVirus(const Protocol::Award& award) {
    _virusAward = award;
    Draw(ProtocolAwardData(award));
}

void DanCell::InitRecruitAward(const Protocol::Award& award) {
    _recruitAward = award;
    Draw(ProtocolAwardData(award));
}

void DanCell::InitSeasonLeagueAward(const Protocol::Award& award, int boxGrade) {
    _seasonLeagueAward = award;
    _boxGrade = boxGrade;
    Draw(ProtocolAwardData(award));
}

void DanCell::InitProtocolAward(const ProtocolAwardData& award) {
    _protocoklAward = award;
    Draw(award);
}

void DanCell::InitNestedboxAward(const ProtocolAwardData& award) {
    _nestedboxAward = award;
    Draw(award);
}

void DanCell::InitSDAward(const SDAward& award) {
    _sdAward = &award;
    _look = AwardLook::Of(award);
    Begin(award.DescriptionId);
    numLabel->text(Str("x", PiecesOf(award)));
}

void DanCell::Draw(const ProtocolAwardData& award) {
    constexpr float effectWidth = 65;
    _look = AwardLook::Of(award);
    if (const auto described = Begin(award.awardDescriptionId))
        _effect.Show(described->effect, node(), static_cast<float>(iconSprite->width()) / effectWidth);
    numLabel->node()->active(award.awardType != AwardType::Box);
    numLabel->text(Str(AmountOf(award)));
}

std::optional<AwardLook> DanCell::Begin(int awardDescriptionId) {
    ClearEffect();
    numLabel->node()->active(true);
    auto described = AwardLook::Described(awardDescriptionId);
    if (described) described->Draw(iconSprite, frameSprite);
    return described;
}

}  // namespace ZQ
