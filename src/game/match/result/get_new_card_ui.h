#pragma once
#include <vector>

#include "engine/node.h"
#include "engine/widget.h"

namespace ZQ {

// Shows new cards one by one, a tap each, and ends with the event GetNewCardUIClosed.
class GetNewCardUI : public engine::Component {
public:
    static constexpr const char* PATH_NAME = "TrainningGetNewCard";
    static constexpr const char* GET_NEWCARD_AUDIO_ID = "135";

    static void Open(const std::vector<int>& cardNumbers);
    void InitCards(const std::vector<int>& cardNumbers);

protected:
    void Created() override;

private:
    void ShowCard(int cardNumber);
    void ShowBackground(const engine::Node* shown);  // none: all are hidden
    void OnBgClick();

    engine::Ref<engine::Button> bgBtn;
    engine::Ref<engine::Sprite> card, frame;
    engine::Ref<engine::Label> cardName;
    engine::Ref<engine::Node> normalBG, rareBG, epicBG;
    std::vector<int> _cardPortraits;
    std::size_t _curIndex = 0;

    BOOST_DESCRIBE_CLASS(GetNewCardUI, (), (), (), (bgBtn, card, frame, cardName, normalBG, rareBG, epicBG))
};

}  // namespace ZQ
