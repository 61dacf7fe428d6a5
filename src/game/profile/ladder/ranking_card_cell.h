#pragma once
#include <string>
#include <vector>

#include "engine/lists.h"
#include "engine/node.h"
#include "engine/widget.h"

namespace ZQ {

class RankingCardInfo;
struct SDCard;

// The ladder's page of one grade, with the cards that it brings.
class RankingCardCell : public engine::Component {
public:
    static constexpr const char* CARD_NAME = "BattleCardInfo";

    void Switch(int gradeID);
    void FlyTo(int gradeID);  // the page leaves, is switched out of sight, and comes back
    void PlayAnimation(const std::string& name);
    int curShowGrade() const { return _curShowGrade; }

private:
    engine::Routine DelaySwitch(int gradeID);
    void ShowCards(const std::vector<const SDCard*>& rows);
    bool AddTile();

    engine::Ref<engine::Label> grade, arenaLevel, gradeDes;
    engine::Ref<engine::Grid> cardGrid;
    engine::Ref<engine::ScrollView> scrollview;
    engine::Ref<engine::Node> noCardsObj;
    int fewCards = 0;  // up to so many are shown larger
    float fewCardsScale = 1;
    std::vector<engine::Ref<RankingCardInfo>> cardIns;
    int _curShowGrade = 0;

    BOOST_DESCRIBE_CLASS(RankingCardCell, (), (), (),
                         (grade, arenaLevel, gradeDes, cardGrid, scrollview, noCardsObj, fewCards, fewCardsScale))
};

}  // namespace ZQ
