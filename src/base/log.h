#pragma once
#include <functional>
#include <string_view>

#include "base/text.h"

namespace ZQ {

// The engine log: refused input, missing assets, failed writes. One line each, to standard error; callable on any
// thread.
void LogLine(std::string_view line);

template <class... Parts>
void EngineLog(const Parts&... parts) {
    LogLine(Str(parts...));
}

// While it lives, lines go to its function instead: tests read what was refused.
class LogCapture {
public:
    explicit LogCapture(std::function<void(std::string_view)> sink);
    ~LogCapture();
    LogCapture(const LogCapture&) = delete;

private:
    std::function<void(std::string_view)> _former;
};

}  // namespace ZQ
