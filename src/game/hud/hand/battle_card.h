#pragma once
#include <string>
#include <vector>

#include "engine/animation.h"
#include "engine/widget.h"

namespace ZQ {

class CardUI;
struct SDCard;

// A card at the bottom of the battle screen. A shade over it shows how much of its price is lacking; held, it explains
// itself.
class BattleCard : public engine::Component {
public:
    virtual void SetCardData(const SDCard& cardData);
    const std::string& cardID() const { return _cardID; }     // empty before it has a card
    bool ShowsCardNumberOf(const std::string& cardID) const;  // at whatever level

    void Deal(const SDCard& cardData);  // takes the card and rises into view
    template <class Card>
    static void DealRow(const std::vector<engine::Ref<Card>>& row, const std::vector<const SDCard*>& cards) {
        for (std::size_t i = 0; i < row.size(); ++i) i < cards.size() ? row[i]->Deal(*cards[i]) : row[i]->Hide();
    }
    void Show() { node()->active(true); }
    void Hide() { node()->active(false); }
    void PlayAnim() { PlayAnimation("cardrise"); }
    void PlayAnimation(const std::string& state);

    virtual void ShowCardInfo() { _showCardInfo = true; }
    virtual void HideCardInfo() { _showCardInfo = false; }

protected:
    enum class cardType { heroCard, skillCard };

    void Created() override;
    void Frame() override;
    void Disabled() override;
    void Pressed(bool down) override;

    bool CheckCardCanClick() const;
    bool CheckIsInCardPanel() const;  // it has not been lifted out of the hand
    void SetLocalOriginPosBeforeDrag(engine::Vec3 localPosition) { _localOriginPos = localPosition; }
    void Lift(bool lifted);     // above its neighbours
    void ShowFace(bool shown);  // over the board it makes way for what it aims with
    void PushBackToUI();

    void UpdateMask(int price, int have);
    void SetMask(int price, int have);  // at once
    void Cover();                       // gold does not help

    const SDCard* _cardData = nullptr;
    cardType _cardType = cardType::heroCard;
    engine::Ref<engine::Label> cost;

private:
    void SetGray();
    void SetWhite();
    void CheckStopCardAnim();

    static constexpr float _pressedActiveTime = 0.2f;  // seconds after which it is held

    engine::Ref<engine::Sprite> mask;
    engine::Ref<CardUI> cardUI;
    engine::Ref<engine::Animator> _animator;  // on all that is seen of the card
    engine::Vec3 _localOriginPos{0};
    std::string _cardID, _pressedCardID;

    int _lastDtCost = -1;
    float _targetFillAmount = 0, _fillAmountSpeed = 0;
    bool _isWhite = true, _isPlayMoneyEnoughAnim = false;

    bool _isPressed = false, _showCardInfo = false;
    double _pressedTime = 0;

    BOOST_DESCRIBE_CLASS(BattleCard, (), (), (cost), (mask, cardUI))
};

}  // namespace ZQ
