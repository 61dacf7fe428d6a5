#pragma once
#include "engine/component.h"

namespace ZQ {

// In the main scene: brings up the main screen whenever that scene is loaded, or stands empty.
class MainSceneRoot : public engine::Component {
public:
    static inline MainSceneRoot* instance = nullptr;

protected:
    void Created() override;
    void Destroyed() override;
    void Frame() override;

private:
    static void LoadMainUI();
    static void InitMainUIPopHelper();
    static bool IsStageEmpty();

    float _emptyFor = 0;  // seconds

    BOOST_DESCRIBE_CLASS(MainSceneRoot, (), (), (), ())
};

}  // namespace ZQ
