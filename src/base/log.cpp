/*
 * Writes log lines to standard error, or to a replacement function while one is set; one mutex
 * guards both.
 */
#include "base/log.h"

#include <cstdio>
#include <mutex>
#include <utility>

namespace ZQ {
namespace {
std::mutex& Lock() {
    static std::mutex lock;
    return lock;
}
std::function<void(std::string_view)>& Sink() {
    static std::function<void(std::string_view)> sink;
    return sink;
}
}  // namespace

void LogLine(std::string_view line) {
    const std::scoped_lock guard(Lock());
    // The sink runs under the lock, so it must not log itself: the mutex is not recursive.
    if (Sink()) return Sink()(line);
    std::fprintf(stderr, "%.*s\n", static_cast<int>(line.size()), line.data());
}

LogCapture::LogCapture(std::function<void(std::string_view)> sink) {
    const std::scoped_lock guard(Lock());
    // Kept so that nested captures, ended in reverse order, each bring back the one before.
    _former = std::exchange(Sink(), std::move(sink));
}

LogCapture::~LogCapture() {
    const std::scoped_lock guard(Lock());
    Sink() = std::move(_former);
}

}  // namespace ZQ
