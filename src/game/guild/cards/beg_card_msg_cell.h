#pragma once
#include "game/guild/board/consortia_message_cell.h"
#include "game/guild/cards/give_card_temp_storage.h"

namespace ZQ {

class DonateInfoUI;

// A member's request for a card, on the board.
class BegCardMsgCell : public ConsortiaMessageCell {
public:
    static constexpr const char* CELL_NAME = "BegCardMsgCell";

    bool isCheckGiveCard = true;  // whether the player can give is asked every frame

private:
    void Created() override;
    void Frame() override;
    void Disabled() override { giveCardTempStorage.OnTallyStopCallback(); }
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
    engine::Ref<DonateInfoUI> donateInfoUI;
    engine::Ref<engine::Button> detailBtn, lastBtn, nextBtn, maxBtn, giveBtn;
    int giveCnt = 1, maxCanSelectCount = 0;
    GiveCardTempStorage giveCardTempStorage;

    BOOST_DESCRIBE_CLASS(BegCardMsgCell, (ConsortiaMessageCell), (), (),
                         (portraitSprite, frameSprite, msgBeggedSprite, nameLabel, ownCardCountLabel,
                          giveCardCountLabel, msgBeggedCountLabel, giveCardCountDownLabel, donateInfoUI, detailBtn,
                          lastBtn, nextBtn, maxBtn, giveBtn))
};

}  // namespace ZQ
