#pragma once
#include <string>
#include <vector>

namespace ZQ {

// Keeps listed words out of the chats.
class SensitiveMsgHelper {
public:
    static constexpr const char* PATH = "SensitiveData/sensitiveWords";

    static void LoadSensitiveWords();  // once; a list that is missing or unreadable is empty
    // A text that is a listed word, as a whole and letter by letter, becomes "***".
    static void CheckStrIsSensitive(std::string& text);

private:
    static inline std::vector<std::string> sensitiveWords;
    static inline bool inited = false;
};

}  // namespace ZQ
