#pragma once
#include <string>
#include <string_view>

namespace ZQ {

// The value of a start argument `name=value`, else of the line `name = value` in content/settings.txt, else the
// default.
std::string Setting(std::string_view name, std::string_view fallback = "");
int SettingInt(std::string_view name, int fallback);

void SetSetting(std::string_view name, std::string_view value);  // what a start argument does
void ForgetSetting(std::string_view name);                       // takes that back
void LoadSettings(int argc, char** argv);                        // the file, then the arguments
void NoteStrangeArguments(int argc, char** argv);                // a line for each that the file does not list

}  // namespace ZQ
