/*
 * Connects the buttons of registered containers to one shared handler and gives the containers the
 * boxes of their seats. OnClick finds the right container by comparing its button with the one
 * being clicked.
 */
#include "game/rewards/boxes/box_ui.h"

#include <algorithm>

#include "base/zq_logger.h"
#include "game/rewards/boxes/box_container.h"
#include "game/rewards/boxes/box_controller.h"

namespace ZQ {

void BoxUI::Destroyed() {
    // A newer BoxUI may have taken over the pointer, and it must stay then.
    if (instance == this) instance = nullptr;
}

void BoxUI::RegisterBoxContainer(BoxContainer* container) {
    // A second registration would add the click handler twice.
    if (std::ranges::find(_boxContainer, container, &engine::Ref<BoxContainer>::get) != _boxContainer.end())
        return ZQLogger::LogError(LogModule::UI, "Aleardy register boxcontainer");
    container->uiButton->clicked.Add(this, &BoxUI::OnClick);
    _boxContainer.emplace_back(container);
}

void BoxUI::OnClick() {
    for (BoxContainer* container : _boxContainer)
        if (container && container->uiButton == engine::Button::current()) return container->OnBoxClick();
}

void BoxUI::ShowBox() {
    const auto& boxes = BoxController::instance;
    for (BoxContainer* container : _boxContainer)
        if (container) container->SetBox(boxes ? boxes->GetBoxBySeat(container->seat) : nullptr);
}

BoxContainer* BoxUI::GetFirstBoxContainer() const {
    // Can be null for a filled list too, as entries of destroyed containers are not removed.
    return _boxContainer.empty() ? nullptr : _boxContainer.front().get();
}

}  // namespace ZQ
