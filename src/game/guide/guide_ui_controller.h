#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/node.h"
#include "game/guide/guider.h"

namespace ZQ {

class GuideUI;
struct SDGuideClickBtn;

// How the tutorial and the menu guide talk to the player. Their overlay lies above the current window and never takes
// its place.
class GuideUIController {
public:
    static inline std::shared_ptr<GuideUIController> instance;

    static GuideUIController& Get();  // made where it is missing

    bool isUIActive() const;

    void ShowTips(const std::string& picName, const std::string& content, float duration);
    void HideTips();
    void ShowTextures(const std::string& textureName, const std::string& audioID);
    void HideTextures(const std::string& textureName);
    void ShowWindows(const std::string& windowsName, const std::string& audioID, bool hideBattleBottom,
                     std::function<void()> callback);
    void ShowGuider(const Guider& guider);
    // Portraits, the speaker's name, and a voiced text for each page.
    void ShowDialogueUI(const std::vector<std::string>& text, std::function<void()> callback);
    // Portraits, a name for each, a voiced text and milliseconds.
    void ShowAutoDialogue(const std::vector<std::string>& text, std::function<void()> callback);

    // The finger stands at a point of the windows' world, or follows a node. Its words are shown as they are, at
    // `offset` from it. A guider speaks at once, and the finger comes after the delay.
    void ShowFingerUI(engine::Vec3 position, const std::string& text, engine::Vec3 offset);
    void ShowFingerUI(engine::Node* target, const std::string& text, engine::Vec3 offset);
    void ShowFingerUIWithGuider(engine::Vec3 position, const std::string& text, engine::Vec3 offset,
                                const Guider& guider, float delay);
    void ShowFingerUIWithGuider(engine::Node* target, const std::string& text, engine::Vec3 offset,
                                const Guider& guider, float delay);
    void ShowClick(engine::Node* button, const SDGuideClickBtn& click);  // finger, words and guider of that row

    // These three are windows of their own, or the HUD's.
    void ShowCharacterDisplay(const std::string& uiName, std::function<void()> callback);
    void ShowCharacterHelpTips(const std::string& cardID, const std::string& textAndAudioStr, float duration);
    void ShowBtns(const std::string& btnName, const std::string& anim, const std::string& effectName);

    void HideUI();
    void Clear();

private:
    GuideUI* ShowGuidUI();  // none without its layout

    engine::Ref<GuideUI> _guideUI;
};

}  // namespace ZQ
