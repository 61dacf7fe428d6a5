/*
 * Declares the tavern's data: two wines and the requests that update them, with replies going on
 * to the controller.
 */
#pragma once
#include "base/listener.h"
#include "game/activities/tavern/tavern_wine.h"

namespace ZQ {

class TavernController;
struct DrinkServerModel;
namespace Protocol::ServerResponseInterFace::SceneConnector::TavernHandler {
struct GetList;
struct Recruit;
}  // namespace Protocol::ServerResponseInterFace::SceneConnector::TavernHandler

class TavernModel : public Listener {
public:
    using Wines = Protocol::ServerResponseInterFace::SceneConnector::TavernHandler::GetList;
    using Recruit = Protocol::ServerResponseInterFace::SceneConnector::TavernHandler::Recruit;

    explicit TavernModel(TavernController& controller);

    // Neither can be copied, so the window works with pointers to these very objects.
    TavernWine normalWine, rareWine;

    void GetTavernList();
    void Drink(TavernWineType tavernWineType);
    bool getDataSucceed() const { return _getDataSucceed; }

private:
    void OnGetTavernList(const Wines& reply);
    void OnDrink(TavernWineType tavernWineType, const Recruit& reply);
    void ShowDrinkResult(const DrinkServerModel& result);

    // The controller holds this model as a member, so the reference stays valid.
    TavernController& _controller;
    // Once true it stays true, even if a later list is refused.
    bool _getDataSucceed = false;
};

}  // namespace ZQ
