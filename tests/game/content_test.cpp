// Everything below content/ that layouts name: whoever writes one finds its mistakes here.

#include <gtest/gtest.h>

#include <filesystem>
#include <regex>

#include "core/register.h"
#include "data/static_data_loader.h"
#include "data/tables/general.h"
#include "engine/assets.h"
#include "engine/engine.h"
#include "engine/node.h"
#include "engine/widget.h"
#include "engine/window/sprite_sheet.h"
#include "source_content.h"

namespace ZQ {
namespace {

std::vector<std::string> Layouts() {
    std::vector<std::string> files;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(SOURCE_DIR "/content"))
        if (entry.path().extension() == ".prefab" || entry.path().extension() == ".scene")
            files.push_back(entry.path());
    return files;
}

class Content : public testing::Test {
protected:
    Content() {
        RegisterGame();
        engine::Engine::Start();
    }
    ~Content() override { engine::Engine::Stop(); }

    SourceContent content;
};

TEST_F(Content, LayoutsBindTheirFields) {
    std::vector<engine::LayoutProblem> problems;
    for (const std::string& file : Layouts()) engine::ReadLayout(file, problems);
    for (const engine::LayoutProblem& problem : problems)
        ADD_FAILURE_AT(problem.file.c_str(), problem.line) << problem.text;
}

TEST_F(Content, WhatLayoutsNameExists) {
    StaticDataLoader::LoadAllJson();
    engine::SpriteSheet sheet;
    ASSERT_TRUE(sheet.Load(SOURCE_DIR "/content/sprites"));
    std::vector<engine::LayoutProblem> problems;
    for (const std::string& file : Layouts()) {
        SCOPED_TRACE(file);
        const std::string text = ReadWholeFile(file).value();
        static const std::regex textId("\"(IDS_\\w+)\"");
        for (std::sregex_iterator id(text.begin(), text.end(), textId), end; id != end; ++id)
            EXPECT_TRUE(SDText::GetElement((*id)[1].str())) << "no text " << (*id)[1];

        const auto layout = engine::ReadLayout(file, problems);
        if (!layout) continue;
        for (const engine::Sprite* sprite : layout->AllBelow<engine::Sprite>(true))
            EXPECT_TRUE(sprite->spriteName().empty() || sheet.Find(sprite->spriteName(), sprite->atlas()))
                << "no picture " << sprite->spriteName();
        for (const engine::Label* label : layout->AllBelow<engine::Label>(true))
            EXPECT_TRUE(sheet.FindLook(label->look())) << "no look " << label->look();
        for (const engine::Button* button : layout->AllBelow<engine::Button>(true))
            EXPECT_TRUE(button->sound.empty() || engine::HasAsset(button->sound)) << "no sound " << button->sound;
    }
}

}  // namespace
}  // namespace ZQ
