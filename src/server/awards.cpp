/*
 * Turns award ids into award records, deals the cards of boxes and turns the wheel. HandOver is
 * the way for ordinary awards: it opens the boxes among them, passes the list to Give and returns
 * it, so that the reply can show what was dealt. Cards are drawn by weight from pools that are
 * built anew for each box from the tables, the player's grade and the rarity. The wheel hands over
 * its own prizes and describes them inside a single award.
 */
#include "server/awards.h"

#include <numeric>
#include <utility>

#include "base/json.h"
#include "base/text.h"
#include "data/card_helper.h"
#include "data/tables/cards.h"
#include "data/tables/rewards.h"
#include "net/messages/shop.h"
#include "server/daily.h"
#include "server/holdings.h"
#include "server/trumpet.h"
#include "server/world.h"

namespace ZQ::Server {
namespace {

using Protocol::Award;
using Protocol::Card;

constexpr int copiesAtOnce = 5;  // of one card, as a box deals them

void AddAward(List<Award>& awards, std::string_view id) {
    const SDAward* row = SDAward::GetElement(id);
    // An id that is unknown or has no details adds nothing, so the result may be shorter than the
    // list of ids.
    if (!row || row->Detail.empty()) return;
    // Details are text in the table; one that is no number counts as 0.
    const auto detail = [row](std::size_t i) { return ParseNumber<int>(row->Detail.at(i)).value_or(0); };
    Award award{.awardType = row->Type,
                .awardDetail = detail(0),
                .awardDescriptionId = row->DescriptionId,
                .awardExpiredTime = "-1"};
    const auto type = static_cast<AwardType>(row->Type);
    if (type == AwardType::Card && row->Detail.size() > 1) award.cardList.push_back({detail(0), detail(1), {}});
    // The detail of these types is a number of days, moved into the expiry: a detail of 30 becomes
    // an amount of 1 and a time of 30 day lengths.
    if (type == AwardType::MonthCard || type == AwardType::DoubleCards)  // one, for so many days
        award.awardExpiredTime = Str(dayLength * std::exchange(award.awardDetail, 1));
    awards.push_back(std::move(award));
}

// The cards of one rarity that players of a grade can find, as often as their weight says.
struct Pool {
    std::vector<int> cards, weights;

    void Add(const List<int>& more, const List<int>& moreWeights) {
        // Each card needs its weight at the same index. A row whose lists differ in length is left
        // out, since Draw would run past the end of one.
        if (more.size() != moreWeights.size()) return;
        cards.insert(cards.end(), more.begin(), more.end());
        weights.insert(weights.end(), moreWeights.begin(), moreWeights.end());
    }
    int Draw(World& world) const {
        // Needs a pool with cards in it. With weights 3 and 1 the total is 4: 0, 1 and 2 stop at
        // the first card, while 3 has 3 taken off and stops at the second.
        int left = world.Random(std::accumulate(weights.begin(), weights.end(), 0));
        std::size_t i = 0;
        while (left >= weights[i]) left -= weights[i++];
        return cards[i];
    }
};

Pool PoolUpTo(int grade, int rarity) {
    Pool pool;
    for (const SDGradeCard& row : SDGradeCard::GetDataList()) {
        // Rows add up: grade 3 draws from those of 1, 2 and 3. A card that stands in several rows
        // is entered several times, and its weights count together.
        if (ParseNumber<int>(row.GradeId).value_or(0) > grade) continue;
        if (rarity == 1) pool.Add(row.NormalCards, row.NormalCardsWeight);
        if (rarity == 2) pool.Add(row.RareCards, row.RareCardsWeight);
        if (rarity == 3) pool.Add(row.EpicCards, row.EpicCardsWeight);
        if (rarity == 4) pool.Add(row.LegendCards, row.LegendCardsWeight);
    }
    return pool;
}

// A box that names cards of a rarity deals only those; a 0 names none.
Pool PoolOfBox(const List<int>& named, int grade, int rarity) {
    Pool pool;
    for (const int card : named)
        if (card != 0) pool.Add({card}, {1});
    // Named cards all have a weight of 1 and so come up equally often. A list of zeros alone
    // counts as empty and falls back to the grade's pool.
    return pool.cards.empty() ? PoolUpTo(grade, rarity) : pool;
}

}  // namespace

std::vector<int> CardsUpTo(int grade, int rarity) { return PoolUpTo(grade, rarity).cards; }

List<Award> AwardsOf(const List<std::string>& ids) {
    List<Award> awards{};
    for (const std::string& id : ids) AddAward(awards, id);
    return awards;
}

List<Award> AwardsOf(const List<int>& ids) {
    List<Award> awards{};
    for (const int id : ids) AddAward(awards, Str(id));
    return awards;
}

Award AwardOf(AwardType type, int amount) {
    Award award{.awardType = static_cast<int>(type), .awardDetail = amount, .awardExpiredTime = "-1"};
    // Runs through to the end, so with several rows of that type the last one gives the
    // description.
    for (const SDAward& row : SDAward::GetDataList())
        if (row.Type == award.awardType) award.awardDescriptionId = row.DescriptionId;
    return award;
}

List<Award> HandOver(Account& account, List<Award> awards) {
    // Boxes are opened before Give sees the list, so that it gets them with their cards.
    for (Award& award : awards)
        if (award.awardType == static_cast<int>(AwardType::Box))
            award.cardList = OpenBoxFor(account, award.awardDetail, account.info.grade);
    Give(account, awards);
    return awards;
}

List<Card> OpenBox(World& world, int boxId, int grade) {
    const SDBox* box = SDBox::GetElement(SDStaticDataHelper::GetSDDataIDByLevelAndCid(1, boxId));
    // A box without OpenBoxOption at level 1 is looked up again by the player's grade. If that row
    // does not exist, the box deals nothing.
    if (box && !box->OpenBoxOption) box = SDBox::GetElement(SDStaticDataHelper::GetSDDataIDByLevelAndCid(grade, boxId));
    if (!box) return {};

    const Pool pools[4] = {PoolOfBox(box->NormalCardCategories, grade, 1), PoolOfBox(box->RareCardCategories, grade, 2),
                           PoolOfBox(box->EpicCardCategories, grade, 3),
                           PoolOfBox(box->LegendCardCategories, grade, 4)};
    // The minimums come first and common cards fill up the rest: a total of 20 with 4 rare, 1 epic
    // and 0 legendary leaves 15 common.
    int counts[4] = {box->Total - box->RareMin - box->EpicMin - box->LegendMin, box->RareMin, box->EpicMin,
                     box->LegendMin};
    std::map<int, int> dealt;  // copies by card
    // From the rarest down, because a rarity without cards passes its number to the next one
    // below, which must not have been dealt yet. With no epic cards, the 4 rare and 1 epic become
    // 5 rare. Common cards have nothing below them, and their number is dropped.
    for (int rarity = 3; rarity >= 0; --rarity) {
        if (pools[rarity].cards.empty()) {
            if (rarity > 0) counts[rarity - 1] += counts[rarity];
            continue;
        }
        // For 7 copies there are two draws, one of 5 and one of 2. If both hit the same card, they
        // add up to 7 of it.
        for (int left = counts[rarity]; left > 0; left -= copiesAtOnce)
            dealt[pools[rarity].Draw(world)] += std::min(left, copiesAtOnce);
    }
    List<Card> cards{};
    for (const auto& [card, count] : dealt) cards.push_back({card, count, {}});
    return cards;
}

List<Card> OpenBoxFor(const Account& account, int boxId, int grade) {
    const List<Card> cards = OpenBox(account.world, boxId, grade);
    AnnounceLegends(account, boxId, cards);
    return cards;
}

Award TurnWheel(Account& account, int times) {
    using Buy = Protocol::ServerInterFace::SceneConnector::ShopHandler::BuyRoulette;
    Protocol::RouletteData wheel;  // as the starter answer describes it, from common to rare
    for (const Award& award : account.world.Starter<Buy>().rouletteAwardList) {
        const int index = static_cast<int>(wheel.rouletteAwardList.size());
        // Prizes share a level in pairs: indexes 0 and 1 get 1, indexes 2 and 3 get 2.
        wheel.rouletteAwardList.push_back({{award}, index / 2 + 1, index});
    }
    Award result = AwardOf(AwardType::Turntable, times);
    // Without prizes there is nothing to draw from, and the award goes back without a description
    // of turns.
    if (wheel.rouletteAwardList.empty()) return result;
    List<Protocol::RouletteData> turns{};
    for (int i = 0; i < times; ++i) {
        wheel.targetAward =
            wheel.rouletteAwardList[account.world.Random(static_cast<int>(wheel.rouletteAwardList.size()))];
        Give(account, {wheel.targetAward});
        // Stores a copy of the wheel, so each turn keeps its own target when the next one
        // overwrites it.
        turns.push_back(wheel);
    }
    // The prizes were given turn by turn above; this text only tells the client what each turn
    // hit.
    result.awardParamString = ToJson(turns);
    return result;
}

}  // namespace ZQ::Server
