/*
 * Fills the memory with models of one card and shows how much is in use. Started loads the tables
 * and makes the character pool and the mesh helper, on which Spawn relies. Draw edits the card and
 * the number, and Spawn swaps the previous models for new ones.
 */
#include "game/core/developer/memory_test.h"

#include "base/log.h"
#include "data/constant.h"
#include "data/static_data_loader.h"
#include "data/tables/cards.h"
#include "engine/developer.h"
#include "game/core/device/memory_helper.h"
#include "game/core/device/mesh_combine_helper.h"
#include "game/core/pool/pool_mgr.h"

namespace ZQ {

namespace Developer = engine::Developer;

void MemoryTest::Created() {
    Developer::Panel(this, [this] { Draw(); });
}

void MemoryTest::Started() {
    StaticDataLoader::LoadAllJson();
    PoolMgr::Create().CreatePool(Constant::CHARACTER_POOL, 0);
    MeshCombineHelper::Create();
}

void MemoryTest::Draw() {
    Developer::Text(Str(static_cast<int>(MemoryHelper::GetProfilerMemory()), " MiB in use, left ",
                        MemoryHelper::GetLeftMemory(), ", low at ", MemoryHelper::GetThresold()));
    _cardID = Developer::Field("card", _cardID);
    _num = Developer::Field("number", _num);
    // From 1001 this goes to 1002; a card that is not a number counts as 0 and becomes 1.
    if (Developer::Button("Add")) _cardID = Str(ParseNumber<int>(_cardID).value_or(0) + 1);
    if (Developer::Button("Spawn")) Spawn();
    if (Developer::Button("GC")) {
        EngineLog("Receieve Memory warning from ios");
        if (PoolMgr::instance) PoolMgr::instance->GC();
    }
}

void MemoryTest::Spawn() {
    if (!PoolMgr::instance) return;
    // The list is emptied before the loop, so no model is handed back twice, and it stays empty if
    // the card turns out to be unknown.
    for (const auto& model : std::exchange(_modelsList, {}))
        PoolMgr::instance->Despawn(model, Constant::CHARACTER_POOL, true);
    const SDHeroCard* card = SDHeroCard::GetElement(_cardID);
    if (!card) return;
    for (int i = 0; i < ParseNumber<int>(_num).value_or(0); ++i) {
        engine::Node* model =
            PoolMgr::instance->Spawn(Constant::CHARACTER_PATH + card->PrefabName, Constant::CHARACTER_POOL);
        // The models made so far are in the list already, so the next Spawn hands them back.
        if (!model) return;
        // A model from the pool may still have its combined renderer, and CombineMesh would add a
        // second one.
        if (MeshCombineHelper::instance && !card->AvatorConfig.empty() && !model->Get<engine::SkinnedMeshRenderer>())
            MeshCombineHelper::instance->CombineMesh(model, Constant::AvatorConfig + card->AvatorConfig);
        _modelsList.emplace_back(model);
    }
}

}  // namespace ZQ
