/*
 * Runs one card of an opened box from its hidden, face-down start to the end of its turn. The
 * panel fills it, lets it fly and hears from it twice by index: when it is tapped, and when the
 * turn is finished. In between the animation clip calls PlayCardFront and RotateFinished, and
 * short routines time the sound and the last pause.
 */
#include "game/rewards/boxes/box_card_ui.h"

#include "base/text.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "engine/animation.h"
#include "engine/collider.h"
#include "game/app/coroutine_helper.h"
#include "game/cards/card_rows.h"
#include "game/cards/card_types.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/audio/audio_mgr.h"
#include "game/rewards/boxes/box_open_panel.h"

namespace ZQ {

void BoxCardUI::Created() {
    backBTN->clicked.Add(this, &BoxCardUI::PlayRotate);
    epicObj->active(false);
    legendObj->active(false);
    PlayCardBack();
    PlayHide();
}

// The fields are set before RefreshUI, which reads the row, the count and the panel. The row is
// kept by address, so it must outlive the card.
void BoxCardUI::InitCardData(const SDCard& row, int count, int index, BoxOpenPanel* panel) {
    Init();
    _cardData = &row;
    _count = count;
    _index = index;
    _boxOpenPanel = panel;
    RefreshUI();
    _boxcardEffect = ZQLoader::Instantiate(Str(Constant::UI_EFFECT_PATH, Constant::BOX_CARD_EFFECT_PATH), node());
    // The effect waits, switched off, for the turn. It may be missing, so each use tests it.
    if (_boxcardEffect) _boxcardEffect->active(false);
}

void BoxCardUI::RefreshUI() {
    portait->spriteName(_cardData->IconName);
    frame->spriteName(CardFrameSprite(_cardData->Rarity));
    cardName->text(IDSHelper::GetText(_cardData->Name));
    cardNum->text(Str("x ", _count));
    // Asked by index, not by card id, so the index must be the one under which the panel knows
    // this card.
    newTips->node()->active(_boxOpenPanel->CheckIfInNewCardsDic(_index));
}

// Switches only the collider of the back, so the card looks the same while it cannot be tapped.
void BoxCardUI::SetCanClick(bool canClick) { backBTN->node()->Get<engine::BoxCollider>()->enabled(canClick); }

void BoxCardUI::PlayShow() { node()->active(true); }

void BoxCardUI::PlayHide() { node()->active(false); }

void BoxCardUI::PlayFlyScaleAnim() { _animator->Play("flyout_anim"); }

void BoxCardUI::PlayRotate() {
    // Only the first call turns the card. Later ones end here, so the panel is not told twice of
    // the same tap.
    if (std::exchange(_turned, true)) return;
    _animator->Play("turnaround");
    if (_boxcardEffect) _boxcardEffect->active(true);
    _boxOpenPanel->SetClickedBoxCardUI(_index);
    CoroutineHelper::StartCoroutineBehaviour(PlayTurnSound(this));
}

engine::Routine BoxCardUI::PlayTurnSound(engine::Ref<BoxCardUI> card) {
    // The sound comes half a second after the turn begins, if the card still exists.
    co_await engine::Seconds{0.5f};
    if (card && AudioMgr::instance)
        AudioMgr::instance->PlayAudio(Constant::ROTATE_CARD_MUSIC_ID, card->node()->position());
}

void BoxCardUI::PlayCardFront() {
    cardFrontObj->active(true);
    cardBackObj->active(false);
}

void BoxCardUI::PlayCardBack() {
    cardFrontObj->active(false);
    cardBackObj->active(true);
}

// Reached through the clip. Legend and epic cards get their own glow; for other rarities both stay
// off.
void BoxCardUI::RotateFinished() {
    const auto rarity = static_cast<RarityType>(_cardData->Rarity);
    legendObj->active(rarity == RarityType::legend);
    epicObj->active(rarity == RarityType::epic);
    CoroutineHelper::StartCoroutineBehaviour(FinishTurn(this));
}

engine::Routine BoxCardUI::FinishTurn(engine::Ref<BoxCardUI> card) {
    co_await engine::Seconds{_delayTime};
    // The panel may have been closed during the pause, and the card with it.
    if (!card) co_return;
    // Reported only after the pause, so the panel does not count the card as finished while the
    // player is still looking at it.
    card->_boxOpenPanel->SetRotateCardsFinished(card->_index);
    if (card->_boxcardEffect) card->_boxcardEffect->active(false);
}

}  // namespace ZQ
