// All answers at once: none is missing, their files fit, and nonsense harms nobody.

#include <boost/json.hpp>
#include <climits>
#include <filesystem>
#include <random>
#include <set>

#include "data/tables/rewards.h"
#include "net/messages/fight.h"
#include "net/messages/user.h"
#include "server_fixture.h"

namespace ZQ {
namespace {

namespace json = boost::json;
using namespace Protocol::ServerInterFace;

// Requests that no client sends.
const std::set<std::string_view> neverAsked = {
    "sceneConnector.quickLoginHandler.bindThirdPartyAccount",
    "sceneConnector.UserHandler.getRestUpdateNicknameCount",
    "sceneConnector.sceneHandler.main",
    "sceneConnector.skinHandler.getCrystalSkinList",
    "sceneConnector.skinHandler.setGlobalBattleSkinId",
    "sceneConnector.shopHandler.buySkin",
    "sceneConnector.shopHandler.buyShopProps",
    "scene.unionHandler.getState",
    "scene.unionHandler.setIntegral",
    "scene.unionHandler.setAnnouncement",
    "scene.unionBattleHandler.getUnionBattleInfo",
};

// Asks without a socket: what the server sends is dropped.
class AnswersTest : public ServerTest {
protected:
    // Numbers handed straight to OnMessage in place of a real connection's. There is one for each
    // kind of connection, so that a route can go out over the one its connection() names.
    static constexpr int scene = 1'000'001, fight = 1'000'002;

    // Enters the world where a message from a client would, so it has to run within server.Do, as
    // its callers do.
    static void Send(Server::World& world, int connection, const Route& route, const std::string& body) {
        world.OnMessage(connection, {MessageType::Request, 1, std::string(route.name), body});
    }
    // The route comes from the request's own type, so the two fit when WriteRequest reads the
    // request through an untyped pointer. The lookup is dereferenced unchecked: a Request must
    // have a registered route.
    template <class Request>
    static void Ask(Server::World& world, int connection, const Request& request) {
        const Route& route = *FindRoute(Request::InterfaceName);
        Send(world, connection, route, WriteRequest(route, &request));
    }
    // The scene connection logs in first; the fight connection then asks to queue as player 10001.
    // Tests repeat this, because a request sent in between may have changed either login.
    static void Login(Server::World& world) {
        Ask(world, scene, SceneConnector::QuickLoginHandler::AppleLoginWithUniqueID{1, "ann"});
        Ask(world, fight, GameConnector::EntryHandler::EnterMatchQueue{10001, 1});
    }
};

// Sends each route a request with default values. What comes back doesn't matter here; the log
// tells which routes found no handler, or none without a login.
TEST_F(AnswersTest, NoneIsMissing) {
    std::vector<const Route*> routes;
    // Routes without a request record have nothing to send, and those with ".test" in their names
    // are left out.
    for (const Route* route : AllRoutes())
        if (route->request.type && route->name.find(".test") == route->name.npos) routes.push_back(route);
    server.Do([&](Server::World& world) {
        for (const Route* route : routes) {
            Login(world);
            const int connection = route->connection() == PomeloClientType::FightServer ? fight : scene;
            Send(world, connection, *route, WriteRequest(*route, route->request.make().get()));
        }
    });
    queue.ExecuteAllMsg();
    std::set<std::string> missing;  // handlers
    for (const std::string& line : log)
        for (const std::string_view beginning : {"no answer to ", "not answered without a login: "}) {
            if (!line.starts_with(beginning)) continue;
            const std::string route = line.substr(beginning.size());
            // Cutting at the last dot leaves the handler: "scene.unionHandler.getState" would give
            // "scene.unionHandler". Several missing routes of one handler thus show up as one
            // entry, while neverAsked is searched by the whole name.
            if (!neverAsked.contains(route)) missing.insert(route.substr(0, route.rfind('.')));
        }
    EXPECT_EQ(missing, std::set<std::string>());
}

// Every member that a starter file names exists, and what it refers to has its row.
void CheckFile(const json::value& file, const json::value& record, const std::string& place) {
    // Walks both values side by side, led by the file: members that only the record has are not
    // looked at. The place grows by each member's name, so a failure tells the path to it.
    if (file.is_object()) {
        ASSERT_TRUE(record.is_object()) << place;
        for (const auto& [name, value] : file.get_object()) {
            const std::string here = Str(place, " ", std::string_view(name));
            const json::value* known = record.get_object().if_contains(name);
            // Stops this call before the null pointer is dereferenced. Further members of the same
            // object then go unchecked.
            ASSERT_TRUE(known) << here;
            CheckFile(value, *known, here);
        }
    } else if (file.is_array()) {
        // Elements keep the place of their list, which is how a number within a list still meets
        // the test for "wardIDList" below.
        for (std::size_t i = 0; i < file.get_array().size(); ++i)
            CheckFile(file.get_array()[i], record.get_array().at(i), place);
    } else if (place.ends_with("awardDescriptionId")) {
        // Serializing turns the number 12 into the key "12". A string would keep its quotes and
        // find no row.
        EXPECT_TRUE(SDAwardDescription::GetElement(json::serialize(file))) << place;
    } else if (place.ends_with("wardIDList")) {
        // Without its first letter the ending fits both awardIDList and AwardIDList.
        EXPECT_TRUE(SDAward::GetElement(json::serialize(file))) << place;
    }
}

TEST_F(AnswersTest, StarterFilesFitTheirRecords) {
    for (const auto& entry : std::filesystem::directory_iterator(SOURCE_DIR "/content/server")) {
        const std::string name = entry.path().stem(), text = *ReadWholeFile(entry.path());
        // A name that ends in a digit, such as "a.b.c.2", belongs to the route "a.b.c"; the last
        // dot and what follows are cut off before the lookup.
        const bool isFurtherOffer = std::isdigit(name.back());
        const Route* route = FindRoute(isFurtherOffer ? name.substr(0, name.rfind('.')) : name);
        const RecordType type = name == "account" ? RecordTypeOf<Protocol::LoginData>()
                                : route           ? route->answer
                                                  : RecordType{};
        if (!type.type) {
            ADD_FAILURE() << "no such route: " << name;
            continue;
        }
        const auto record = type.make();
        std::string error;
        EXPECT_TRUE(FromJson(text, type.type(), record.get(), error)) << name << ": " << error;
        // What the record does not know cannot be in what ToJson writes, so a misspelt member is
        // found by its absence there.
        CheckFile(json::parse(text), json::parse(ToJson(type.type(), record.get())), name);
    }
}

// Fills a record with whatever its types allow.
class Nonsense {
public:
    // From 0 to limit - 1. The limit must be positive, as it divides.
    int Number(int limit) { return static_cast<int>(_random() % static_cast<unsigned>(limit)); }

    // Goes down through records, lists and optionals until it reaches plain values. The object
    // must be of just the type described, since it is cast unchecked.
    void Fill(const Type& type, void* object) {
        using Kind = Type::Kind;
        // Small numbers, the player number that Login uses, and the ends of int, where sums
        // overflow.
        static constexpr int numbers[] = {0, 1, 2, 3, 7, 101, 10001, 10002, 20001, -1, 1'000'000'000, INT_MAX, INT_MIN};
        static constexpr const char* texts[] = {"",    "1",  "-1",   "x", "ann", "99999999999999999999",
                                                "[[[", "{}", "\n\"", "城"};
        if (type.kind == Kind::Int) *static_cast<int*>(object) = numbers[Number(std::size(numbers))];
        if (type.kind == Kind::Bool) *static_cast<bool*>(object) = Number(2);
        if (type.kind == Kind::Text) *static_cast<std::string*>(object) = texts[Number(std::size(texts))];
        if (type.kind == Kind::Record)
            for (const Field& field : type.fields) Fill(field.type(), field.in(object));
        // A list gets up to 19 elements, an optional one or none. Each call of add makes the place
        // that is then filled.
        if (type.kind == Kind::List || type.kind == Kind::Optional)
            for (int i = Number(type.kind == Kind::List ? 20 : 2); i > 0; --i) Fill(type.element(), type.add(object));
    }

    std::string Damage(std::string text) {
        // Up to three changes. The check for empty text also keeps Number from dividing by zero,
        // since erasing may leave nothing.
        for (int i = Number(4); i > 0 && !text.empty(); --i) {
            const int at = Number(static_cast<int>(text.size()));
            if (Number(2))
                text[at] = static_cast<char>(Number(256));
            else
                text.erase(at, 1 + Number(8));
        }
        return text;
    }

private:
    // The fixed seed gives the same nonsense in each run, so a failure can be repeated.
    std::mt19937 _random{1};
};

TEST_F(AnswersTest, NonsenseHarmsNobody) {
    server.Do(Login);
    Player witness(*this, "witness");
    std::vector<const Route*> routes;
    for (const Route* route : AllRoutes())
        if (route->request.type) routes.push_back(route);
    Nonsense nonsense;
    // In pieces so short that the witness's heartbeats get through on the slowest machine.
    for (int piece = 0; piece < 1000; ++piece) {
        server.Do([&](Server::World& world) {
            if (piece % 10 == 0) Login(world);
            for (int i = 0; i < 100; ++i) {
                const Route& route = *routes[nonsense.Number(static_cast<int>(routes.size()))];
                const auto request = route.request.make();
                nonsense.Fill(route.request.type(), request.get());
                std::string body = WriteRequest(route, request.get());
                // Every fourth body is damaged as text too; the others are well formed and get
                // past the parser to the handlers.
                if (i % 4 == 0) body = nonsense.Damage(std::move(body));
                Send(world, route.connection() == PomeloClientType::FightServer ? fight : scene, route, body);
                // Moves the test's clock by up to 99 a message, so that what depends on time comes
                // due as well.
                now += nonsense.Number(100);
            }
            // Closes the fight connection after piece 9, the scene connection after piece 19, and
            // so on in turn. The next piece logs in again, so requests meet the server both with
            // and without what a login leaves.
            if (piece % 10 == 9) world.OnClosed(piece % 20 == 19 ? scene : fight);
        });
        Until([] { return false; }, 20);  // what the server has put off
    }
    EXPECT_TRUE(witness.Ask(SceneConnector::UserHandler::GetKnapsackInfo{}));
    server.Do([&](Server::World& world) {
        // The witness sent none of the nonsense, so its gold must still be what its login told.
        EXPECT_EQ(world.FindAccount(witness.info.numberID)->info.gold, witness.info.gold);
    });
}

}  // namespace
}  // namespace ZQ
