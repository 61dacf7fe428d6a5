#pragma once
#include <optional>

#include "game/core/ui/awaited_opening.h"
#include "game/core/ui/base_ui_controller.h"
#include "game/modes/academy/war_academy_model.h"

namespace engine {
class Node;
}

namespace ZQ {

namespace Protocol {
struct AwardReply;
}
class WarAcademyStarAwardUI;
class WarAcademyUI;
class WarCheckInfoUI;

// The war academy: chapters of scripted battles. During a new player's first battle there is none yet.
class WarAcademyController : public BaseUIController {
public:
    static inline std::shared_ptr<WarAcademyController> instance;

    WarAcademyModel* warAcademyModel() { return &_warAcademyModel; }
    // The stage that the player chose, or none.
    const WarStageData* warAcademyData() const { return _warAcademyData ? &*_warAcademyData : nullptr; }

    void RequestFirstData() override;
    bool inited() const override { return _inited; }
    void Clear(bool clearInstance) override;

    void AttempOpenWarAcademyUI(UIBaseWindow* lastWindow);  // once the progress is there
    void OpenWarCheckInfoUI(const WarStageData& stage);
    void OpenWarAcademyStarAwardUI(int chapter);
    void OpenBreakThroughUI();  // a chapter has opened

    void OnTrainBtnClick(const WarStageData& stage);
    void SendGetStarAward(int chapter);

private:
    void OnProgress(const WarAcademyModel::Progress& progress);
    static void TellMainWindow();
    void OnStarAward(const Protocol::AwardReply& reply, int chapter);
    void OpenWarAcademyUI();
    static bool CheckGuideMatchTraining(const WarStageData& stage);
    static void EnterGuideBattle();

    AwaitedOpening _opening;
    bool _inited = false;
    WarAcademyModel _warAcademyModel;
    std::optional<WarStageData> _warAcademyData;
    engine::Ref<WarAcademyUI> _warAcademyUI;
    engine::Ref<WarCheckInfoUI> _warCheckInfoUI;
    engine::Ref<WarAcademyStarAwardUI> _warAcademyStarAwardUI;
    engine::Ref<engine::Node> _unlockEffect;
};

}  // namespace ZQ
