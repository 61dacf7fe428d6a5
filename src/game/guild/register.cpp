/*
 * Connects the guild code to the rest of the program through one entry point, RegisterGuild. It
 * registers the guild controller, binds three server pushes to handlers, and then registers the
 * component classes of the windows, cells and map tools. The handlers keep no state: each looks up
 * the current controller when a push arrives and passes the news on. Two callbacks given to OnEnd
 * let go of the singletons of the war map.
 */
#include "engine/animation.h"
#include "game/app/start_game.h"
#include "game/cards/cells/upgrade_progress.h"
#include "game/core/ui/controllers.h"
#include "game/guild/battle/consortia_battle_ui.h"
#include "game/guild/battle/consortia_versus_ui.h"
#include "game/guild/battle/friendship_war_cell.h"
#include "game/guild/board/apply_join_cell.h"
#include "game/guild/board/chat_message_cell.h"
#include "game/guild/board/get_more_msg_cell.h"
#include "game/guild/board/message_list_ui.h"
#include "game/guild/board/record_sharing_cell.h"
#include "game/guild/board/systerm_message_cell.h"
#include "game/guild/cards/beg_card_cell.h"
#include "game/guild/cards/beg_card_msg_cell.h"
#include "game/guild/cards/beg_card_ui.h"
#include "game/guild/cards/consortia_recved_card_tips_ui.h"
#include "game/guild/cards/consortia_recved_card_ui_new.h"
#include "game/guild/cards/donate_info_ui.h"
#include "game/guild/consortia_controller.h"
#include "game/guild/hub/add_consortia_ui.h"
#include "game/guild/hub/consortia_detail_ui.h"
#include "game/guild/hub/consortia_logo_ui.h"
#include "game/guild/hub/consortia_recommend_cell.h"
#include "game/guild/hub/consortia_ui.h"
#include "game/guild/hub/create_consortia_ui.h"
#include "game/guild/hub/join_limit_choice.h"
#include "game/guild/hub/touch_away_popup.h"
#include "game/guild/members/consortia_confirm_ui.h"
#include "game/guild/members/consortia_member_cell.h"
#include "game/guild/members/consortia_member_ui.h"
#include "game/guild/members/consortia_setting_ui.h"
#include "game/guild/war/castle_cell.h"
#include "game/guild/war/unio_map_generator.h"
#include "game/guild/war/union_map_editor.h"
#include "game/guild/war/union_war_castle_controller.h"
#include "game/guild/war/union_war_castle_info.h"
#include "game/guild/war/union_war_map_mgr.h"
#include "game/guild/war/union_war_panel.h"
#include "net/messages/guild.h"
#include "net/registry.h"

namespace ZQ {
namespace {

namespace GuildPush = Protocol::ServerPushInterface;

// `instance` is read once into a local, so the test and the call concern the same controller. When
// there is none, the message is dropped; it is not kept for a controller that comes later.
void OnRecvConsortiaMessageHandler(const GuildPush::OnReceiveUnionMsg& push) {
    if (const auto guild = ConsortiaController::instance) guild->RecvConsortiaMessage(push);
}

// The content of the push is not read, its arrival is the whole news, so the parameter has no name
// and the controller gets no argument.
void OnRecvAcceptEnterUnionMsgHandler(const GuildPush::OnAcceptEnterUnion&) {
    if (const auto guild = ConsortiaController::instance) guild->RecvAcceptEnterUnion();
}

void OnRecvKickedFromConsortiaMsgHandler(const GuildPush::OnIsKickedFromUnion&) {
    if (const auto guild = ConsortiaController::instance) guild->RecvKickedFromConsortia();
}

// All three are bound to the scene server's client, and each push type is paired with the handler
// whose parameter has that same type. A new push needs both a handler above and a line here.
void ListenToGuildPushes() {
    constexpr auto scene = PomeloClientType::SceneServer;
    OnPush<GuildPush::OnReceiveUnionMsg>(scene, OnRecvConsortiaMessageHandler);
    OnPush<GuildPush::OnAcceptEnterUnion>(scene, OnRecvAcceptEnterUnionMsgHandler);
    OnPush<GuildPush::OnIsKickedFromUnion>(scene, OnRecvKickedFromConsortiaMsgHandler);
}

}  // namespace

// The handlers bound here test for a missing controller themselves, so a push may arrive before
// one exists.
void RegisterGuild() {
    RegisterController<ConsortiaController>();
    ListenToGuildPushes();
    // From here the calls are grouped like the include folders: hub, members, board, cards,
    // battle, and two calls for the war.
    engine::RegisterComponents<ConsortiaUI, AddConsortiaUI, ConsortiaRecommendCell, ConsortiaDetailUI,
                               CreateConsortiaUI, JoinLimitChoice, ConsortiaLogoUI, ConsortiaLogoCell,
                               TouchAwayPopup>();
    engine::RegisterComponents<ConsortiaMemberUI, ConsortiaMemberCell, ConsortiaSettingUI, ConsortiaPromoteConfirmUI,
                               ConsortiaQuitConfirmUI>();
    engine::RegisterComponents<MessageListUI, ConsortiaMessageGrid, ChatMessageCell, SystermMessageCell, ApplyJoinCell,
                               RecordSharingCell, GetMoreMsgCell>();
    engine::RegisterComponents<BegCardUI, BegCardCell, BegCardMsgCell, DonateInfoUI, ConsortiaRecvedCardTipsUI,
                               ConsortiaRecvedCardUI_New, ConsortiaRecvedCardUI_New_ManyCards,
                               ConsortiaRecvedCardUI_New_CardItemUI, ConsortiaRecvedCardCell_New>();
    engine::RegisterComponents<ConsortiaBattleUI, ConsortiaVersusUI, FriendshipWarCell>();
    engine::RegisterComponents<CastleCell, UnionWarInputMgr, UnionWarPanel, UnionWarCastelDescInMapInfo,
                               UnionWarCastleInfo, UnionWarStrongHoldCell, UnionWarStrongHoldDetail>();
    // The map editor's own classes, kept apart from the war components that the player's map uses.
    engine::RegisterComponents<UnionMapEditor, UnioMapGenerator, UnioMapGround, UnionTowerCellEditorComponent>();
    // Both instances are static shared pointers, which would otherwise hold their objects until
    // static destruction. Resetting them does no harm if no war map was ever opened, since they
    // are then null already.
    OnEnd([] { UnionWarMapMgr::instance = nullptr; });
    OnEnd([] { UnionWarCastleController::instance = nullptr; });
}

}  // namespace ZQ
