/*
 * Declares a window that reports the chosen count through a callback and knows nothing of what is
 * spent. The opener calls Init and sets the action before the player can confirm.
 */
#pragma once
#include <functional>
#include <string>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// Asks how many of a prop are to be spent. Every opening makes a new one.
class UseItemUI : public UIBaseWindow {
public:
    static constexpr const char* PATH = "Prefab/UI/BoxUI/UseTimeKeyWindow";

    void Init(const std::string& iconName, int maxCanUseNum, const std::string& titleStr, int ownNum);
    void SetConifirmAction(std::function<void(int)> action) { _confirmNum = std::move(action); }
    // Called after Init, this replaces the limit worked out there; called before, Init overwrites
    // it.
    void SetMaxNum(int maxNum) { _maxNum = maxNum; }

protected:
    void Created() override;

private:
    void Choose(int count);
    void OnConfrim();

    engine::Ref<engine::Button> confirm, close, sub, add, max;
    engine::Ref<engine::Label> num, ownLabel, title;
    engine::Ref<engine::Sprite> icon;
    int _useCnt = 1, _maxNum = 1;
    // Runs before the window starts to close, with the count as its argument.
    std::function<void(int)> _confirmNum;

    BOOST_DESCRIBE_CLASS(UseItemUI, (UIBaseWindow), (), (), (confirm, close, sub, add, max, num, ownLabel, title, icon))
};

}  // namespace ZQ
