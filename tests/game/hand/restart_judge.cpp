#include "hand/restart_judge.h"

#include <algorithm>

#include "journey.h"

namespace ZQ::Hand {
namespace {

std::vector<Place> AllPlaces() {
    std::vector<Place> places = Places();
    places.insert(places.begin(), {"MainUIPanel", {}});
    return places;
}

// The marks of new cards, chapters and private lines, and the dots for news of the guild and a new grade pack, which no
// server knows.
void ReadWhatOnlyTheClientKnows() {
    for (const char* page : {"CardPanel/skillBtn", "CardPanel/heroBtn"})
        for (bool hasNewCard = true; hasNewCard; GoHome()) {
            Tap("CardButton");
            Tap(page);
            if ((hasNewCard = Find("CardPanel/newTips"))) Tap("CardPanel/newTips");
        }
    for (const char* button : {"UnionButton", "ShopButton", "Training"}) {
        Tap(button);
        Wait(1);
        GoHome();
    }
    Tap("FriendButton");
    Tap("FriendPanel/friendListBtn");
    while (Find("FriendCell/newChatTip")) Tap("FriendCell/newChatTip");
    GoHome();
}

Views LookAfterRestart(long long date, const std::vector<Place>& places, unsigned seed, long long later) {
    ReturnToKeptWorld(seed, later);
    Restart();
    ReadWhatOnlyTheClientKnows();
    return LookAround(date + later, places);
}

// What two restarts do not show alike is a clock or a random offer. A reply that came late has put the player's clock back
// by as much.
void LeaveOutWhatVaries(std::vector<Difference>& differences, const Views& restarted, long long date) {
    constexpr long long shifts[] = {1700, -5300};
    unsigned seed = 1;
    for (const long long shift : shifts) {
        std::vector<Place> places = AllPlaces();
        std::erase_if(places, [&](const Place& place) {
            return std::ranges::find(differences, place.name, &Difference::place) == differences.end();
        });
        if (places.empty()) return;
        const std::vector<Difference> varying = Compare(restarted, LookAfterRestart(date, places, ++seed, shift));
        std::erase_if(differences, [&](const Difference& one) {
            return std::ranges::any_of(
                varying, [&](const Difference& other) { return one.place == other.place && one.path == other.path; });
        });
    }
}

}  // namespace

std::vector<Difference> CompareWithRestart() {
    ReadWhatOnlyTheClientKnows();
    KeepWorld();
    const long long date = Now() + minute;
    const Views playedOn = LookAround(date, AllPlaces());
    const Views restarted = LookAfterRestart(date, AllPlaces(), 1, 0);
    std::vector<Difference> differences = Compare(playedOn, restarted);
    // How far back the guild's lines were read, and which note is unfolded.
    constexpr const char* ownOnly[] = {"GetMoreMsgCell", "scrollviewBar", "detailInfoObj"};
    std::erase_if(differences, [&](const Difference& one) {
        return std::ranges::any_of(ownOnly, [&](const char* node) { return one.path.find(node) != std::string::npos; });
    });
    LeaveOutWhatVaries(differences, restarted, date);
    Join(differences);
    return differences;
}

}  // namespace ZQ::Hand
