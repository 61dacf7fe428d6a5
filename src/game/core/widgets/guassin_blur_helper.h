#pragma once
#include <memory>

#include "engine/render.h"

namespace ZQ {

// In a scene: one picture of its widgets, a quarter as large, that softens over some frames. All windows that lay it
// behind themselves share it.
class GuassinBlurHelper : public engine::Component {
public:
    static inline GuassinBlurHelper* instance = nullptr;

    std::shared_ptr<engine::Material> material = std::make_shared<engine::Material>();  // has two passes
    int maxBlurTimes = 7;

    void BeginGuass();  // for each BeginGuass one Release
    void Release();
    void BlurOnce();
    const std::shared_ptr<engine::Texture>& sourceTex() const { return _sourceTex; }  // none while nobody shows it

protected:
    void Created() override { instance = this; }
    void Destroyed() override;

private:
    void TakePicture();
    static engine::Routine Blur(engine::Ref<GuassinBlurHelper> helper);

    int _guassCount = 0;  // windows that show it
    std::shared_ptr<engine::Texture> _sourceTex;
    int _times = 1;  // the next step's number
    engine::RoutineId _blurring = 0;

    BOOST_DESCRIBE_CLASS(GuassinBlurHelper, (), (maxBlurTimes), (), ())
};

}  // namespace ZQ
