#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/node.h"
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class GuideSmallWindow;
class GuiderUI;
struct Guider;

// The overlay of tutorial and menu guide. What is shown on it stays until it is hidden, or the overlay is.
class GuideUI : public UIBaseWindow {
public:
    static constexpr const char* GUIDE_UI_NAME = "GuidePanel";

    void HideUI() override;  // at once: the next step may show it again in this very frame

    void ShowTips(const std::string& picName, const std::string& voicedText, float duration);
    void HideTips() { tipsGo->active(false); }
    void ShowTextures(const std::string& name, const std::string& audioID);
    void HideTextures(const std::string& name);
    void ShowGuider(const Guider& guider);

    // False, with a log line, when there is no such window or entries are missing.
    bool ShowWindows(const std::string& name, const std::string& audioID, bool hideBottom,
                     std::function<void()> closed);
    bool ShowDialogue(const std::vector<std::string>& entries, std::function<void()> read);
    bool ShowAutoDialogue(const std::vector<std::string>& entries, std::function<void()> closed);

    void ShowFinger(engine::Vec3 position, const std::string& text, engine::Vec3 offset, float delay);
    void ShowFinger(engine::Node* target, const std::string& text, engine::Vec3 offset, float delay);

protected:
    void Enabled() override;
    void LateFrame() override;

private:
    void OnBtnClick();
    void ShowSpeaker(std::string_view portraitName, std::string_view nameID);
    void ShowPage();
    void PutFinger(engine::Vec3 position, const std::string& text, engine::Vec3 offset);
    void KeepFingerOnScreen();
    engine::Routine HideTipsAfter(float duration);
    engine::Routine CloseAutoDialogue(float duration, std::function<void()> closed);
    engine::Routine PointAt(engine::Vec3 position, std::string text, engine::Vec3 offset, float delay);
    engine::Routine Follow(engine::Ref<engine::Node> target, std::string text, engine::Vec3 offset, float delay);

    engine::Ref<engine::Node> fingerContent, fingerDialogue, wrist;
    engine::Ref<engine::Sprite> bubble;
    engine::Ref<engine::Label> fingerText;
    engine::Ref<engine::Node> dialogueContent;
    engine::Ref<engine::Label> content, cardName;
    engine::Ref<engine::Sprite> portrait;
    engine::Ref<engine::Node> tipsGo;
    engine::Ref<engine::Label> tipsLabel;
    engine::Ref<engine::Sprite> tipSprite;
    std::vector<engine::Ref<engine::Node>> textures, windows, guiders;  // the tables know them by name
    engine::Ref<engine::Node> windowGo;

    std::vector<std::string> _pages;  // of a paged dialogue, else empty
    std::size_t _textIndex = 0;
    double _turnedAt = 0;  // by a click at this time
    std::function<void()> _onPageReadAll;
    engine::Ref<engine::Node> _fingerParent;
    engine::Vec3 _bubbleOffset{0};

    BOOST_DESCRIBE_CLASS(GuideUI, (UIBaseWindow), (), (),
                         (fingerContent, fingerDialogue, wrist, bubble, fingerText, dialogueContent, content, cardName,
                          portrait, tipsGo, tipsLabel, tipSprite, textures, windows, guiders, windowGo, OnBtnClick))
};

}  // namespace ZQ
