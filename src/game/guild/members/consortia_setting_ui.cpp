#include "game/guild/members/consortia_setting_ui.h"

#include <utility>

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
    const MyConsortiaData& guild = *Consortia().consortiaModel.myConsortiaData;
    if (std::exchange(_consortiaID, guild.consortiaID) != guild.consortiaID)
        limits->Choose(guild.joinLimit, guild.requestIntergration);
    announceInput->value(guild.announce);
    nameLabel->text(guild.name);
    SetPortraitSprite(guild.portrait);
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
    const bool isUnchanged = announceInput->value() == guild.announce && limits->joinType() == guild.joinLimit &&
                             limits->requestIntegral() == guild.requestIntergration && portrait == guild.portrait;
    if (!isUnchanged)
        return Consortia().SendSetMyConsortiaConfig(announceInput->value(), portrait, limits->joinType(),
                                                    limits->requestIntegral());
    NoteController::ShowNote(Constant::SET_CONSORTIA_CONFIG_SUCCESS);
    OnCloseClick();
}

}  // namespace ZQ
