#pragma once
// A headless game without its start-up: the kept UI root, the host of routines, all windows of content/ and their
// texts.

#include <gmock/gmock.h>

#include "data/ids_helper.h"
#include "data/static_data_loader.h"
#include "data/tables/general.h"
#include "engine/screen.h"
#include "game/app/coroutine_helper.h"
#include "game/core/register.h"
#include "game/core/ui/ui_manager.h"
#include "game/core/ui/ui_root_manager.h"
#include "source_content.h"
#include "temp_home.h"

namespace ZQ {

class GameScreen : public engine::Screen {
protected:
    GameScreen() {
        RegisterGame();
        if (SDText::GetDataList().empty()) StaticDataLoader::LoadAllJson();
        root->Add<UIRootManager>();
        root->KeepAcrossScenes();
        engine::Node::Create("host")->Add<CoroutineHelper>();
        Frame();
    }

    static void Wait(float seconds) {
        for (int frame = 0; frame < static_cast<int>(seconds * 50 + 0.5f); ++frame) Frame();
    }
    using engine::Screen::Tap;
    // A finger taps the middle of the widget.
    static void Tap(const engine::Component* widget) {
        const engine::Node* node = widget->node();
        engine::Screen::Tap(engine::Vec2(node->matrix()[3]) / 0.0026f);
    }
    // A button, toggle or label of the window, by its node's name.
    template <class Widget>
    static Widget* Find(const engine::Node* window, std::string_view name) {
        for (Widget* widget : window->AllBelow<Widget>(true))
            if (widget->node()->name() == name) return widget;
        ADD_FAILURE() << window->name() << " has no " << name;
        return nullptr;
    }
    static void Tap(const engine::Node* window, std::string_view button) {
        if (const auto* found = Find<engine::Button>(window, button)) Tap(found);
    }
    static std::string TextOf(const engine::Node* window, std::string_view label) {
        const auto* found = Find<engine::Label>(window, label);
        return found ? found->text() : "";
    }

    TempHome home;
    SourceContent content;
};

}  // namespace ZQ
