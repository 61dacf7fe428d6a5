#pragma once
#include <functional>
#include <memory>
#include <set>
#include <vector>

#include "engine/widget.h"
#include "game/cards/box_card.h"
#include "game/core/ui/ui_base_window.h"
#include "game/rewards/boxes/box_open_position.h"

namespace ZQ {

class Box;
class BoxCardUI;

// A box springs open, its cards fly out face down, and the player turns them. It serves one box and then destroys
// itself. ShopController makes it.
class BoxOpenPanel : public UIBaseWindow {
public:
    static constexpr const char* BOX_PANEL_NAME = "BoxOpeningPanel";

    std::function<void()> openBoxFinishedFlyAnim;  // runs when the player has closed it

    void Init(int seat);
    // These four book the cards at once.
    void OnBoxOpenedResponse(std::vector<BoxCard> cardList);  // of the slot's box, which leaves it
    void BuyBoxOpenBoxPanel(std::vector<BoxCard> cardList, int boxId);
    void GetAwardOpenBoxPanel(std::vector<BoxCard> cardList, int boxId);
    void BuySalePromotionOpenBoxPanel(std::vector<BoxCard> cardList, int boxId, int grade);
    void ShowBookedBox(std::vector<BoxCard> cardList, int boxId);
    // While there is no collection: only shows them.
    void OnGameEndBoxOpened(std::vector<BoxCard> cardList, int boxId);
    bool filled() const { return _filled; }  // it has been given its box

    void OpenBoxTex();
    void CloseBoxTex();
    void OnBGClicked();

    // For its cards, by their position.
    bool CheckIfInNewCardsDic(int index) const { return _newCardsDic.contains(index); }
    void SetClickedBoxCardUI(int index);
    void SetRotateCardsFinished(int index);
    void SetOtherCardsCanClick();
    void ReSetNewCard();

protected:
    void Created() override;
    void Destroyed() override;

private:
    static engine::Routine Play(engine::Ref<BoxOpenPanel> panel, bool booked);
    static engine::Routine PlayBoxRetractAnim(engine::Ref<BoxOpenPanel> panel);
    void OpenAndBook(std::vector<BoxCard> cardList, const std::shared_ptr<Box>& box);
    void Open(std::vector<BoxCard> cardList, const std::shared_ptr<Box>& box, bool booked);
    BoxOpenPosition* LayOutCards(bool booked);
    BoxOpenPosition* PositionsFor(int count);
    void SetOtherCardsUnClick();
    void QuickOpenBox();
    bool AllTurned() const { return _openCount == _boxCardUIList.size(); }
    void ShowHint();
    void Close();

    engine::Ref<engine::TextureWidget> boxTex;
    engine::Ref<engine::Sprite> mask;
    engine::Ref<engine::Label> tipsLabel, boxName;
    engine::Ref<engine::Node> effectObj, burstObj;  // all the time, and when the lid has come off
    engine::Ref<BoxOpenPosition> rows;              // for the numbers of cards that have no group
    float flySpeed = 5, spaceTime = 0.3f;

    std::vector<BoxCard> _showCardsList;
    std::vector<engine::Ref<BoxCardUI>> _boxCardUIList;
    std::set<int> _openedCardDic, _newCardsDic;
    std::size_t _openCount = 0;
    int _clickedBoxCardIndex = -1, _seat = 0;
    bool _filled = false, _hasScene = false, _opened = false, _fromBuyBox = false, _closing = false;

    BOOST_DESCRIBE_CLASS(BoxOpenPanel, (UIBaseWindow), (OnBGClicked), (),
                         (boxTex, mask, tipsLabel, boxName, effectObj, burstObj, rows, flySpeed, spaceTime))
};

}  // namespace ZQ
