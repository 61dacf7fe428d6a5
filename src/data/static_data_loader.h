#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace ZQ {

// Loads the tables that SDStaticDataConfig names, in its order. On the main thread; rows may be read on any.
class StaticDataLoader {
public:
    static constexpr std::string_view STATIC_CONFIG = "SDStaticDataConfig";
    static std::vector<std::string> classes;  // the names that the configuration lists; empty until the first load

    static void LoadStaticDataConfig();
    static void LoadAllJson();  // also at an update's end: it may have brought tables, or taken some back

    static std::string GetText(std::string_view path);  // "" and a log line when there is no such file
};

}  // namespace ZQ
