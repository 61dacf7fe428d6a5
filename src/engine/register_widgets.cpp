/*
 * Registers the widget components, then ties element names to the components that make them up.
 */
#include "engine/collider.h"
#include "engine/lists.h"
#include "engine/node.h"
#include "engine/steps.h"

namespace engine {

void RegisterWidgets() {
    RegisterComponents<UIRoot, Widget, Label, Sprite, TextureWidget, Button, Toggle, Slider, ScrollBar, InputField,
                       PopupList, Panel, ScrollView, Grid, Table, DragItem, BoxCollider>();

    // Components are named by strings here, so renaming a class means changing them as well; the
    // compiler does not notice a mismatch.
    RegisterElement("window", {"Panel"});
    RegisterElement("widget", {"Widget"});
    RegisterElement("label", {"Label"});
    RegisterElement("sprite", {"Sprite"});
    RegisterElement("texture", {"TextureWidget"});
    RegisterElement("button", {"Sprite", "BoxCollider", "Button"});
    // Carries a Button as well: a tap clicks it first, and the toggle flips only if it is enabled.
    RegisterElement("toggle", {"Sprite", "BoxCollider", "Button", "Toggle"});
    RegisterElement("slider", {"Sprite", "BoxCollider", "Slider"});
    // Has no BoxCollider, unlike the slider, so the search under the finger does not find it.
    RegisterElement("bar", {"Sprite", "Slider"});
    RegisterElement("scrollbar", {"Sprite", "BoxCollider", "ScrollBar"});
    RegisterElement("input", {"Sprite", "BoxCollider", "InputField"});
    RegisterElement("popup", {"Sprite", "BoxCollider", "Button", "PopupList"});
    RegisterElement("scroll", {"Panel", "BoxCollider", "ScrollView"});
    RegisterElement("grid", {"Grid"});
    RegisterElement("table", {"Table"});
    // These bring no components of their own.
    for (const char* arranged : {"row", "column", "cells"}) RegisterElement(arranged, {});
}

}  // namespace engine
