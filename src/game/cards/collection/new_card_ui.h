#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class ServerCard;

// Announces a card that the player has not had before.
class NewCardUI : public UIBaseWindow {
public:
    static constexpr const char* NEW_CARD_PANEL_NAME = "NewCardPanel";

    void Init(UIBaseWindow* lastWindow, const ServerCard& serverCard);

protected:
    void Created() override;

private:
    void OnConfirm();

    engine::Ref<engine::Button> confirmBTN;
    engine::Ref<engine::Label> nameLabel, desLabel;
    engine::Ref<engine::TextureWidget> characterTex;  // the rays behind the card
    engine::Ref<engine::Sprite> portrait, frame;

    BOOST_DESCRIBE_CLASS(NewCardUI, (UIBaseWindow), (), (),
                         (confirmBTN, nameLabel, desLabel, characterTex, portrait, frame))
};

}  // namespace ZQ
