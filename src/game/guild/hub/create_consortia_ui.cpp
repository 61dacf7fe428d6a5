#include "game/guild/hub/create_consortia_ui.h"

#include "data/tables/guild.h"
#include "game/account/accout.h"
#include "game/core/widgets/price_label.h"
#include "game/guild/consortia_helpers.h"
#include "game/guild/hub/join_limit_choice.h"
#include "game/social/non_printable_char_checker.h"

namespace ZQ {
namespace {

constexpr int shortestName = 2, longestName = 9;
constexpr const char* badCharacters = "IDS_User_RegError";

bool IsDigit(char32_t c) { return c >= U'0' && c <= U'9'; }
bool IsLetter(char32_t c) { return (c >= U'a' && c <= U'z') || (c >= U'A' && c <= U'Z') || (c >= U'一' && c <= U'龥'); }

}  // namespace

const char* CreateConsortiaUI::FaultOfName(std::string_view name) {
    const int length = Utf16Length(name);
    if (length < shortestName || length > longestName) return Constant::CONSORTIA_NAME_LENGTH;
    if (NonPrintableCharChecker::CheckIfHasNonPrintableChar(name)) return badCharacters;
    bool hasLetter = false;
    for (std::size_t at = 0; at < name.size();) {
        const char32_t character = NextCharacter(name, at);
        if (!IsLetter(character) && !IsDigit(character)) return badCharacters;
        hasLetter |= IsLetter(character);
    }
    return hasLetter ? nullptr : badCharacters;  // digits alone would be searched for as a guild's number
}

void CreateConsortiaUI::Created() {
    changePortraitBtn->clicked.Add(this, &CreateConsortiaUI::OnChangePortraitClick);
    createConsortiaBtn->clicked.Add(this, &CreateConsortiaUI::OnCreateClick);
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
        if (panel) panel->SetPortraitSprite(logo);
    });
}

const char* CreateConsortiaUI::Fault() const {
    if (IsBlank(*conNameInput)) return "IDS_Input_Consortia_Name";
    if (IsBlank(*announceInput)) return "IDS_Input_Consortia_Announce";
    if (!Accout::CheckIsGoldEnough(costGold)) return "IDS_Common_UserGoldNotEnough";
    return FaultOfName(conNameInput->value());
}

void CreateConsortiaUI::OnCreateClick() {
    if (const char* fault = Fault()) return NoteController::ShowNote(fault);
    const auto created = [panel = engine::Ref(this), cost = costGold] {
        Consortia().RefreshGold(cost);
        if (!panel) return;
        panel->conNameInput->value("");
        panel->announceInput->value("");
    };
    Consortia().SendCreateConsortia(conNameInput->value(), announceInput->value(), portrait, limits->joinType(),
                                    limits->requestIntegral(), created);
}

}  // namespace ZQ
