#pragma once
#include <string>

namespace ZQ {

class NoteUI;

// The toast: one at a time; one that comes while another is shown is lost. A text id, or a text as it stands.
class NoteController {
public:
    static void ShowNote(const std::string& textID);
    static void ShowBattleNote(const std::string& textID);
    static void Clear();  // the battle toast's window

    static void CloseNote(NoteUI* noteUI);  // its time is over
};

}  // namespace ZQ
