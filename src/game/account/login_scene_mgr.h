#pragma once
#include <memory>

#include "engine/camera.h"

namespace ZQ {

// The picture behind the login. Its intro clip says when the player may begin. It lives on beside the next scene, for
// as long as the login window serves as its loading screen.
class LoginSceneMgr : public engine::Component {
public:
    static inline LoginSceneMgr* instacne = nullptr;

    bool loginCharacterInAnimFinished() const { return _loginCharacterInAnimFinished; }
    void LoginCharacterInAnimFinished();
    std::shared_ptr<engine::Texture> CreateRenderTexture();  // into which the camera draws from now on
    void ReleaseObj();
    void CloseRenderFog();

protected:
    void Created() override;
    void Destroyed() override;

private:
    engine::Ref<engine::Camera> loginCamera;
    bool _loginCharacterInAnimFinished = false;

    BOOST_DESCRIBE_CLASS(LoginSceneMgr, (), (LoginCharacterInAnimFinished), (), (loginCamera))
};

}  // namespace ZQ
