/*
 * Edits the player's own guild and sends the new settings. ShowConsortiaDefaultUI fills the fields
 * and keeps a copy in filled; RefreshUI compares against this copy to tell the player's edits from
 * old values. Both, and saving too, need myConsortiaData to be set.
 */
#include "game/guild/members/consortia_setting_ui.h"

#include "game/guild/consortia_helpers.h"
#include "game/guild/hub/join_limit_choice.h"

namespace ZQ {

void ConsortiaSettingUI::Created() {
    Init();
    changeBtn->clicked.Add(this, &ConsortiaSettingUI::OnChangeClick);
    saveBtn->clicked.Add(this, &ConsortiaSettingUI::OnSaveBtnClick);
    closeBtn->clicked.Add(this, &ConsortiaSettingUI::OnCloseClick);
}

void ConsortiaSettingUI::ShowConsortiaDefaultUI() {
    filled = *Consortia().consortiaModel.myConsortiaData;
    nameLabel->text(filled.name);
    announceInput->value(filled.announce);
    limits->Choose(filled.joinLimit, filled.requestIntergration);
    SetPortraitSprite(filled.portrait);
}

void ConsortiaSettingUI::RefreshUI() {
    const MyConsortiaData& guild = *Consortia().consortiaModel.myConsortiaData;
    // If the field was filled with "A" and the guild now has "B", an untouched "A" becomes "B",
    // while a typed "C" stays.
    if (announceInput->value() == filled.announce) announceInput->value(guild.announce);
    if (portrait == filled.portrait) SetPortraitSprite(guild.portrait);
    // Both arguments are worked out before Choose moves the indices, so each is judged by the
    // player's present choice.
    limits->Choose(limits->joinType() == filled.joinLimit ? guild.joinLimit : limits->joinType(),
                   limits->requestIntegral() == filled.requestIntergration ? guild.requestIntergration
                                                                           : limits->requestIntegral());
    // Must come last, since the comparisons above need the old copy.
    filled = guild;
}

void ConsortiaSettingUI::SetPortraitSprite(int logo) {
    portrait = logo;
    portraitSprite->spriteName(LogoSprite(logo));
}

void ConsortiaSettingUI::OnChangeClick() {
    Consortia().OpenConsortiaLogoUI(portrait, [window = engine::Ref(this)](int logo) {
        if (window) window->SetPortraitSprite(logo);
    });
}

void ConsortiaSettingUI::OnSaveBtnClick() {
    const MyConsortiaData& guild = *Consortia().consortiaModel.myConsortiaData;
    // Compares with the guild as it is now, not with filled.
    const bool isUnchanged = announceInput->value() == guild.announce && limits->joinType() == guild.joinLimit &&
                             limits->requestIntegral() == guild.requestIntergration && portrait == guild.portrait;
    if (!isUnchanged)
        return Consortia().SendSetMyConsortiaConfig(announceInput->value(), portrait, limits->joinType(),
                                                    limits->requestIntegral());
    // Nothing needs sending, so success is reported at once and the window closes.
    NoteController::ShowNote(Constant::SET_CONSORTIA_CONFIG_SUCCESS);
    OnCloseClick();
}

}  // namespace ZQ
