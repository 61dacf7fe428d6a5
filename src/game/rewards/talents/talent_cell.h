#pragma once
#include "engine/widget.h"

namespace ZQ {

class TalentLevelGroup;
class TalentTag;
struct SDTalentTree;
namespace Protocol {
struct PlainReply;
}

// One talent. A tap asks whether to choose it, or to take it in place of the other one of its floor.
class TalentCell : public engine::Component {
public:
    void InitTalentCell(const SDTalentTree& talentData, TalentLevelGroup* levelGroup);
    void OnSelectState() { SetSelectState(true); }  // its floor offers the choice
    void OnDefaultState() { SetSelectState(false); }

protected:
    void Created() override;

private:
    // What was asked for. It travels with question and request, since the cell may show another card by then.
    struct Choice {
        engine::Ref<TalentCell> cell;
        int cardID = 0;
        const SDTalentTree* talent = nullptr;
        const SDTalentTree* opposite = nullptr;  // given up for it
    };

    TalentTag& tag() const;
    void SetSelectState(bool on);
    bool CheckCanClick() const;
    void OnClick();
    void AddNewTalent();
    void ChangeTalent();
    static void OnAddNewTalentConfirmCallback(const Choice& choice);
    static void OnChangeTalentConfirmCallback(const Choice& choice);
    static void OnAddNewTalentCallback(const Protocol::PlainReply& reply, const Choice& choice);
    static void OnChangeTalentCallback(const Protocol::PlainReply& reply, const Choice& choice);

    engine::Ref<engine::Sprite> lightSprite;
    engine::Ref<engine::Label> desc, descDrak;  // its text when it is chosen, and when it is not
    engine::Ref<engine::Node> chosenObj;
    engine::Ref<engine::Button> cellBtn;
    engine::Ref<TalentLevelGroup> _levelGroup;
    const SDTalentTree* _curTalentData = nullptr;
    bool _isSelectState = false;

    BOOST_DESCRIBE_CLASS(TalentCell, (), (), (), (lightSprite, desc, descDrak, chosenObj, cellBtn))
};

}  // namespace ZQ
