#pragma once
#include "engine/lists.h"
#include "engine/node.h"
#include "game/hud/hand/character_card_ui.h"
#include "game/hud/hand/skill_card_ui.h"

namespace ZQ {

// Hands a drag on to the card on its node. One that is hidden or switched off on the way ends without an order.
template <class Card>
class CardDropComponent : public engine::DragItem {
public:
    bool isDrag() const { return _isDrag; }
    void Cancel() {
        End(false);
        EndDrag();
    }

protected:
    void DragStarted() override {
        _isDrag = true;
        card()->OnDragDropStart();
    }
    void Frame() override {
        if (_isDrag) card()->UpdateCardPos();
    }
    void Dropped(engine::Node*) override {
        Frame();  // where it was let go counts, also after a quick throw
        End(true);
    }
    void Disabled() override {
        DragItem::Disabled();
        End(false);
    }

private:
    Card* card() const { return node()->template Get<Card>(); }
    void End(bool dropped) {
        if (std::exchange(_isDrag, false) && card()) card()->ReleaseCard(dropped);
    }

    bool _isDrag = false;
};

class CharacterCardDropComponent : public CardDropComponent<CharacterCardUI> {
    BOOST_DESCRIBE_CLASS(CharacterCardDropComponent, (), (), (), ())
};

class SkillCardDropComponent : public CardDropComponent<SkillCardUI> {
    BOOST_DESCRIBE_CLASS(SkillCardDropComponent, (), (), (), ())
};

}  // namespace ZQ
