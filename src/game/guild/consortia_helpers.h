#pragma once
// What the source files of the guild share.

#include "base/text.h"
#include "data/constant.h"
#include "engine/widget.h"
#include "game/core/on_reply.h"
#include "game/core/pool/ui_pool.h"
#include "game/core/ui/ui_manager.h"
#include "game/core/widgets/blank_input.h"
#include "game/guild/consortia_controller.h"
#include "net/messages/guild.h"

namespace ZQ {

// For windows and cells, which the controller outlives.
inline ConsortiaController& Consortia() { return *ConsortiaController::instance; }

inline std::string LogoSprite(int portrait) { return Str(Constant::CONSORTIA_PORTRAIT_SPRITE_NAME, portrait); }

template <class Cell>
Cell* SpawnConsortiaCell(const engine::Component* grid) {
    return UIPool::Spawn<Cell>(Str(Constant::UI_CONSORTIA_PATH, Cell::CELL_NAME), grid);
}

// Opens a window of the guild's folder, or shows the one that is kept; `first` runs on a new one.
template <class Window, class First = void (*)(Window&)>
Window* OpenConsortiaWindow(
    engine::Ref<Window>& kept, First first = [](Window&) {}) {
    const bool isNew = !kept;
    if (UIManager::OpenOrShow(kept, Str(Constant::UI_CONSORTIA_PATH, Window::UI_NAME)) && isNew) first(*kept);
    return kept;
}

}  // namespace ZQ
