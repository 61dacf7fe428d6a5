#pragma once
#include <map>
#include <memory>
#include <vector>

#include "engine/camera.h"

namespace ZQ {

class PortraitCell;
struct SDHeroCard;

// The stage of the deck that is edited: a pedestal for each seat. Who stands on it is the deck's hero for that seat.
class BattleDebutBase : public engine::Component {
public:
    static constexpr const char* BATTLE_DEBUT_MODEL = "BattleDebutBase";

    void Init(int groupID) { CreateDebutCharacter(groupID); }
    void SwitchDebutCharacter(const PortraitCell& cell);
    void OpenCameras() { renderCam->enabled(true); }
    void CloseCameras() { renderCam->enabled(false); }
    void Clear();  // the stage goes, with its figures

    std::shared_ptr<engine::Texture> rendertexture;

protected:
    void Created() override;

private:
    void CreateDebutCharacter(int groupID);
    void Seat(const SDHeroCard& hero);

    engine::Ref<engine::Camera> renderCam;
    std::vector<engine::Ref<engine::Node>> characterBases;
    std::map<int, engine::Ref<engine::Node>> _models;  // by seat, from 0

    BOOST_DESCRIBE_CLASS(BattleDebutBase, (), (), (), (renderCam, characterBases))
};

}  // namespace ZQ
