#pragma once
#include <sys/resource.h>

#include <csignal>

namespace ZQ {

// While it lives, files that grow beyond the limit cannot be written: what a full disk does.
class FullDisk {
public:
    explicit FullDisk(rlim_t size) {
        std::signal(SIGXFSZ, SIG_IGN);
        getrlimit(RLIMIT_FSIZE, &_former);
        const rlimit limit{size, _former.rlim_max};
        setrlimit(RLIMIT_FSIZE, &limit);
    }
    ~FullDisk() { setrlimit(RLIMIT_FSIZE, &_former); }
    FullDisk(const FullDisk&) = delete;

private:
    rlimit _former;
};

}  // namespace ZQ
