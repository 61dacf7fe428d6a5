#pragma once
#include <string>

namespace ZQ {

// The toast: one at a time; one that comes while another is shown is lost. A text id, or a text as it stands.
class NoteController {
public:
    static void ShowNote(const std::string& textID);
    static void ShowBattleNote(const std::string& textID);
    static void Clear();  // the battle toast's window
};

}  // namespace ZQ
