#pragma once
#include <functional>
#include <string>

#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class TrainingUI;

// The numbered training battles that the academy has replaced. Only the developer panel leads to them.
class TrainingController : public BaseUIController {
public:
    static inline std::shared_ptr<TrainingController> instance;

    // Of the chosen training: its rows of SDBattleGuideIndex and SDBattle.
    const std::string& battleGuideIndex() const { return _battleGuideIndex; }
    const std::string& battleGameType() const { return _battleGameType; }

    void OpenTrainingUI(UIBaseWindow* lastWindow);
    void OnTrainingModelClick(const std::string& trainingIndex, const std::string& battleID);
    void OnTrainingBtnClick(std::function<void()> callback);  // first ends the guide's step that led here
    void Clear(bool clearInstance) override;

private:
    static bool CheckGuideMatchTraining();
    static void EnterGuideBattle();

    engine::Ref<TrainingUI> _trainingUI;
    std::string _battleGuideIndex, _battleGameType;
};

}  // namespace ZQ
