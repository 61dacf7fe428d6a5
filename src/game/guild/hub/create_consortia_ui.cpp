/*
 * Founds a guild from a name, an announcement, a portrait and joining terms. Created reads the
 * price, Fault checks the input, and OnCreateClick sends the request only if no fault is found.
 * The fields are emptied by the callback, so the input survives until then.
 */
#include "game/guild/hub/create_consortia_ui.h"

#include "base/names.h"
#include "data/tables/guild.h"
#include "game/account/accout.h"
#include "game/core/widgets/price_label.h"
#include "game/guild/consortia_helpers.h"
#include "game/guild/hub/join_limit_choice.h"

namespace ZQ {

const char* CreateConsortiaUI::FaultOfName(std::string_view name) {
    // IsName decides first; the length check only picks which message a bad name gets.
    if (IsName(name, longestGuildName)) return nullptr;
    return HasNameLength(name, longestGuildName) ? Constant::REGISTER_ERROR : Constant::CONSORTIA_NAME_LENGTH;
}

void CreateConsortiaUI::Created() {
    changePortraitBtn->clicked.Add(this, &CreateConsortiaUI::OnChangePortraitClick);
    createConsortiaBtn->clicked.Add(this, &CreateConsortiaUI::OnCreateClick);
    // Without the row the cost stays 0.
    if (const SDUnion* row = SDUnion::GetElement("1")) costGold = row->CreateCostGold;
    Accout::OnGoldChanged.Add(this, [this] { ShowCost(); });
    ShowCost();
}

void CreateConsortiaUI::ShowCost() { PriceLabel::ShowGold(costGoldLabel, costGold); }

void CreateConsortiaUI::SetPortraitSprite(int logo) {
    portrait = logo;
    portraitSprite->spriteName(LogoSprite(logo));
}

void CreateConsortiaUI::OnChangePortraitClick() {
    Consortia().OpenConsortiaLogoUI(1, [panel = engine::Ref(this)](int logo) {
        // The panel may be gone by the time a portrait is confirmed.
        if (panel) panel->SetPortraitSprite(logo);
    });
}

// Gives the first fault only: a blank name is reported before missing gold.
const char* CreateConsortiaUI::Fault() const {
    if (IsBlank(*conNameInput)) return "IDS_Input_Consortia_Name";
    if (IsBlank(*announceInput)) return "IDS_Input_Consortia_Announce";
    if (!Accout::CheckIsGoldEnough(costGold)) return "IDS_Common_UserGoldNotEnough";
    return FaultOfName(conNameInput->value());
}

void CreateConsortiaUI::OnCreateClick() {
    if (const char* fault = Fault()) return NoteController::ShowNote(fault);
    const auto created = [panel = engine::Ref(this), cost = costGold] {
        // Comes before the panel check, as the gold must be refreshed even if the panel is gone;
        // cost is captured by value for that.
        Consortia().RefreshGold(cost);
        if (!panel) return;
        panel->conNameInput->value("");
        panel->announceInput->value("");
    };
    Consortia().SendCreateConsortia(conNameInput->value(), announceInput->value(), portrait, limits->joinType(),
                                    limits->requestIntegral(), created);
}

}  // namespace ZQ
