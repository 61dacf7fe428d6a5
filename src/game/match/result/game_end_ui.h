/*
 * Declares the end window, which is driven by a single call of InitResult after creation. From
 * there, private steps fill the layout, some at once and some when the opening clip has ended, and
 * Frame animates the points. The two static functions take the result as an argument, so they work
 * without a GameEndUI.
 */
#pragma once
#include "engine/lists.h"
#include "engine/node.h"
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"
#include "game/match/result/game_result_model.h"

namespace ZQ {

// The end of a ladder battle, a friendly one, a replay or a climb of the tower: the banner, the points, and, once the
// window has opened, what was won.
class GameEndUI : public UIBaseWindow {
public:
    // Needs GameMgr::Instance, which tells whether this is a climb or a replay.
    void InitResult(const GameResultModel& result);

    // For the end windows of other modes too
    static void OpenReport(const GameResultModel& result, engine::Node* endWindow);
    static void OpenAddFriend(const GameResultModel& result);

protected:
    void Created() override;
    // Does nothing until ShowChange has set _numAnimBegan.
    void Frame() override;

private:
    void ShowIntegralTips();
    void ShowIntegral();
    void ShowTowerEnd();
    void OfferFriendship(bool isOffered);
    // Waits for the opening clip, then calls the given member once.
    engine::Routine ShowWhenOpened(void (GameEndUI::*show)());
    void ShowChange();
    void ShowAwards();
    bool ShowBox();  // whether its place is taken
    // Expects the answer of ShowBox, and moves the gold sprite under haveBoxTransform or
    // noBoxTransform accordingly.
    void ShowGold(bool haveBox);
    void ShowTowerCards();
    void OnAddFriend() { OpenAddFriend(_result); }
    void OnReport() { OpenReport(_result, node()); }
    void OnConfirm();

    engine::Ref<engine::Label> currentIntegral, changeIntegral, perfectWinExtraScoreLabel;
    engine::Ref<engine::Label> goldNum, diamondNum, boxName, boxProgres;
    engine::Ref<engine::Label> towerGoldNum, towerDiamondNum, faileWave, towerOneCardName, towerTwoCardName;
    engine::Ref<engine::Sprite> winSprite, loseSprite, drawSprite, lightSprite, goldSprite, diamondSprite, bgFrame;
    engine::Ref<engine::TextureWidget> tex, boxTexture;
    engine::Ref<engine::Node> normalEnd, boxGameobject, boxFullGo, doubleGold, timeKeysObj, timeKeysFullObj;
    engine::Ref<engine::Node> intervalTipsObj, perpectAddObj, addFriendObj, haveBoxTransform, noBoxTransform;
    engine::Ref<engine::Node> towerEnd, towerWin, towerLose, towerOneCardObj, towerTwoCardObj, towerAwardObj;
    // The last three are alternative parents for towerAwardObj, chosen by the number of cards.
    engine::Ref<engine::Node> noAwardNote, noCard, oneCard, twoCard;
    engine::Ref<engine::Button> shareBtn, addFriendBtn, report, confirm;
    engine::Ref<engine::Grid> awardGrid, buttonGrid;

    GameResultModel _result;
    // The points count up
    static constexpr float _totalTime = 2;  // seconds
    // True only while the points are counting; Frame clears it when _totalTime has passed.
    bool _numAnimBegan = false;
    // _tempNum is a float because one frame often adds less than a point: 10 points a second at 50
    // frames add 0.2 each. _tempTime holds the seconds counted so far, and dtSpeed the points per
    // second, negative after a loss.
    float _tempNum = 0, _tempTime = 0, dtSpeed = 0;

    BOOST_DESCRIBE_CLASS(GameEndUI, (UIBaseWindow), (), (),
                         (currentIntegral, changeIntegral, perfectWinExtraScoreLabel, goldNum, diamondNum, boxName,
                          boxProgres, towerGoldNum, towerDiamondNum, faileWave, towerOneCardName, towerTwoCardName,
                          winSprite, loseSprite, drawSprite, lightSprite, goldSprite, diamondSprite, bgFrame, tex,
                          boxTexture, normalEnd, boxGameobject, boxFullGo, doubleGold, timeKeysObj, timeKeysFullObj,
                          intervalTipsObj, perpectAddObj, addFriendObj, haveBoxTransform, noBoxTransform, towerEnd,
                          towerWin, towerLose, towerOneCardObj, towerTwoCardObj, towerAwardObj, noCard, oneCard,
                          twoCard, shareBtn, addFriendBtn, report, confirm, noAwardNote, awardGrid, buttonGrid))
};

}  // namespace ZQ
