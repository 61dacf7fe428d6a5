#pragma once
#include <functional>
#include <vector>

#include "game/activities/tavern/tavern_model.h"
#include "game/core/ui/awaited_opening.h"
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class TavernUI;

// The tavern's free, timed recruits: a wine is drunk, and a box of cards opens.
class TavernController : public BaseUIController {
public:
    static inline std::shared_ptr<TavernController> instance;

    void RequestFirstData() override { GetDataFromServer(); }
    bool inited() const override { return _inited; }
    void SetInited() { _inited = true; }
    void Clear(bool clearInstance) override;

    TavernModel& tavernModel() { return _tavernModel; }
    bool GetDataSucceed() const { return _tavernModel.getDataSucceed(); }
    bool canDrink() const { return _tavernModel.normalWine.canDrink() || _tavernModel.rareWine.canDrink(); }
    std::vector<const TavernWine*> GetCountdownTavernWines() const;  // that have recruits left, the normal one first

    void GetDataFromServer() { GetTavernList(); }
    void GetTavernList() { _tavernModel.GetTavernList(); }
    void OnTavernListCallback(const NetworkMsgResponse& response);
    void Drink(TavernWineType wineType) { _tavernModel.Drink(wineType); }
    void ShowBoxOpeningPanel(const DrinkServerModel& result);

    // `then` gets the tavern's window, if this opening succeeds.
    void AttemptOpenTravenUI(UIBaseWindow* lastWindow, std::function<void(UIBaseWindow*)> then);
    void OpenTravenUI();
    void Refresh();

private:
    TavernModel _tavernModel{*this};
    engine::Ref<TavernUI> _tavernUI;
    AwaitedOpening _opening;
    std::function<void(UIBaseWindow*)> _then;
    bool _inited = false;
};

}  // namespace ZQ
