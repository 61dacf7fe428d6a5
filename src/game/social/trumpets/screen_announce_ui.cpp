/*
 * Shows announcements one after another by polling the controller at the pace of the rolling clip.
 * Frame fetches the next text or hides the banner, Roll restarts the clip, and LateFrame places
 * the text from the clip's progress.
 */
#include "game/social/trumpets/screen_announce_ui.h"

#include "engine/animation.h"
#include "engine/clock.h"
#include "game/social/trumpets/screen_announce_controller.h"

namespace ZQ {

void ScreenAnnounceUI::Created() {
    Init();
    for (const engine::ClipState& clip : _animator->clips())
        if (clip.name == "rollingscreen") showInterval = clip.length;
    HideBanner();
}

void ScreenAnnounceUI::Frame() {
    const auto channel = ScreenAnnounceController::instance;
    if (!channel || engine::Time().now - lastShowTime < showInterval) return;
    // Set even if nothing waits, so the next look comes a full interval later.
    lastShowTime = engine::Time().now;
    if (const auto next = channel->PopScreenAnnounce())
        Roll(next->text);
    else if (isShow)
        HideBanner();
}

// Long texts roll faster.
void ScreenAnnounceUI::LateFrame() {
    if (!isShow) return;
    node()->localPosition({0, ScreenAnnounceController::isInBattle() ? -battleDrop : 0, 0});
    // A lane of 400 and a text of 200 give 300: the text moves from 300 to -300, just outside at
    // both ends.
    const float half = (lane->clip().width + static_cast<float>(text->width())) / 2;
    text->node()->localPosition({half * (1 - 2 * rolled), 0, 0});
}

void ScreenAnnounceUI::Roll(const std::string& announcement) {
    if (!std::exchange(isShow, true)) _animator->Play("show", 1);
    _animator->Play("rollingscreen");
    rolled = 0;
    text->text(announcement);
}

void ScreenAnnounceUI::HideBanner() {
    isShow = false;
    text->text("");
    _animator->Play("hide", 1);
}

}  // namespace ZQ
