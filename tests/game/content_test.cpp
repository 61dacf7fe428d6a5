// Everything below content/ that the engine reads: whoever writes a layout finds its mistakes here.

#include <gtest/gtest.h>

#include <filesystem>

#include "core/register.h"
#include "engine/assets.h"
#include "engine/engine.h"
#include "source_content.h"

namespace ZQ {
namespace {

TEST(Content, LayoutsAndScenesBind) {
    const SourceContent content;
    RegisterGame();
    engine::Engine::Start();
    std::vector<engine::LayoutProblem> problems;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(SOURCE_DIR "/content"))
        if (entry.path().extension() == ".prefab" || entry.path().extension() == ".scene")
            engine::ReadLayout(entry.path(), problems);
    for (const engine::LayoutProblem& problem : problems)
        ADD_FAILURE_AT(problem.file.c_str(), problem.line) << problem.text;
    engine::Engine::Stop();
}

}  // namespace
}  // namespace ZQ
