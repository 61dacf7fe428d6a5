/*
 * Holds the places for the cards of an opened box and starts their flights one after another.
 * Created gathers the places, MakeRows adds more where they are too few, AddCard fills them in
 * order, and SetFlyAnimStartPos prepares a flight per card, which StartFlyAnim then launches.
 */
#include "game/rewards/boxes/box_open_position.h"

#include "engine/node.h"
#include "game/app/coroutine_helper.h"
#include "game/rewards/awards/award_rows.h"
#include "game/rewards/boxes/box_card_ui.h"
#include "game/rewards/boxes/box_open_position_fly_anim_con.h"

namespace ZQ {

void BoxOpenPosition::Created() {
    for (engine::Widget* place : node()->AllBelow<engine::Widget>(true)) _pos.emplace_back(place);
}

void BoxOpenPosition::MakeRows(int cards) {
    const engine::Widget* first = _pos.front();
    while (std::ssize(_pos) < cards)
        _pos.emplace_back(engine::Node::Copy(first->node(), node())->Get<engine::Widget>());
    const AwardRows rows(cards);
    for (int i = 0; i < cards; ++i) {
        const int row = i / rows.perRow, inRow = std::min(rows.perRow, cards - row * rows.perRow);
        // Counted from the middle in half widths and half heights. With 4 to a row and 2 rows, i =
        // 5 of 6 cards gives inRow 2, right 1 and up -1: half a width right, half a height down.
        const int right = 2 * (i % rows.perRow) - (inRow - 1), up = (rows.rows - 1) - 2 * row;
        _pos[i]->node()->localPosition(engine::Vec3(right * first->width(), up * first->height(), 0) / 2.0f);
    }
    node()->localScale(engine::Vec3(rows.scale));
}

// Each call takes the next place, so there must be no more cards than places.
void BoxOpenPosition::AddCard(engine::Node* card) { card->parent(_pos[_index++]->node()); }

void BoxOpenPosition::SetSpaceTimeAndFlySpeed(float spaceTime, float speed) {
    _spaceTime = spaceTime;
    _speed = speed;
}

void BoxOpenPosition::SetFlyAnimStartPos(engine::Vec3 start, const std::vector<engine::Ref<BoxCardUI>>& cards) {
    for (std::size_t i = 0; i < cards.size(); ++i) {
        auto* flight = _pos[i]->node()->Add<BoxOpenPositionFlyAnimCon>();
        flight->Prepare(cards[i], start, _speed);
        _boxFlyAnimCon.emplace_back(flight);
    }
}

void BoxOpenPosition::StartFlyAnim() { CoroutineHelper::StartCoroutineBehaviour(Launch(this)); }

engine::Routine BoxOpenPosition::Launch(engine::Ref<BoxOpenPosition> group) {
    while (group && !group->allFlyAnimFinished()) {
        group->_boxFlyAnimCon[group->_finishedAnimCount]->StartFlyAnim();
        co_await engine::Seconds{group->_spaceTime};
        // Counts flights launched and waited for, not landed: 3 cards at 0.3 seconds are done
        // after about 0.9.
        if (group) ++group->_finishedAnimCount;
    }
}

}  // namespace ZQ
