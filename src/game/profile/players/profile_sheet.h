/*
 * Serves as a plain base beside a window class: it owns the profile's widgets and the pooled hero
 * tiles, and a derived window passes the server's detail to ShowProfile.
 */
#pragma once
#include <string>
#include <vector>

#include "engine/lists.h"
#include "engine/widget.h"
#include "game/core/pool/pooled_cells.h"

namespace ZQ {

class PlayerDetailTopCardInfo;
namespace Protocol::ServerResponseInterFace::SceneConnector::UserHandler {
struct UserDetail;
}

// What every profile shows, the own and another player's. Layouts take it from the styles "profile …".
class ProfileSheet {
public:
    // Public so that a changed name can be shown without a whole new detail; ShowProfile uses it
    // too.
    void SetNickName(const std::string& name) { nickName->text(name); }

protected:
    void ShowProfile(const Protocol::ServerResponseInterFace::SceneConnector::UserHandler::UserDetail& data);

    engine::Ref<engine::Sprite> portrait, gradeIcon;
    engine::Ref<engine::Label> nickName, partyID, viplevel, collectCards, gradeName;
    engine::Ref<engine::Label> grade;  // the ladder's points
    engine::Ref<engine::Label> winTimes, maxScore, winProb, recentBattleProb;
    engine::Ref<engine::Grid> cardsGrid;
    engine::Ref<engine::Node> noGuildObj, noHeroesObj;

private:
    void ShowHeroes(const std::vector<int>& deck);

    PooledCells<PlayerDetailTopCardInfo> playerDetailTopCards;

    // The widgets stand in the protected list, matching their access. The tile pool is left out,
    // as ShowHeroes fills it at run time.
    BOOST_DESCRIBE_CLASS(ProfileSheet, (), (),
                         (portrait, gradeIcon, nickName, partyID, viplevel, collectCards, gradeName, grade, winTimes,
                          maxScore, winProb, recentBattleProb, cardsGrid, noGuildObj, noHeroesObj),
                         ())
};

}  // namespace ZQ
