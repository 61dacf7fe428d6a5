#pragma once

namespace engine {
class Button;
}

namespace ZQ {

class UIBaseWindow;

// The two buttons of style="balances to raise" open the shop on their tabs, and it returns to this window.
void LeadToShop(UIBaseWindow* window, engine::Button* goldBtn, engine::Button* diamondBtn);

}  // namespace ZQ
