#pragma once
#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>
#include <string>

namespace ZQ {

// A path for a test's file or folder. Tests that run at the same time have others, and nothing remains.
inline std::string TempPath(const std::string& name) {
    static const struct Folder {
        const pid_t owner = getpid();
        const std::string path = testing::TempDir() + "toy_theatre_test" + std::to_string(owner);
        Folder() {
            std::filesystem::remove_all(path);  // what a killed process of the same number has left
            std::filesystem::create_directories(path);
        }
        ~Folder() {
            if (getpid() == owner) std::filesystem::remove_all(path);  // and no forked child that ends
        }
    } folder;
    return folder.path + "/" + name;
}

}  // namespace ZQ
