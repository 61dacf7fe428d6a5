#include "game/activities/tavern/tavern_model.h"

#include "net/messages/tavern.h"

namespace ZQ {

TavernModel::TavernModel() : normalWine(TavernWineType::normal), rareWine(TavernWineType::senior) {}

void TavernModel::SetWines(const Wines& list) {
    const auto set = [](TavernWine& wine, const Wines::TavernInfo& info) {
        wine.Init(info.restTime, info.restCount, info.tavernFlag == 1);
        wine.SetTotalCnt(info.totalCount);
    };
    _getDataSucceed = true;
    set(normalWine, list.normalTavern);
    set(rareWine, list.seniorTavern);
}

void TavernModel::SetDrunk(TavernWineType type, const Recruit& recruit) {
    TavernWine& wine = type == TavernWineType::normal ? normalWine : rareWine;
    wine.Init(recruit.restTime, recruit.restCount, false);
}

}  // namespace ZQ
