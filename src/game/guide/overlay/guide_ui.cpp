/*
 * Draws the guide's overlay: tips, pictures, windows, guiders, a dialogue box and a finger with a
 * speech bubble. Dialogue and finger take turns, as showing one hides the other. _pages tells the
 * two kinds of dialogue apart: it is filled for one that OnBtnClick turns page by page, and empty
 * for a timed one, whose routine watches AutoDialogueUI for the click. The finger stands still
 * while _fingerParent is null; otherwise LateFrame moves it along with that node.
 */
#include "game/guide/overlay/guide_ui.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "base/log.h"
#include "data/ids_helper.h"
#include "engine/clock.h"
#include "engine/lists.h"
#include "engine/pointer.h"
#include "game/account/accout.h"
#include "game/core/ui/text_print_helper.h"
#include "game/guide/guider.h"
#include "game/guide/overlay/auto_dialogue_ui.h"
#include "game/guide/overlay/guide_small_window.h"
#include "game/guide/overlay/guider_ui.h"
#include "game/guide/voiced_text.h"

namespace ZQ {
namespace {

constexpr int bubbleMargin = 36;
constexpr float handWidth = 100, handHeight = 70;  // it hangs down and to the right of its fingertip

engine::Node* Named(const std::vector<engine::Ref<engine::Node>>& nodes, const std::string& name) {
    const auto found = std::ranges::find_if(nodes, [&](const auto& node) { return node->name() == name; });
    return found != nodes.end() ? found->get() : nullptr;
}

// Of several speakers a player always meets the same.
std::size_t SpeakerAmong(std::size_t count) { return static_cast<std::size_t>(Accout::numberID()) % count; }

}  // namespace

void GuideUI::Enabled() {
    // Enabling the overlay starts from a blank state, so each Show method has to switch its own
    // part on.
    for (engine::Node* part : {fingerContent, dialogueContent, windowGo, tipsGo}) part->active(false);
}

void GuideUI::HideUI() {
    for (const auto& guider : guiders) guider->active(false);
    HideUIDirctly();
}

// ---- Tips, pictures, windows, guiders

void GuideUI::ShowTips(const std::string& picName, const std::string& voicedText, float duration) {
    tipsGo->active(true);
    tipSprite->spriteName(picName);
    TextPrintHelper::Print(*tipsLabel, VoicedText(voicedText).Say());
    Start(HideTipsAfter(duration));
}

engine::Routine GuideUI::HideTipsAfter(float duration) {
    co_await engine::Seconds{duration};
    HideTips();
}

void GuideUI::ShowTextures(const std::string& name, const std::string& audioID) {
    engine::Node* picture = Named(textures, name);
    if (!picture) return;
    picture->active(true);
    VoicedText::PlayVoice(audioID);
}

void GuideUI::HideTextures(const std::string& name) {
    if (engine::Node* picture = Named(textures, name)) picture->active(false);
}

bool GuideUI::ShowWindows(const std::string& name, const std::string& audioID, bool hideBottom,
                          std::function<void()> closed) {
    const engine::Node* window = Named(windows, name);
    if (!window) {
        EngineLog("The guide's overlay has no window \"", name, "\"");
        // The callback has not been run here; false tells the caller to run its own copy.
        return false;
    }
    windowGo->active(true);
    window->Get<GuideSmallWindow>()->Show(hideBottom, std::move(closed));
    VoicedText::PlayVoice(audioID);
    return true;
}

void GuideUI::ShowGuider(const Guider& guider) {
    if (const engine::Node* place = Named(guiders, guider.name)) place->Get<GuiderUI>()->Begin(guider);
}

// ---- Dialogues

void GuideUI::ShowSpeaker(std::string_view portraitName, std::string_view nameID) {
    fingerContent->active(false);
    dialogueContent->active(true);
    portrait->spriteName(std::string(portraitName));
    cardName->text(IDSHelper::GetText(nameID));
}

bool GuideUI::ShowDialogue(const std::vector<std::string>& entries, std::function<void()> read) {
    if (entries.size() < 3) {
        EngineLog("A dialogue of the tutorial has no page");
        return false;
    }
    // Entries are portraits, one name, then the pages: {"a|b", "n", "p1", "p2"} has two pages. A
    // player whose numberID is 7 gets portrait 7 % 2 = 1, which is "b", at each dialogue with two
    // portraits.
    const auto portraits = Fields(entries[0], '|');
    ShowSpeaker(portraits[SpeakerAmong(portraits.size())], entries[1]);
    _pages.assign(entries.begin() + 2, entries.end());
    _textIndex = 0;
    _onPageReadAll = std::move(read);
    ShowPage();
    return true;
}

void GuideUI::ShowPage() {
    // Timed dialogues print into this same label through TextPrintHelper. Switched off, it cannot
    // go on writing over a page that is meant to appear whole.
    if (auto* typewriter = content->node()->Get<TextPrintHelper>()) typewriter->enabled(false);
    content->text(VoicedText(_pages[_textIndex]).Say());
}

void GuideUI::OnBtnClick() {
    if (_pages.empty()) return;  // a timed dialogue hears of the click by itself
    const double pressedAt = engine::ThePointer().pressedAt();
    // Measured from the press and not from its release: after a turn at 10.0, a press at 10.2 is
    // ignored and one at 10.4 turns the page.
    if (pressedAt < _turnedAt + 0.3) return;  // nobody has read this page yet
    _turnedAt = pressedAt;
    if (++_textIndex < _pages.size()) return ShowPage();
    // Pages and overlay are put away before the callback runs, because it may open the next
    // dialogue, which would otherwise be emptied and hidden again.
    _pages.clear();
    HideUI();
    if (const auto read = std::exchange(_onPageReadAll, nullptr)) read();
}

bool GuideUI::ShowAutoDialogue(const std::vector<std::string>& entries, std::function<void()> closed) {
    // One index picks both portrait and name, so there must be at least as many names: "a|b|c"
    // with "n|m" could ask for a third name that does not exist.
    if (entries.size() < 4 || Fields(entries[0], '|').size() > Fields(entries[1], '|').size()) {
        EngineLog("A timed dialogue of the tutorial lacks its time or a name");
        return false;
    }
    const auto portraits = Fields(entries[0], '|');
    const std::size_t speaker = SpeakerAmong(portraits.size());
    ShowSpeaker(portraits[speaker], Fields(entries[1], '|')[speaker]);
    // Marks the dialogue as timed, so that OnBtnClick leaves it alone.
    _pages.clear();
    TextPrintHelper::Print(*content, VoicedText(entries[2]).Say());
    Start(CloseAutoDialogue(SecondsOf(entries[3]), std::move(closed)));
    return true;
}

engine::Routine GuideUI::CloseAutoDialogue(float duration, std::function<void()> closed) {
    const auto* dialogue = dialogueContent->Get<AutoDialogueUI>();
    // Ends at the click or when the time is used up: 0.05 at frames of 0.02 lasts three frames.
    for (float left = duration; left > 0 && !dialogue->clicked(); left -= engine::Time().frame)
        co_await engine::NextFrame{};
    dialogueContent->active(false);
    // Runs last, since it may show the next dialogue in the box that was just hidden.
    closed();
}

// ---- The finger

void GuideUI::ShowFinger(engine::Vec3 position, const std::string& text, engine::Vec3 offset, float delay) {
    Start(PointAt(position, text, offset, delay));
}

void GuideUI::ShowFinger(engine::Node* target, const std::string& text, engine::Vec3 offset, float delay) {
    Start(Follow(target, text, offset, delay));
}

engine::Routine GuideUI::PointAt(engine::Vec3 position, std::string text, engine::Vec3 offset, float delay) {
    if (delay > 0) co_await engine::Seconds{delay};
    // Ends any following, or LateFrame would pull the finger back to the former node.
    _fingerParent = nullptr;
    PutFinger(position, text, offset);
}

// The parameters are held by value because the routine outlives the call that started it. The
// target may go away during the delay, so it is tested only after the wait, and then no finger is
// put.
engine::Routine GuideUI::Follow(engine::Ref<engine::Node> target, std::string text, engine::Vec3 offset, float delay) {
    co_await engine::Seconds{delay};
    _fingerParent = target;
    if (target) PutFinger(target->position(), text, offset);
}

void GuideUI::PutFinger(engine::Vec3 position, const std::string& text, engine::Vec3 offset) {
    dialogueContent->active(false);
    fingerContent->active(true);
    fingerContent->position(position);
    fingerDialogue->active(!text.empty());
    fingerText->text(text);
    // The text has to be set before its width is read, and the bubble sized before
    // KeepFingerOnScreen uses that size. Words 120.2 wide give 121 + 72 = 193.
    bubble->width(static_cast<int>(std::ceil(fingerText->layout().width)) + 2 * bubbleMargin);
    _bubbleOffset = offset;
    KeepFingerOnScreen();
}

void GuideUI::LateFrame() {
    // What the player holds to read about it is explained below the words.
    node()->Get<engine::Panel>()->alpha(engine::ThePointer().isReading() ? 0 : 1);
    // If the followed node goes away, the finger stays where it was last.
    if (!_fingerParent || !fingerContent->active()) return;
    fingerContent->position(_fingerParent->position());
    KeepFingerOnScreen();
}

// At an edge the hand comes from another side, and the bubble leaves its offset.
void GuideUI::KeepFingerOnScreen() {
    const auto* screen = node()->Above<engine::UIRoot>();
    if (!screen) return;
    // Positions count from the middle of the screen, so half its size is the corner: 1280 by 720
    // gives (640, 360).
    const engine::Vec2 corner = engine::Vec2(screen->manualWidth, screen->manualHeight) / 2.0f;
    const engine::Vec3 tip = fingerContent->localPosition();
    // With that corner, a tip at x 600 would have the hand reach to 700, past 640, so it is
    // mirrored. A tip at y -300 would have it hang to -370, below -360, so it is also turned, here
    // by -55.
    const float side = tip.x + handWidth > corner.x ? -1 : 1;
    wrist->localScale({side, 1, 1});
    wrist->localAngles({0, 0, tip.y - handHeight < -corner.y ? 55 * side : 0});

    // The furthest the bubble's middle may be from the centre. The lower bound of 0 centres a
    // bubble wider than the screen and keeps the limits of std::clamp in order.
    const float reach = std::max(corner.x - bubble->width() / 2.0f, 0.0f);
    engine::Vec3 place = _bubbleOffset;
    // Clamped in screen terms, then turned back into an offset from the tip. With corner 640 and a
    // bubble 300 wide, reach is 490: a tip at 600 with offset 50 wants 650, gets 490, and so the
    // offset becomes -110.
    place.x = std::clamp(tip.x + place.x, -reach, reach) - tip.x;
    fingerDialogue->localPosition(place);
}

}  // namespace ZQ
