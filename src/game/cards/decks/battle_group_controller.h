#pragma once
#include <functional>
#include <map>
#include <memory>
#include <set>
#include <string>
#include <vector>

#include "game/cards/cards_model.h"
#include "game/core/ui/awaited_opening.h"
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class BattleArrayPanel;
class BattleCardGroupRenameUI;
class BattleCardGroupUI;
class BattlePressedBtns;
class PortraitCell;
namespace Protocol {
struct PlainReply;
}

// The player's decks: their list, their editor, and what the server is told of them. The cards' model holds them.
class BattleGroupController : public BaseUIController {
public:
    static inline std::shared_ptr<BattleGroupController> instance;
    static constexpr std::size_t maxHeroes = 7, maxSkillCards = 7;

    void RequestFirstData() override { SendGetBattleCardGroup(); }
    void Clear(bool clearInstance) override;

    void AttempOpenBattleCardGroupUI(UIBaseWindow* lastWindow);
    // Runs it once the decks are known, which may be at once, if the player still stands there then. A later caller
    // takes the place of one who still waits.
    void GetBattleDebutAndCardData(std::function<void()> callback);
    static const ServerCardsByNumber& debutTotalDic();  // the deck in use
    static bool getBattleDataSuccess();
    void RefreshWindows();  // cards or decks have changed

    // ---- The list
    void SendChooseDebutBattleCardGroup(int groupID);
    static bool CheckIsLeastLimitGradeGroup(int groupID);
    static const char* UnlockObstacle(const LockBattleCardGroupData& group);  // a text id; none when it may be bought
    void SendUnlockBattleCardGroup(int groupID);
    void CreateBattleCardGroup(UIBaseWindow* lastWindow, int groupID);
    void OpenBattleCardGroupRenameUI(const BattleCardGroupData& data);
    static const char* NameObstacle(const std::string& name);  // a text id; none when a deck may be called so
    void SendRenameBattleGroup(int groupID, const std::string& name, std::function<void()> callback);

    // ---- The editor
    void OpenBattleArrayUI(UIBaseWindow* lastWindow, CardType cardType, int groupID);
    void SwitchBattleArrayCell(PortraitCell* cell);
    void SetUnSelectedSkillCellGray(bool isOtherGray);
    void OnShowFirstRechargeAwardInfo(BattlePressedBtns* button, bool pressed);  // a portrait is held, or let go
    bool hasAllSkillCards() const { return tempSelectedSkillCardsDic.size() >= maxSkillCards; }
    void SaveEditedDeck();
    void TogetherHeroAndSkillCards();
    void SendSetBattleCardGroup(int groupID);  // if it has changed

    bool isInBattleArrayUI = false;
    std::map<int, int> tempSelectedHeroCardsDic;  // seat, from 0, to card number
    std::set<int> tempSelectedSkillCardsDic;
    std::vector<int> tempSendTotalCardIDs;

private:
    using Reply = Protocol::PlainReply;

    void SendGetBattleCardGroup();
    void SendGetBattleCardGroupCallback(const CardReply::GetAllBattleCardGroupList& reply);
    void OpenBattleCardGroupUI();
    void SendChooseDebutBattleCardGroupCallback(const Reply& reply, int newGroupID);
    void SendUnlockBattleCardGroupCallback(const Reply& reply, int groupID);
    void SendRenameBattleGroupCallback(int groupID, const std::string& name,
                                       const std::function<void()>& renameCallback);
    void SaveAgain(int groupID);
    bool CheckWhetherSendSetBattleCardGroup(int groupID) const;
    void SendSetBattleCardGroupCallback(int groupID, const std::vector<int>& cardIDs);

    AwaitedOpening _opening;  // for whoever waits for the decks
    std::function<void()> _getBattleAndCardDataCallback;
    int _editedGroupID = -1;  // whose choice the editor holds
    // Decks that were created here and that the server does not have yet, with the cards that were sent last.
    std::map<int, std::vector<int>> _isCreateBattleGroup;
    engine::Ref<BattleCardGroupUI> _battleCardGroupUI;
    engine::Ref<UIBaseWindow> _battleCardGroupLastWindow;
    engine::Ref<BattleArrayPanel> _battleArrayPanel;
    engine::Ref<BattleCardGroupRenameUI> _battleCardGroupRenameUI;
};

}  // namespace ZQ
