// Toasts: one at a time, and none gets stuck.

#include "game/core/ui/note_controller.h"
#include "game_screen.h"

namespace ZQ {
namespace {

// Shows toasts through NoteController and reads back what is on the screen. A toast asked for
// while another is up is dropped, not queued; once the time is over, or after Clear, the next one
// can appear.
class Toasts : public GameScreen {
protected:
    // The toasts on the screen, as "window: text".
    std::string Shown() const {
        // Both windows are joined into one string, so comparing it also proves that the other one
        // is not showing.
        std::string shown;
        for (const char* window : {"Notes", "TipsFrame"})
            if (const engine::Node* node = root->Child(window); node && node->active())
                shown += std::string(window) + ": " + TextOf(node, "note");
        return shown;
    }
};

TEST_F(Toasts, ComeOneAtATime) {
    NoteController::ShowNote("The server says so");
    NoteController::ShowNote("lost");
    NoteController::ShowBattleNote("lost");
    EXPECT_EQ(Shown(), "Notes: The server says so");
    Wait(1.5f);
    EXPECT_EQ(Shown(), "Notes: The server says so") << "long enough to read";
    Wait(1.5f);
    EXPECT_EQ(Shown(), "");

    NoteController::ShowBattleNote("IDS_NotEnoughMoney");
    EXPECT_EQ(Shown(), "TipsFrame: " + IDSHelper::GetText("IDS_NotEnoughMoney"));
    NoteController::Clear();  // the battle is over
    NoteController::ShowNote("next");
    EXPECT_EQ(Shown(), "Notes: next");

    // Destroyed behind the controller's back while its toast is up; the next call must build the
    // window again.
    engine::Node::Destroy(root->Child("Notes"));
    NoteController::ShowNote("anew");
    EXPECT_EQ(Shown(), "Notes: anew");
    EXPECT_EQ(engine::WidgetAt(Pixel({0, 120})), nullptr) << "touches go through";
}

}  // namespace
}  // namespace ZQ
