/*
 * Declares one widget with two uses, which differ in how it is filled. InitHeroCard needs a row
 * and draws the face; InitCardData needs a card and draws the whole tile, after which taps and
 * CheckFlowEffect have a card to work with.
 */
#pragma once
#include <memory>

#include "engine/geometry.h"
#include "engine/widget.h"
#include "game/cards/cells/upgrade_progress.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class ServerCard;
struct SDCard;

// A card as a tile of the collection ("CardLarge"), or only its face, in the hand of a battle ("CardFace").
class CardUI : public UIBaseWindow {
public:
    static constexpr const char* CARD_UI_NAME = "CardLarge";

    // The face: picture, frame and level.
    void InitHeroCard(const SDCard& cardData);
    void SetGray();
    void SetWhite();

    // The tile.
    void InitCardData(const std::shared_ptr<ServerCard>& card, bool isCollection);
    const std::shared_ptr<ServerCard>& serverCard() const { return _serverCard; }
    bool isCollection() const { return _isCollection; }
    void CheckFlowEffect();

protected:
    void Created() override;
    void Disabled() override;

private:
    void InitCardData(const SDCard& cardData);
    void InitBaseCardData(const SDCard& cardData);
    void InitCount(const SDCard& cardData);
    bool CanCardClick(const SDCard& sdcard) const;
    void OnCardClick();
    void OpenOrExplain(const SDCard& sdcard);

    // The filling methods test icon, portrait, newTips and both name labels, so a layout may lack
    // them. The tile also needs the lock, topFrame and progress widgets, which InitHeroCard does
    // not touch.
    engine::Ref<engine::Sprite> icon, portrait, frame, topFrame, newTips;
    engine::Ref<engine::Label> level, cardName, cardNameInfo, lockText;
    engine::Ref<engine::Node> lockObj;
    engine::Ref<UpgradeProgress> progress;
    // Empty until InitCardData gives a card; a tap then opens nothing.
    std::shared_ptr<ServerCard> _serverCard;
    bool _isCollection = false;
    // Scale at creation, restored on disabling.
    engine::Vec3 _localScale{1};

    BOOST_DESCRIBE_CLASS(CardUI, (UIBaseWindow), (), (),
                         (icon, portrait, frame, topFrame, newTips, level, cardName, cardNameInfo, lockText, lockObj,
                          progress, OnCardClick))
};

}  // namespace ZQ
