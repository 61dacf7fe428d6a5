#pragma once
#include <optional>
#include <string>
#include <vector>

namespace ZQ {

// Names of three words, one from each list.
class RandomNameHelper {
public:
    static constexpr const char* PATH_1 = "RandomNickName/name_1";
    static constexpr const char* PATH_2 = "RandomNickName/name_2";
    static constexpr const char* PATH_3 = "RandomNickName/name_3";

    static void LoadAllNameWord();
    static std::optional<std::string> GetRandomName(bool addRandomChar);  // none when the lists give none that fits

private:
    static inline std::vector<std::string> firstStr, middleStr, lastStr;
    static inline bool inited = false;
};

}  // namespace ZQ
