#pragma once
#include <memory>
#include <vector>

#include "game/match/announcements.h"
#include "game/match/building_model.h"
#include "game/match/bullet_model.h"
#include "game/match/character_look.h"
#include "game/match/sub_strate_mgr.h"

namespace ZQ {

// Shows a battle in the scene that stands when it is created. Make one for each battle; it outlives it.
//
//     auto view = std::make_unique<SceneBattleView>();
//     auto battle = FightCommonMgr::Create(battleID, view.get());
class SceneBattleView : public BattleView {
public:
    SceneBattleView();
    ~SceneBattleView() override;

    UnitLook& MakeLook(const Character& unit) override;
    BulletLook& MakeLook(const Bullet& bullet) override;
    BuildingLook& MakeLook(const Building& building) override;

    void MapLoaded() override { _subStrateMgr.LoadSubStrateModel(); }
    void SlotChanged(const SubStrate& slot, SlotChange change) override;
    void CommandRan(PlayerCommandType type, const Player& player, bool acted, int rangeEffectID) override;
    void Note(const Player& player, const std::string& textID) override;
    void Chat(const Player& player, int messageID) override;
    void Announce(const BreakThroughEffect& effect) override { _announcements.ShowEffect(effect); }
    void PlayEffect(const std::string& effectID, const FixedVector3& pos) override;

private:
    SubStrateMgr _subStrateMgr;
    Announcements _announcements;
    std::vector<std::unique_ptr<CharacterLook>> _units;      // of all that ever were
    std::vector<std::unique_ptr<BuildingModel>> _buildings;  // the same
    std::vector<std::unique_ptr<BulletModel>> _bullets;      // those that ended make room for others
    engine::Ref<engine::Node> _bulletRoot;
};

}  // namespace ZQ
