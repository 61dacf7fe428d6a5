/*
 * Declares the reward part of an end window, which is set up by Created, filled by Init and left
 * by its confirm button.
 */
#pragma once
#include <vector>

#include "engine/animation.h"
#include "engine/lists.h"
#include "game/match/result/game_result_model.h"

namespace ZQ {

// What a stage brought: stars, gold, diamonds and hourglasses. End windows include its layout,
// Prefab/UI/Battle/EndMenu.
class EndMenuUI : public engine::Component {
public:
    // Call it after Created, which would otherwise hide the stars again.
    virtual void Init(const GameResultModel& result, engine::Node* parent);  // parent: the end window
    void OnConfirmBtnClick();

protected:
    void Created() override;

private:
    void Refresh();
    static engine::Routine ShowStars(engine::Ref<EndMenuUI> menu);

    engine::Ref<engine::Label> gold, diamond, timeKeys, firstClearanceTips;
    engine::Ref<engine::Node> goldSprite, diamondSprite, timeKeysSprite, starObj, noAwardNote;
    // ShowStars uses one index for both lists, so grayStarList needs an entry for every star that
    // can be missed.
    std::vector<engine::Ref<engine::Animator>> starList;
    std::vector<engine::Ref<engine::Node>> grayStarList;
    engine::Ref<engine::Grid> grid;
    engine::Ref<engine::Button> confirm;
    GameResultModel _result;
    // Destroyed on confirm only when new cards are to be shown.
    engine::Ref<engine::Node> _parent;

    BOOST_DESCRIBE_CLASS(EndMenuUI, (), (), (),
                         (gold, diamond, timeKeys, firstClearanceTips, goldSprite, diamondSprite, timeKeysSprite,
                          starObj, starList, grayStarList, grid, confirm, noAwardNote))
};

}  // namespace ZQ
