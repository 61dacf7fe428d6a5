#pragma once
#include <memory>
#include <vector>

#include "game/core/ui/zq_cell.h"

namespace ZQ {

class ConsortiaData;
class ConsortiaDetailUI;
class ConsortiaRecommendCell;
namespace Protocol {
struct UnionInfo;
}

enum class AddConsortiaState { RecommendConState, SearchedConState };

// The guilds that are recommended or were searched for, beside the detail of the chosen one.
class AddConsortiaUI : public UIBaseWindow {
public:
    void RefreshUI() override;
    void Choose(std::shared_ptr<ConsortiaData> guild);  // by value: the cell that holds it is filled anew
    void RefreshConsortiaDetailUI(const std::shared_ptr<ConsortiaData>& data);

    engine::Ref<ConsortiaDetailUI> consortiaDetailUI;

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override { searchInput->value(""); }

private:
    void OnSearchBtnClick();
    void OnSearched(const std::vector<Protocol::UnionInfo>& list);
    void OnChangeValue();
    void ShowFromStart(AddConsortiaState state);
    std::vector<std::shared_ptr<ConsortiaData>> ShownGuilds() const;
    void SetOtherConsortiaDetailInfoVisible(bool visible);
    void ForgetChoice();
    static engine::Routine LayOut(engine::Ref<AddConsortiaUI> list);

    engine::Ref<engine::InputField> searchInput;
    engine::Ref<engine::Button> searchBtn;
    engine::Ref<ZQGrid> recommendConGrid;
    engine::Ref<engine::Node> notSearchedObj, noDetailObj;
    engine::Ref<engine::ScrollView> scrollview;
    AddConsortiaState addConsortiaState = AddConsortiaState::RecommendConState;
    std::vector<std::shared_ptr<ConsortiaData>> searchedList;
    int chosenID = -1;
    std::vector<engine::Ref<ConsortiaRecommendCell>> recommendCellList;

    BOOST_DESCRIBE_CLASS(AddConsortiaUI, (UIBaseWindow), (consortiaDetailUI), (),
                         (searchInput, searchBtn, recommendConGrid, notSearchedObj, noDetailObj, scrollview))
};

using FindConsortiaUI = AddConsortiaUI;  // the same page, for a player who has a guild

}  // namespace ZQ
