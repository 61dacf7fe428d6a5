/*
 * Turns the type of a tutorial step into a new step object, handed back through the base class so
 * that the caller can run any step the same way. The object starts without parameters from here.
 * Each call makes a fresh one, so flags such as a click already seen or a stop never carry over
 * from an earlier run of the same type.
 */
#include "game/guide/steps/make_step.h"

#include "game/guide/steps/battle_steps.h"
#include "game/guide/steps/camera_steps.h"
#include "game/guide/steps/pointing_steps.h"
#include "game/guide/steps/telling_steps.h"

namespace ZQ::GuideSteps {

// Steps that wait pass shared pointers to themselves to their coroutines, so they have to be owned
// by a shared_ptr from the start and must not be made on the stack.
std::shared_ptr<GuideAction> MakeStep(GuideType type) {
    using std::make_shared;
    // clang-format off
    switch (type) {
        // There is no default label, so a compiler with switch warnings on can point out a new
        // type that has no case here.
        case GuideType::AutoMoveCamera:        return make_shared<AutoMoveCamera>();
        case GuideType::MoveCameraGuide:       return make_shared<MoveCameraGuide>();
        case GuideType::ShowDialogue:          return make_shared<ShowDialogue>();
        case GuideType::AddGold:               return make_shared<AddGold>();
        case GuideType::ClickBtnGuide:         return make_shared<ClickBtnGuide>();
        case GuideType::SelectSubstrateGuide:  return make_shared<SelectSubstrateGuide>();
        case GuideType::DisableBtnGuide:       return make_shared<DisableBtnGuide>();
        case GuideType::DisableAction:         return make_shared<DisableAction>();
        case GuideType::MoveCameraToFront:     return make_shared<MoveCameraToFront>();
        case GuideType::DragCard:              return make_shared<DragCard>();
        case GuideType::ClickHomeBaseAction:   return make_shared<ClickHomeBaseAction>();
        case GuideType::HideBtn:               return make_shared<HideBtn>();
        case GuideType::ShowBtn:               return make_shared<ShowBtn>();
        case GuideType::ShowTips:              return make_shared<ShowTips>();
        case GuideType::HideTips:              return make_shared<HideTips>();
        case GuideType::ShowTextures:          return make_shared<ShowTextures>();
        case GuideType::HideTextures:          return make_shared<HideTextures>();
        case GuideType::ShowWindows:           return make_shared<ShowWindows>();
        case GuideType::DelayFrame:            return make_shared<DelayFrame>();
        case GuideType::CreateCharacter:       return make_shared<CreateCharacter>();
        case GuideType::ShowAutoDialogue:      return make_shared<ShowAutoDialogue>();
        case GuideType::ShowCharacterHelpTips: return make_shared<ShowCharacterHelpTips>();
        case GuideType::PlayCrystalEffect:     return make_shared<PlayCrystalEffect>();
        case GuideType::ShowGuider:            return make_shared<ShowGuider>();
        case GuideType::ShowCharacterDisplay:  return make_shared<ShowCharacterDisplay>();
        case GuideType::BackToBattleUI:        return make_shared<BackToBattleUI>();
        // Listed so that the switch names them too. They leave by the break and reach the null
        // return, as would a number outside the enum, so callers must test the result before using
        // it.
        case GuideType::RushGuide:
        case GuideType::HideWindows:           break;
    }
    // clang-format on
    return nullptr;
}

}  // namespace ZQ::GuideSteps
