// Everything below content/ that layouts and tables name: whoever writes one finds its mistakes here.

#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <regex>
#include <set>

#include "base/text.h"
#include "data/constant.h"
#include "data/static_data_loader.h"
#include "data/tables/general.h"
#include "engine/animation.h"
#include "engine/assets.h"
#include "engine/engine.h"
#include "engine/node.h"
#include "engine/render.h"
#include "engine/sound.h"
#include "engine/widget.h"
#include "engine/window/sprite_sheet.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/audio/ui_sound_helper.h"
#include "game/core/effects/effect_helper.h"
#include "game/core/effects/gold_fly_effect.h"
#include "game/core/register.h"
#include "source_content.h"

namespace ZQ {
namespace {

// Gathers the layouts from the source tree, at whatever depth they lie. The order is that of the
// directory walk and not a fixed one, so no test may rely on it.
std::vector<std::string> Layouts() {
    std::vector<std::string> files;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(SOURCE_DIR "/content"))
        if (entry.path().extension() == ".prefab" || entry.path().extension() == ".scene")
            files.push_back(entry.path());
    return files;
}

// The content member is built before the constructor's body runs and destroyed after the
// destructor's, so it is in place from before the engine starts until after it has stopped.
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
    // All files write into one list, so a single run reports the problems of every layout, each at
    // its own file and line.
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
        // Searches the raw text, so an id is found in whatever field it stands. It must fill the
        // double quotes: "IDS_Battle_Group_1" matches, and the group in parentheses gives the id
        // without its quotes.
        static const std::regex textId("\"(IDS_\\w+)\"");
        for (std::sregex_iterator id(text.begin(), text.end(), textId), end; id != end; ++id)
            EXPECT_TRUE(SDText::GetElement((*id)[1].str())) << "no text " << (*id)[1];

        // Problems met here are not reported, as LayoutsBindTheirFields does that. A layout that
        // cannot be read is passed over.
        const auto layout = engine::ReadLayout(file, problems);
        if (!layout) continue;
        // A sprite may go without a picture name, but one that has a name must be found in its own
        // atlas. Renderers and particles get no such exception.
        for (const engine::Sprite* sprite : layout->AllBelow<engine::Sprite>(true))
            EXPECT_TRUE(sprite->spriteName().empty() || sheet.Find(sprite->spriteName(), sprite->atlas()))
                << "no picture " << sprite->spriteName();
        for (const auto* renderer : layout->AllBelow<engine::PictureRenderer>(true))
            EXPECT_TRUE(sheet.Find(renderer->sprite)) << "no picture " << renderer->sprite;
        for (const auto* particles : layout->AllBelow<engine::Particles>(true))
            EXPECT_TRUE(sheet.Find(particles->sprite)) << "no picture " << particles->sprite;
        for (const engine::Label* label : layout->AllBelow<engine::Label>(true))
            EXPECT_TRUE(sheet.FindLook(label->look())) << "no look " << label->look();
        // A button without a sound needs nothing. One with a sound also needs a UISoundHelper on
        // the same node, since that is what keeps clicks silent while sounds are switched off.
        for (const engine::Button* button : layout->AllBelow<engine::Button>(true)) {
            if (button->sound.empty()) continue;
            EXPECT_TRUE(engine::HasAsset(button->sound)) << "no sound " << button->sound;
            EXPECT_TRUE(button->node()->Get<UISoundHelper>())
                << button->node()->name() << " clicks with sounds switched off";
        }
    }
}

// Game code waits until a clip calls it: without the mark a window would hang.
TEST_F(Content, ClipsCallWhoeverWaitsForThem) {
    // Each pair is a clip and the operation it has to call. "turnaround" stands here twice because
    // two separate calls are expected from it.
    const std::pair<const char*, const char*> calls[] = {
        {"intro", "LoginCharacterInAnimFinished"},
        {"WindowUIAnim", "AnimationCallback"},
        {"unlock", "unlocked"},
        {"turnaround", "PlayCardFront"},
        {"turnaround", "RotateFinished"},
        {"fadeout", "fadedoutFinished"},
        {"fadein", "fadedinFinished"},
        {"cardslider", "cardsliderFinished"},
        {"UI_EFF_JinBiaoSai_DunPai", "ShieldAnimaCallback"},
        {"pic_out", "OnPicFall"},
        {"begcardout", "AnimationFinishedCallback"},
    };
    // Only an animator on the component's own node counts. The name in a mark may have something
    // in front of the operation, hence the comparison of endings; the clip's name must match in
    // full.
    const auto calledBy = [](const engine::Node* node, const std::string& state, const std::string& operation) {
        const auto* animator = node->Get<engine::Animator>();
        if (!animator) return false;
        for (const engine::ClipState& clip : animator->clips())
            for (const engine::ClipMark& mark : clip.marks)
                if (clip.name == state && mark.operation.ends_with(operation)) return true;
        return false;
    };
    int found = 0;
    std::vector<engine::LayoutProblem> problems;
    for (const std::string& file : Layouts()) {
        const auto layout = engine::ReadLayout(file, problems);
        if (!layout) continue;
        // Components are asked for an operation by name, whatever their type. One that has
        // RotateFinished, for example, needs a "turnaround" clip beside it with a mark that calls
        // it, so a new window with a known operation is checked without a change here.
        for (const engine::Component* component : layout->AllBelow<engine::Component>(true))
            for (const auto& [state, operation] : calls)
                if (component->Operation(operation)) {
                    ++found;
                    EXPECT_TRUE(calledBy(component->node(), state, operation))
                        << file << ": " << state << " does not call " << operation;
                }
    }
    // Keeps the test from passing idly: if the operations were renamed, nothing would match and
    // nothing would be checked.
    EXPECT_GT(found, 0);
}

TEST_F(Content, EveryEffectCanBeShown) {
    StaticDataLoader::LoadAllJson();
    // Effects that stay until someone ends them. The check works both ways: one listed here must
    // not destroy itself, and one that is not listed must. A new lasting effect therefore has to
    // be added.
    const std::set<std::string> lasting{"1028",     "1218",    "SkillRange", "Burn",    "Slow",
                                        "Stun",     "Shield",  "Haste",      "Silence", "Charm",
                                        "AuraRing", "KeyBeam", "MasterBeam", "BearHug"};
    // Effects that show a number and so need a label below them. The last id comes from the
    // constants, which is why the tables are loaded first.
    const std::set<std::string> numbers{"1116", "1214", "1215", "1247", SDConstant::GetValue("GoldNumEffect")};
    for (const SDEffect& row : SDEffect::GetDataList()) {
        SCOPED_TRACE(row.Id);
        const auto effect = ZQLoader::Load(Constant::EFFECT_PATH + row.EffectPath);
        const auto* helper = effect ? effect->Get<EffectHelper>() : nullptr;
        // Ends the test at the first effect without a helper, because the lines below read from
        // it.
        ASSERT_TRUE(helper);
        EXPECT_EQ(helper->autoDestroy, !lasting.contains(row.Id));
        EXPECT_GT(helper->existTime, 0);
        EXPECT_TRUE(!numbers.contains(row.Id) || effect->Below<engine::Label>());
    }
    for (const char* icon : {"UI_FX_HuoDeJinBi_002", "UI_FX_HuoDeZuanShi_002"}) {
        const auto made = ZQLoader::Load(Str(Constant::UI_EFFECT_PATH, icon));
        const auto* flying = made ? made->Get<GoldFlyEffect>() : nullptr;
        // Without any golds there would be nothing to fly, so an empty list fails just like a
        // missing effect.
        EXPECT_TRUE(flying && !flying->golds.empty()) << icon;
    }
}

TEST_F(Content, EverySoundCanBeHeard) {
    StaticDataLoader::LoadAllJson();
    for (const SDAudioResource& row : SDAudioResource::GetDataList()) {
        const engine::Node* holder = ZQLoader::Instantiate(Constant::AUDIO_PATH + row.EffectPath);
        const auto* sound = holder ? holder->Get<engine::SoundSource>() : nullptr;
        // The checks run from the holder to its source to its clip, so a gap anywhere gives a
        // failure with the row's id and not a crash. A clip of length 0 counts as silent.
        EXPECT_TRUE(sound && sound->clip() && sound->clip()->length > 0) << row.Id;
    }
}

// "```xml FILE" begins an example out of that file, and "…" stands for lines that are left out.
TEST(Docs, ExamplesStandInTheirFiles) {
    // Lines are trimmed and blank ones dropped, so indentation and spacing may differ between page
    // and file. A file that cannot be read gives no lines, and an example out of it then fails at
    // its first line.
    const auto linesOf = [](const std::filesystem::path& file) {
        std::vector<std::string> lines;
        const std::string text = ReadWholeFile(file).value_or("");
        for (const std::string_view line : Split(text, "\n"))
            if (!Trimmed(line).empty()) lines.emplace_back(Trimmed(line));
        return lines;
    };
    for (const auto& page : std::filesystem::directory_iterator(SOURCE_DIR "/docs")) {
        if (page.path().extension() != ".md") continue;
        std::vector<std::string> source;
        // Points into source and is worthless once source is replaced, so the two are set together
        // below.
        auto next = source.cbegin();
        bool inside = false, leftOut = false;
        for (const std::string& line : linesOf(page.path())) {
            if (line.starts_with("```")) {
                // An opening fence turns both flags on and a bare closing one turns both off. With
                // leftOut on from the start, an example may begin anywhere in its file. Since the
                // name follows the first space, a block that names no file finds no lines and
                // fails.
                inside = leftOut = line != "```";
                source = linesOf(Str(SOURCE_DIR "/", line.substr(line.find(' ') + 1)));
                next = source.cbegin();
            } else if (inside && line == "…") {
                leftOut = true;
            } else if (inside) {
                // After a gap the search runs forward from the current place, otherwise the very
                // next line must match. For a file of a, b, c, d the example "a … d" holds, but "a
                // d" fails, because b is expected after a.
                if (std::exchange(leftOut, false)) next = std::find(next, source.cend(), line);
                // The end is tested first, as there is no line to read there.
                ASSERT_TRUE(next != source.cend() && *next == line) << page.path() << ": " << line;
                ++next;
            }
        }
    }
}

}  // namespace
}  // namespace ZQ
