#pragma once
#include <string>

#include "engine/component.h"
#include "game/account/platforms/rh_sdk_contrller.h"

namespace ZQ {

// Scenes may still carry these; they do nothing.

class SceneObjLoader : public engine::Component {
    std::string name;

    BOOST_DESCRIBE_CLASS(SceneObjLoader, (), (), (), (name))
};

class AppstoreCommentHelper : public engine::Component {
    BOOST_DESCRIBE_CLASS(AppstoreCommentHelper, (), (), (), ())
};

// All that it does is to start the second channel.
class Test : public engine::Component {
protected:
    void Created() override { RhSDKContrller::Instance().Init(); }

    BOOST_DESCRIBE_CLASS(Test, (), (), (), ())
};

}  // namespace ZQ
