/*
 * Offers typed functions that fill a request struct and pass it on with a callback. The template
 * Send finds the route by the request's type and hands request and reply as untyped pointers to
 * the plain Send, then casts the reply back for the caller. Extra arguments are kept and returned
 * with the reply. A failed transport also reaches the callback, as a reply with code 404, so
 * callers check code before they use other members.
 */
#pragma once
// One sender for each route that travels over HTTP.

#include <functional>
#include <string>
#include <type_traits>

#include "data/constant.h"
#include "net/http/http_messages.h"
#include "net/net_host.h"
#include "net/registry.h"

namespace ZQ::HttpMsgSender {

// Posts a request's JSON. The callback gets the reply's; where the transport fails, that of a reply with code 404.
void DoSend(const std::string& route, const std::string& json, std::function<void(const std::string& reply)> callback,
            bool openWaitMsg);

// Lets a request fail without sending it: the callback gets code 404, the player the error box.
void Test404(const std::function<void(const std::string& reply)>& callback);

// The request must be of the type that the route describes, since the pointer carries no type to
// check. It is written to JSON before the call returns, so a temporary will do.
void Send(const Route& route, const void* request, std::function<void(const void* reply)> callback);

// The callback's type for a request: its reply, followed by the values that the caller gave along.
template <class Request, class... Kept>
using ReplyTo = std::function<void(const typename Request::Reply&, Kept...)>;

// The type_identity_t keeps the callback out of template deduction, so a lambda can be passed and
// converts to the std::function. Request and Kept are deduced from the other arguments.
template <class Request, class... Kept>
void Send(const Request& request, const std::type_identity_t<ReplyTo<Request, Kept...>>& callback, Kept... kept) {
    // Callback and kept values are copied into the closure, because the reply arrives after this
    // function has returned.
    Send(RouteOf<Request>(), &request, [callback, kept...](const void* reply) {
        // The cast is right because route and Reply both come from the same Request. An empty
        // callback is allowed; the reply is then dropped.
        if (callback) callback(*static_cast<const typename Request::Reply*>(reply), kept...);
    });
}

using namespace Protocol::HTTPRequest;

// The two versions are filled in here, so callers do not pass them.
inline void SendRegister(const std::string& username, const std::string& password, const std::string& region,
                         const std::string& cFrom, bool /*isGuest*/, const ReplyTo<User::Register>& callback) {
    Send(User::Register{username, password, region, cFrom, Constant::APP_VERSION(), Constant::RES_VERSION()}, callback);
}

// Needs no name or password: the reply brings both, together with the token.
inline void SendGuestLogin(const std::string& region, const std::string& cFrom,
                           const ReplyTo<User::RegisterOneKey>& callback) {
    Send(User::RegisterOneKey{region, cFrom, Constant::APP_VERSION(), Constant::RES_VERSION()}, callback);
}

// Login is the one request that also tells the platform.
inline void SendLogin(const std::string& username, const std::string& password, const ReplyTo<User::Login>& callback) {
    Send(User::Login{username, password, Constant::APP_VERSION(), Constant::RES_VERSION(),
                     std::string(Constant::PLATFORM)},
         callback);
}

inline void SendChangePortrait(const std::string& token, int portrait, const ReplyTo<User::UpdatePortrait>& callback) {
    Send(User::UpdatePortrait{token, portrait}, callback);
}

// These six take the account's own token, whatever they are given.
inline void SendGetMainDataFromServer(const std::string& /*token*/, const ReplyTo<Scene::Main>& callback) {
    Send(Scene::Main{NetHost::instance->player().token}, callback);
}

// The token is read at the moment of the call, so NetHost must exist and its player must already
// have received one.
inline void SendGetBoxList(const ReplyTo<Scene::BoxList>& callback) {
    Send(Scene::BoxList{NetHost::instance->player().token}, callback);
}

inline void SendGetBox(const ReplyTo<Box::GetAward>& callback) {
    Send(Box::GetAward{NetHost::instance->player().token}, callback);
}

inline void SendUnlockBox(int seat, const ReplyTo<Box::StartUnlockBox>& callback) {
    Send(Box::StartUnlockBox{NetHost::instance->player().token, seat}, callback);
}

inline void SendGetShop(const std::string& /*token*/, const ReplyTo<Shop::GetList>& callback) {
    Send(Shop::GetList{NetHost::instance->player().token}, callback);
}

inline void SendRefreshShop(const std::string& /*token*/, const ReplyTo<Shop::RefreshSellCardList>& callback) {
    Send(Shop::RefreshSellCardList{NetHost::instance->player().token}, callback);
}

// Seat comes first here but second in the struct. From this sender on, the caller supplies the
// token.
inline void SendOpenBox(int seat, const std::string& token, const ReplyTo<Box::OpenBox>& callback) {
    Send(Box::OpenBox{token, seat}, callback);
}

// Runs without the wait message, because Scene::CallUpdate is marked Quiet.
inline void SendGetUpdateInfo(const std::string& token, const ReplyTo<Scene::CallUpdate>& callback) {
    Send(Scene::CallUpdate{token}, callback);
}

inline void SendGetCardsList(const std::string& token, const ReplyTo<Scene::CardList>& callback) {
    Send(Scene::CardList{token}, callback);
}

inline void SendUpgradeCard(const std::string& token, const std::string& cid, const ReplyTo<Card::Upgrade>& callback) {
    Send(Card::Upgrade{token, cid}, callback);
}

inline void SendGetRankList(const std::string& token, int top, const ReplyTo<Scene::RankingList>& callback) {
    Send(Scene::RankingList{token, top}, callback);
}

// The numberID is that of the player to look up; the token stands for the one who asks.
inline void SendGetPlayerInfo(const std::string& token, int numberID, const ReplyTo<Scene::UserDetail>& callback) {
    Send(Scene::UserDetail{token, numberID}, callback);
}

inline void SendGetHistoryList(const std::string& token, const ReplyTo<Scene::History1V1List>& callback) {
    Send(Scene::History1V1List{token}, callback);
}

inline void SendGetHistory(const std::string& token, int recordId, const ReplyTo<History::Get1V1Record>& callback) {
    Send(History::Get1V1Record{token, recordId}, callback);
}

inline void SendFindFriend(const std::string& token, const std::string& input,
                           const ReplyTo<Friend::Search>& callback) {
    Send(Friend::Search{token, input}, callback);
}

// Takes the id of a mail, whereas SendAddFriendMail takes a player's number. Both are int, so the
// compiler does not notice a mix-up.
inline void SendAgreeAddFriend(const std::string& token, int mailId, const ReplyTo<Friend::AgreeAdd>& callback) {
    Send(Friend::AgreeAdd{token, mailId}, callback);
}

inline void SendAddFriendMail(const std::string& token, int numberID,
                              const ReplyTo<Mail::SendAddFriendMail>& callback) {
    Send(Mail::SendAddFriendMail{token, numberID}, callback);
}

inline void SendGetMail(const std::string& token, int mailId, const ReplyTo<Mail::GetList>& callback) {
    Send(Mail::GetList{token, mailId}, callback);
}

// Has the same parameters as SendGetMail, but its reply gives back the mailId and not a list.
inline void SendChangeMailStatue(const std::string& token, int mailId, const ReplyTo<Mail::ChangeStatus>& callback) {
    Send(Mail::ChangeStatus{token, mailId}, callback);
}

inline void SendGetSignData(const std::string& token, const ReplyTo<SignIn::GetList>& callback) {
    Send(SignIn::GetList{token}, callback);
}

inline void SendSign(const std::string& token, const ReplyTo<SignIn::SignInToday>& callback) {
    Send(SignIn::SignInToday{token}, callback);
}

inline void SendGetTavernInfo(const std::string& token, const ReplyTo<Tavern::GetList>& callback) {
    Send(Tavern::GetList{token}, callback);
}

inline void SendDrink(const std::string& token, const std::string& type, const ReplyTo<Tavern::Drink>& callback) {
    Send(Tavern::Drink{token, type}, callback);
}

// Shares its parameters with SendFinishDrinkGuide; route and reply type differ, so the step has to
// go to the right one.
inline void SendFinishNormalGuide(const std::string& token, const std::string& step,
                                  const ReplyTo<Guide::FinishNormalStep>& callback) {
    Send(Guide::FinishNormalStep{token, step}, callback);
}

inline void SendFinishOpenBoxGuide(const std::string& token, const ReplyTo<Guide::FinishOpenBoxStep>& callback) {
    Send(Guide::FinishOpenBoxStep{token}, callback);
}

inline void SendFinishRename(const std::string& token, const std::string& nickname,
                             const ReplyTo<Guide::FinishRenameStep>& callback) {
    Send(Guide::FinishRenameStep{token, nickname}, callback);
}

// Its reply brings cards and rest times besides the next step, which SendFinishNormalGuide's does
// not.
inline void SendFinishDrinkGuide(const std::string& token, const std::string& step,
                                 const ReplyTo<Guide::FinishTavernStep>& callback) {
    Send(Guide::FinishTavernStep{token, step}, callback);
}

inline void SendFinishUpgrade(const std::string& token, const std::string& cid,
                              const ReplyTo<Guide::FinishUpgradeCardStep>& callback) {
    Send(Guide::FinishUpgradeCardStep{token, cid}, callback);
}

// These take the shop's own model of an offer, by any kind of pointer, and hand it back with the reply.
template <class Model>
void SendBuyShopCard(const std::string& token, Model model, int count,
                     const std::type_identity_t<ReplyTo<Shop::BuyShopCard, Model>>& callback) {
    // The model's number becomes text, for example 27 becomes "27". The model is copied into the
    // closure: a shared pointer keeps the offer alive until the reply, while a plain pointer needs
    // an offer that lives that long.
    Send(Shop::BuyShopCard{token, std::to_string(model->cardID), count}, callback, model);
}

// Model is deduced from the second argument alone, so the callback may be a lambda that takes the
// reply and the same pointer type.
template <class Model>
void SendBuyShopGold(const std::string& token, Model model,
                     const std::type_identity_t<ReplyTo<Shop::BuyShopGold, Model>>& callback) {
    // The amount itself names the offer, so it goes out as a number and needs no conversion.
    Send(Shop::BuyShopGold{token, model->goldOutput}, callback, model);
}

template <class Model>
void SendBuyShopBox(const std::string& token, Model model,
                    const std::type_identity_t<ReplyTo<Shop::BuyShopBox, Model>>& callback) {
    // As with cards, the request wants the id as text, while the model holds a number.
    Send(Shop::BuyShopBox{token, std::to_string(model->boxId)}, callback, model);
}

}  // namespace ZQ::HttpMsgSender
