#pragma once
#include <string>

#include "engine/animation.h"
#include "engine/widget.h"

namespace ZQ {

// A toast's window. It stays as long as the longest of its tweens.
class NoteUI : public engine::Component {
public:
    static std::string NOTE_UI_PATH();
    static std::string BATTLE_NOTE_UI_PATH();

    void ShowUI();
    void HideUI();
    void ShowNote(const std::string& text);
    void PlayAnimation();

protected:
    void Created() override;
    void Frame() override;

private:
    engine::Ref<engine::Label> note;
    engine::Ref<engine::TweenScale> _ts;
    engine::Ref<engine::TweenAlpha> _ta;
    engine::Ref<engine::TweenPosition> _tp;
    float _animationTime = 0, _beginAnimationTime = 0;  // seconds

    BOOST_DESCRIBE_CLASS(NoteUI, (), (), (), (note, _animationTime))
};

}  // namespace ZQ
