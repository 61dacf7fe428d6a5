#include "hand/last_steps.h"

#include <unistd.h>

#include <atomic>
#include <csignal>
#include <cstdio>
#include <cstring>

// The sanitizers ask for these. Left to themselves they end the program without a signal.
extern "C" const char* __asan_default_options() { return "abort_on_error=1"; }
extern "C" const char* __ubsan_default_options() { return "abort_on_error=1:print_stacktrace=1"; }

namespace ZQ::LastSteps {
namespace {

// Not on the heap, which a crash may have left in any state.
constexpr int kept = 40;
char lines[kept][256];
std::atomic<int> count = 0;  // other threads log

void OnCrash(int signal) {
    Tell();
    std::raise(signal);
}

}  // namespace

void Add(const std::string& step) { std::snprintf(lines[count++ % kept], sizeof lines[0], "%.250s\n", step.c_str()); }

void Tell() {
    for (int i = count, end = i + kept; i < end; ++i)
        if (const char* line = lines[i % kept]; write(STDERR_FILENO, line, std::strlen(line)) < 0) return;
}

void TellOnCrash() {
    static char spareStack[1 << 16];  // for when the crash is that the stack is full
    const stack_t spare{.ss_sp = spareStack, .ss_size = sizeof spareStack};
    if (stack_t former; sigaltstack(nullptr, &former) == 0 && former.ss_flags & SS_DISABLE)
        sigaltstack(&spare, nullptr);

    struct sigaction action {};
    action.sa_handler = OnCrash;
    action.sa_flags = SA_ONSTACK | SA_RESETHAND;
    for (const int signal : {SIGSEGV, SIGBUS, SIGFPE, SIGILL, SIGABRT}) {
        struct sigaction former {};
        sigaction(signal, nullptr, &former);
        if (former.sa_handler == SIG_DFL) sigaction(signal, &action, nullptr);  // a sanitizer tells more, then aborts
    }
}

}  // namespace ZQ::LastSteps
