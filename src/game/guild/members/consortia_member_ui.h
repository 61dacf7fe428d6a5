/*
 * Declares the window for a guild's members, which works in two modes. With otherConsortia set it
 * shows that guild and can offer to join; without it, the player's own guild from the shared
 * model, with buttons to quit and edit. The mode is read afresh at each refresh.
 */
#pragma once
#include <map>
#include <memory>

#include "game/core/ui/zq_cell.h"

namespace ZQ {

class ConsortiaData;
class ConsortiaMemberCell;

// A guild and its members. There is one such window for the player's own guild, and one for all others.
class ConsortiaMemberUI : public UIBaseWindow {
public:
    static constexpr const char* UI_NAME = "ConsortiaMemberUI";

    void RefreshUI() override;
    // Scrolls back to the start, which RefreshUI alone does not do, so an update leaves the
    // player's place in the list.
    void ShowFromStart();
    // The only method that sets otherConsortia.
    void CreateOtherConsortiaMemberUI(const std::shared_ptr<ConsortiaData>& data);
    void OnCloseClick();

protected:
    void Created() override;

private:
    void RefreshBaseInfoUI(const ConsortiaData& data);
    void RefreshButtons(const ConsortiaData& data);
    void CreateMembersCell(const ConsortiaData& data);
    void OnJoinClick();
    void JoinConsortiaCallback();

    engine::Ref<engine::Sprite> portraitSprite;
    engine::Ref<engine::Label> nameLabel, memberLabel, announceLabel, consortiaCupLabel, donatPerWeekLabel;
    engine::Ref<engine::Label> joinTypeLabel, needIntergraLabel, consortiaIDLabel, joinLabel;
    engine::Ref<ZQGrid> memberGrid;
    engine::Ref<engine::Grid> ownButtons;
    engine::Ref<engine::Button> joinBtn, quitBtn, closeBtn, editBtn;
    engine::Ref<engine::ScrollView> scrollview;
    std::shared_ptr<ConsortiaData> otherConsortia;  // none: the player's own is shown
    // Keyed by member number, so that a refresh finds the cell a member already has.
    std::map<int, engine::Ref<ConsortiaMemberCell>> memberDic;

    BOOST_DESCRIBE_CLASS(ConsortiaMemberUI, (UIBaseWindow), (), (),
                         (portraitSprite, nameLabel, memberLabel, announceLabel, consortiaCupLabel, donatPerWeekLabel,
                          joinTypeLabel, needIntergraLabel, consortiaIDLabel, joinLabel, memberGrid, joinBtn, quitBtn,
                          closeBtn, editBtn, ownButtons, scrollview))
};

}  // namespace ZQ
