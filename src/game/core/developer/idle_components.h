#pragma once
#include <string>

#include "engine/component.h"

namespace ZQ {

// Scenes may still carry these; they do nothing.

class SceneObjLoader : public engine::Component {
    std::string name;

    BOOST_DESCRIBE_CLASS(SceneObjLoader, (), (), (), (name))
};

class Test : public engine::Component {
    BOOST_DESCRIBE_CLASS(Test, (), (), (), ())
};

class AppstoreCommentHelper : public engine::Component {
    BOOST_DESCRIBE_CLASS(AppstoreCommentHelper, (), (), (), ())
};

}  // namespace ZQ
