#pragma once
#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>
#include <string>

namespace ZQ {

// A path for a test's file or folder. Tests that run at the same time have others, and nothing remains.
inline std::string TempPath(const std::string& name) {
    static const struct Folder {
        const std::string path = testing::TempDir() + "toy_theatre_test" + std::to_string(getpid());
        Folder() {
            std::filesystem::remove_all(path);  // what a killed process of the same number has left
            std::filesystem::create_directories(path);
        }
        ~Folder() { std::filesystem::remove_all(path); }
    } folder;
    return folder.path + "/" + name;
}

}  // namespace ZQ
