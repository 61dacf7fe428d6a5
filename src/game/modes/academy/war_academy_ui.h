#pragma once
#include <string>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class WarAcademyController;
struct WarChapterData;

// The academy, a chapter at a time: the map of its stages, its stars, and what it waits for while it is locked.
class WarAcademyUI : public UIBaseWindow {
public:
    static constexpr const char* AWRACADEMY_PREFAB_NAME = "TrainingPanel_New";

    void Init(WarAcademyController* controller);  // opens on the chapter that the player is at
    void RefreshUI() override;                    // the chapter that it shows

protected:
    void Created() override;

private:
    void OnBtnClick();
    void TurnTo(int chapter);
    void GoToLadder();
    void ShowLock();
    void ShowMap(const WarChapterData& chapter);
    void ShowStars(const WarChapterData& chapter);

    engine::Ref<engine::Button> backBtn, helpBtn, leftBtn, rightBtn, goBattleBtn, getStarAwardBtn;
    engine::Ref<engine::Node> maskObj, starAwardObj, mapPlace;
    engine::Ref<engine::Sprite> starProcessSprite;
    engine::Ref<engine::Label> totalStarsLabel, limitStarsLabel, chapterLabel, lockLabel;
    std::string _defaultLockStr;  // with a place for the grade
    engine::Ref<engine::Node> _chapterObj;
    WarAcademyController* _controller = nullptr;
    int _currentChapterID = -1, _mappedChapter = -1;

    BOOST_DESCRIBE_CLASS(WarAcademyUI, (UIBaseWindow), (), (),
                         (backBtn, helpBtn, leftBtn, rightBtn, goBattleBtn, getStarAwardBtn, maskObj, starAwardObj,
                          mapPlace, starProcessSprite, totalStarsLabel, limitStarsLabel, chapterLabel, lockLabel))
};

}  // namespace ZQ
