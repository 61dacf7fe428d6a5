/*
 * Declares the board cell that shows one member's request for a card and lets other members choose
 * how many copies to give. The handlers share giveCnt, the chosen count, so what is shown and what
 * is sent come from one number. The controls for giving hang under givingObj, which is absent from
 * one's own request.
 */
#pragma once
#include "game/guild/board/consortia_message_cell.h"

namespace ZQ {

class DonateInfoUI;

// A member's request for a card, on the board.
class BegCardMsgCell : public ConsortiaMessageCell {
public:
    static constexpr const char* CELL_NAME = "BegCardMsgCell";

private:
    void Created() override;
    void Frame() override;
    void Disabled() override;
    void Refresh() override;
    void RefreshButtons() override;
    void RefreshCanGiveState();
    bool CanGive(bool isClickBtn) const;
    void Select(int count);
    void OnGiveClick();
    void OnDetailClick();

    engine::Ref<engine::Sprite> portraitSprite, frameSprite, msgBeggedSprite;
    engine::Ref<engine::Label> nameLabel, ownCardCountLabel, giveCardCountLabel, msgBeggedCountLabel;
    engine::Ref<engine::Label> giveCardCountDownLabel;
    engine::Ref<engine::Node> givingObj;  // not for one's own request
    engine::Ref<DonateInfoUI> donateInfoUI;
    engine::Ref<engine::Button> detailBtn, lastBtn, nextBtn, maxBtn, giveBtn;
    // Starts at one copy, the smallest gift that makes sense.
    int giveCnt = 1;

    // Boost.Describe records these members under their spelling here, so a new widget reference
    // has to be added to the list as well. giveCnt is plain state and stays out.
    BOOST_DESCRIBE_CLASS(BegCardMsgCell, (ConsortiaMessageCell), (), (),
                         (portraitSprite, frameSprite, msgBeggedSprite, nameLabel, ownCardCountLabel,
                          giveCardCountLabel, msgBeggedCountLabel, giveCardCountDownLabel, givingObj, donateInfoUI,
                          detailBtn, lastBtn, nextBtn, maxBtn, giveBtn))
};

}  // namespace ZQ
