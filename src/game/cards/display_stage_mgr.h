#pragma once
#include <memory>
#include <string>

#include "engine/camera.h"
#include "engine/node.h"

namespace ZQ {

struct SDCard;
struct SDHeroCard;

// Shows the figure of a hero card in a window: it stands far from everything else, and a camera draws it into a
// texture.
class DisplayStageMgr : public engine::Component {
public:
    static inline DisplayStageMgr* instance = nullptr;  // the stage of the card windows

    // The hero of that row id; effect and clip may be empty. Asking for the row that is shown changes nothing.
    std::shared_ptr<engine::Texture> ShowCharacter(int sdCardID, const std::string& effectID,
                                                   const std::string& animationName);
    engine::Node* Model() const { return _model; }
    float modelRotationY() const { return _modelRotationY; }  // degrees; kept for the next figure of the same card
    void modelRotationY(float value) { _modelRotationY = value; }

    void CloseCamera();
    void ResumeCamera();  // if a card is still on show
    void ResetModelData();
    void EnableGameObject() { node()->active(true); }
    void DisableGameObject() { node()->active(false); }

protected:
    // A derived stage has an instance of its own: its Created calls InitStage, and not this one.
    void Created() override;
    void Destroyed() override;
    void InitStage();

    engine::Ref<engine::Node> _model;

private:
    void OpenCamera();
    void PlaceModel(const SDHeroCard& hero, bool sameCard);

    engine::Ref<engine::Camera> renderCamera;
    engine::Ref<engine::Node> stage, flyStage;
    std::shared_ptr<engine::Texture> _rendertexture;
    const SDCard* _sdcard = nullptr;
    float _modelRotationY = 0;
    int _lastCardID = 0;

    BOOST_DESCRIBE_CLASS(DisplayStageMgr, (), (), (), (renderCamera, stage, flyStage))
};

}  // namespace ZQ
