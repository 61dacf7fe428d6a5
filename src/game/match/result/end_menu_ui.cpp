/*
 * Fills the end menu with what a stage brought and leads on when the player confirms. Created
 * hides the gold and all stars, then Init stores the result and the end window and refreshes the
 * display. Confirming either ends the game through GameMgr or, if there are new cards, destroys
 * the end window and opens the card display.
 */
#include "game/match/result/end_menu_ui.h"

#include "base/text.h"
#include "game/app/coroutine_helper.h"
#include "game/match/game_mgr.h"
#include "game/match/result/get_new_card_ui.h"

namespace ZQ {

void EndMenuUI::Created() {
    confirm->clicked.Add(this, &EndMenuUI::OnConfirmBtnClick);
    goldSprite->active(false);
    for (const auto& star : starList) {
        star->node()->active(false);
        star->enabled(false);
    }
    for (const auto& star : grayStarList) star->active(false);
}

void EndMenuUI::Init(const GameResultModel& result, engine::Node* parent) {
    _result = result;
    _parent = parent;
    Refresh();
}

void EndMenuUI::Refresh() {
    const auto show = [](engine::Node& picture, engine::Label& label, int amount) {
        picture.active(amount > 0);
        label.text(Str(amount));
    };
    show(*goldSprite, *gold, _result.gold);
    show(*diamondSprite, *diamond, _result.diamond);
    show(*timeKeysSprite, *timeKeys, _result.timeKeys);
    grid->Reposition();
    noAwardNote->active(_result.gold < 1 && _result.diamond < 1 && _result.timeKeys < 1);
    starObj->active(_result.chapter != 0);
    if (_result.chapter != 0) CoroutineHelper::StartCoroutineBehaviour(ShowStars(this));
    firstClearanceTips->node()->active(_result.isFirstClearance);
}

// Holds the menu by Ref and tests it before each star, because the menu may be destroyed during a
// wait. With 2 stars out of 3, the first two light up 0.3 seconds apart and the third gets its
// grey picture.
engine::Routine EndMenuUI::ShowStars(engine::Ref<EndMenuUI> menu) {
    for (int i = 0; menu && i < std::ssize(menu->starList); ++i) {
        if (i >= menu->_result.stars) {
            menu->grayStarList[i]->active(true);
            continue;
        }
        menu->starList[i]->node()->active(true);
        menu->starList[i]->enabled(true);
        co_await engine::Seconds{0.3f};
    }
}

void EndMenuUI::OnConfirmBtnClick() {
    if (_result.cardsCid.empty()) return GameMgr::Instance->OnGameEndBtnClick();
    engine::Node::Destroy(_parent);
    GetNewCardUI::Open(_result.cardsCid);
}

}  // namespace ZQ
