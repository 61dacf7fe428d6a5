/*
 * Passes requests for tips, pictures, dialogues and the pointing finger on to a single overlay,
 * which is opened at the first request and shown again at later ones. Calls that hide something
 * never open it. Calls that carry a callback run it at once when their window or dialogue cannot
 * be shown, so the guide that waits for it goes on. Help tips for characters and button effects go
 * to the battle HUD, and the hero display opens as a window of its own.
 */
#include "game/guide/guide_ui_controller.h"

#include "base/log.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/guide.h"
#include "game/core/ui/ui_manager.h"
#include "game/guide/overlay/character_display_in_training.h"
#include "game/guide/overlay/guide_ui.h"
#include "game/hud/battle_ui_mgr.h"

namespace ZQ {
namespace {

// A list of fewer than three numbers is logged and counts as no offset: {10, 20} gives (0, 0, 0),
// which puts the words at the fingertip instead of losing the finger.
engine::Vec3 TipsOffsetOf(const SDGuideClickBtn& click) {
    const auto& offset = click.TipsOffset;
    if (offset.size() >= 3) return {offset[0], offset[1], offset[2]};
    EngineLog("The guided click ", click.Id, " has no offset for its words");
    return engine::Vec3(0);
}

}  // namespace

GuideUIController& GuideUIController::Get() {
    // Clear may drop the instance, and the next call here then makes a new one, so a reference
    // from Get must not be kept across Clear.
    if (!instance) instance = std::make_shared<GuideUIController>();
    return *instance;
}

// The result is null when the overlay could not be opened, so callers have to test it. The next
// request then tries to open it again.
GuideUI* GuideUIController::ShowGuidUI() {
    if (_guideUI)
        _guideUI->ShowUI(false);
    else
        _guideUI = UIManager::Open<GuideUI>(Str(Constant::UI_GUIDE_PATH, GuideUI::GUIDE_UI_NAME), false);
    return _guideUI;
}

bool GuideUIController::isUIActive() const { return _guideUI && _guideUI->running(); }

void GuideUIController::HideUI() {
    // The overlay is kept for the next request; Clear is the call that destroys it.
    if (_guideUI) _guideUI->HideUI();
}

void GuideUIController::Clear() {
    if (!_guideUI) return;
    _guideUI->DestroyUI();
    // Dropping the shared pointer can destroy this very object, so it has to be the last
    // statement, with no member touched after it. The comparison spares an instance that has
    // already taken this one's place.
    if (instance.get() == this) instance = nullptr;
}

// ---- Words and pictures

void GuideUIController::ShowTips(const std::string& picName, const std::string& content, float duration) {
    if (GuideUI* overlay = ShowGuidUI()) overlay->ShowTips(picName, content, duration);
}

void GuideUIController::HideTips() {
    if (_guideUI) _guideUI->HideTips();
}

void GuideUIController::ShowTextures(const std::string& textureName, const std::string& audioID) {
    if (GuideUI* overlay = ShowGuidUI()) overlay->ShowTextures(textureName, audioID);
}

void GuideUIController::HideTextures(const std::string& textureName) {
    if (_guideUI) _guideUI->HideTextures(textureName);
}

void GuideUIController::ShowGuider(const Guider& guider) {
    if (GuideUI* overlay = ShowGuidUI()) overlay->ShowGuider(guider);
}

// ---- What is waited for. Whatever cannot be shown counts as read, or the battle would stand for ever.

void GuideUIController::ShowWindows(const std::string& windowsName, const std::string& audioID, bool hideBattleBottom,
                                    std::function<void()> callback) {
    GuideUI* overlay = ShowGuidUI();
    // The callback is copied into the overlay and not moved, because it is still needed here when
    // the overlay answers false. It must not be empty: calling an empty std::function throws.
    if (!overlay || !overlay->ShowWindows(windowsName, audioID, hideBattleBottom, callback)) callback();
}

void GuideUIController::ShowDialogueUI(const std::vector<std::string>& text, std::function<void()> callback) {
    GuideUI* overlay = ShowGuidUI();
    if (!overlay || !overlay->ShowDialogue(text, callback)) callback();
}

void GuideUIController::ShowAutoDialogue(const std::vector<std::string>& text, std::function<void()> callback) {
    GuideUI* overlay = ShowGuidUI();
    if (!overlay || !overlay->ShowAutoDialogue(text, callback)) callback();
}

// Only one branch uses the callback, so it can be moved: either the window keeps it until it is
// closed, or it runs at once.
void GuideUIController::ShowCharacterDisplay(const std::string& uiName, std::function<void()> callback) {
    if (auto* display = UIManager::Open<CharacterDisplayInTraining>(Constant::UI_GUIDE_PATH + uiName, true))
        display->SetCloseCallback(std::move(callback));
    else
        callback();
}

// ---- The finger

void GuideUIController::ShowFingerUI(engine::Vec3 position, const std::string& text, engine::Vec3 offset) {
    if (GuideUI* overlay = ShowGuidUI()) overlay->ShowFinger(position, text, offset, 0);
}

void GuideUIController::ShowFingerUI(engine::Node* target, const std::string& text, engine::Vec3 offset) {
    if (GuideUI* overlay = ShowGuidUI()) overlay->ShowFinger(target, text, offset, 0);
}

void GuideUIController::ShowFingerUIWithGuider(engine::Vec3 position, const std::string& text, engine::Vec3 offset,
                                               const Guider& guider, float delay) {
    ShowGuider(guider);
    // ShowGuider has already opened the overlay if that was possible, so the member is tested
    // without a second attempt.
    if (_guideUI) _guideUI->ShowFinger(position, text, offset, delay);
}

void GuideUIController::ShowFingerUIWithGuider(engine::Node* target, const std::string& text, engine::Vec3 offset,
                                               const Guider& guider, float delay) {
    ShowGuider(guider);
    if (_guideUI) _guideUI->ShowFinger(target, text, offset, delay);
}

void GuideUIController::ShowClick(engine::Node* button, const SDGuideClickBtn& click) {
    const std::string text = IDSHelper::GetText(click.Tips);
    // The table gives the delay in milliseconds and the overlay takes seconds: 1500 becomes 1.5.
    // The delay leaves the guider time to speak first; a row without a guider gets its finger with
    // a delay of 0, whatever FingerDelay holds.
    if (const auto guider = Guider::FromEntries(click.Guider))
        ShowFingerUIWithGuider(button, text, TipsOffsetOf(click), *guider, click.FingerDelay * 0.001f);
    else
        ShowFingerUI(button, text, TipsOffsetOf(click));
}

// ---- The HUD's own

void GuideUIController::ShowCharacterHelpTips(const std::string& cardID, const std::string& textAndAudioStr,
                                              float duration) {
    // Without a battle HUD the request is dropped, and nobody waits for it.
    if (BattleUIMgr::instance) BattleUIMgr::instance->ShowCharacterHelpTips(cardID, textAndAudioStr, duration);
}

void GuideUIController::ShowBtns(const std::string& btnName, const std::string& anim, const std::string& effectName) {
    if (BattleUIMgr::instance) BattleUIMgr::instance->ShowGuideBtns(btnName, anim, effectName);
}

}  // namespace ZQ
