#pragma once
#include <map>
#include <set>

#include "game/core/ui/zq_cell.h"

namespace ZQ {

class ConsortiaData;
class ConsortiaMemberCell;
enum class ConsortiaJoinLimitType;

// A guild and its members. There is one such window for the player's own guild, and one for all others.
class ConsortiaMemberUI : public UIBaseWindow {
public:
    static constexpr const char* UI_NAME = "ConsortiaMemberUI";

    void Init(bool isMyConsortia);
    void OnCloseClick();

    void CreateOtherConsortiaMemberUI(const ConsortiaData& data);
    void RefreshJoinBtnState();

    void CreateMyConsortiaMemberUI();
    void RefreshMyConsortiaMemberUI();  // all but the cells
    // Each applies one of the model's change sets.
    void AddMemberRefreshUI();
    void DeleteMemberRefreshUI();
    void UpdateMemberPositionRefreshMemberUI();
    void RefreshConsortiaMemberCellInfo();

protected:
    void Created() override;
    void Enabled() override;

private:
    void RefreshBaseInfoUI(const ConsortiaData& data);
    void SwitchMyConsortiaOrOther();
    void CreateMembersCell(const ConsortiaData& data);
    void ShowMember(const ConsortiaData& data, int numberID);
    void Apply(std::set<int>& changed);
    void ResetPosition();
    void OnJoinClick();
    void JoinConsortiaCallback();

    engine::Ref<engine::Sprite> portraitSprite;
    engine::Ref<engine::Label> nameLabel, memberLabel, announceLabel, consortiaCupLabel, donatPerWeekLabel;
    engine::Ref<engine::Label> joinTypeLabel, needIntergraLabel, consortiaIDLabel, joinLabel;
    engine::Ref<ZQGrid> memberGrid;
    engine::Ref<engine::Grid> ownButtons;
    engine::Ref<engine::Button> joinBtn, quitBtn, closeBtn, editBtn;
    engine::Ref<engine::ScrollView> scrollview;
    int lastShowConsortiaID = -1;
    ConsortiaJoinLimitType joinLimitType{1};
    std::map<int, engine::Ref<ConsortiaMemberCell>> memberDic;
    bool isMyConsortia = false;

    BOOST_DESCRIBE_CLASS(ConsortiaMemberUI, (UIBaseWindow), (), (),
                         (portraitSprite, nameLabel, memberLabel, announceLabel, consortiaCupLabel, donatPerWeekLabel,
                          joinTypeLabel, needIntergraLabel, consortiaIDLabel, joinLabel, memberGrid, joinBtn, quitBtn,
                          closeBtn, editBtn, ownButtons, scrollview))
};

}  // namespace ZQ
