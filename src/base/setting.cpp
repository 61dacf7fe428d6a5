/*
 * Keeps named settings in two maps, one for start arguments and one for the settings file. Lookups
 * try the arguments first, so they win whichever was stored first. LoadSettings has to run before
 * NoteStrangeArguments, which compares against the names from the file.
 */
#include "base/setting.h"

#include <map>
#include <mutex>
#include <sstream>

#include "base/files.h"
#include "base/log.h"

namespace ZQ {
namespace {
struct Settings {
    std::mutex lock;
    // The transparent std::less<> lets find take a string_view without building a string.
    std::map<std::string, std::string, std::less<>> file, arguments;
};
Settings& All() {
    static Settings settings;
    return settings;
}
}  // namespace

std::string Setting(std::string_view name, std::string_view fallback) {
    Settings& all = All();
    const std::scoped_lock guard(all.lock);
    for (const auto* from : {&all.arguments, &all.file})
        if (const auto found = from->find(name); found != from->end()) return found->second;
    return std::string(fallback);
}

int SettingInt(std::string_view name, int fallback) {
    const std::string text = Setting(name);
    // An empty or absent value gives the fallback silently; other text that does not parse is
    // logged first.
    if (const auto value = ParseNumber<int>(text)) return *value;
    if (!text.empty()) EngineLog("setting ", name, ": no whole number");
    return fallback;
}

void SetSetting(std::string_view name, std::string_view value) {
    Settings& all = All();
    const std::scoped_lock guard(all.lock);
    all.arguments[std::string(name)] = value;
}

void ForgetSetting(std::string_view name) {
    Settings& all = All();
    const std::scoped_lock guard(all.lock);
    // A value from the file, hidden until now, counts again.
    all.arguments.erase(std::string(name));
}

void LoadSettings(int argc, char** argv) {
    for (int i = 1; i < argc; ++i) {
        const std::string_view argument = argv[i];
        // Split at the first equals sign: "a=b=c" sets a to "b=c". SetSetting locks the mutex
        // itself, so this loop must end before the lock is taken below.
        if (const auto equals = argument.find('='); equals != argument.npos)
            SetSetting(argument.substr(0, equals), argument.substr(equals + 1));
    }
    const auto text = ReadWholeFile(StreamingPath() + "/settings.txt");
    // Without the file, the arguments stored above still hold.
    if (!text) return;
    std::istringstream lines(*text);
    Settings& all = All();
    const std::scoped_lock guard(all.lock);
    for (std::string line; std::getline(lines, line);) {
        const std::string_view content = Trimmed(line);
        const auto equals = content.find('=');
        if (content.empty() || content[0] == '#' || equals == content.npos) continue;
        // When a name is repeated, its last line wins.
        all.file[std::string(Trimmed(content.substr(0, equals)))] = Trimmed(content.substr(equals + 1));
    }
}

void NoteStrangeArguments(int argc, char** argv) {
    for (int i = 1; i < argc; ++i) {
        const std::string_view argument = argv[i];
        const auto equals = argument.find('=');
        // An argument without an equals sign is reported too.
        if (equals == argument.npos || !All().file.contains(argument.substr(0, equals)))
            EngineLog("there is no such setting: ", argument, ". ", StreamingPath(), "/settings.txt lists them all");
    }
}

}  // namespace ZQ
