#pragma once
#include "engine/node.h"

namespace ZQ {

// The picture behind the login. Its intro clip says when the player may begin.
class LoginSceneMgr : public engine::Component {
public:
    static inline LoginSceneMgr* instacne = nullptr;

    bool loginCharacterInAnimFinished() const { return _loginCharacterInAnimFinished; }
    void LoginCharacterInAnimFinished() { _loginCharacterInAnimFinished = true; }

protected:
    void Created() override {
        if (instacne) engine::Node::Destroy(instacne->node());  // of the last login
        instacne = this;
    }
    void Destroyed() override {
        if (instacne == this) instacne = nullptr;
    }

private:
    bool _loginCharacterInAnimFinished = false;

    BOOST_DESCRIBE_CLASS(LoginSceneMgr, (), (LoginCharacterInAnimFinished), (), ())
};

}  // namespace ZQ
