/*
 * Checks the cipher first, then how records become JSON and back, and finally sends the messages
 * of all registered routes through both directions. Two small records stand in for real messages:
 * Sample for requests, which seal single members, and OnSample for pushes, which also seal members
 * inside a list. Replies are different, as their whole JSON is enciphered into one msg member.
 * Expected texts are put together with the same key and cipher, which are themselves checked
 * against fixed values.
 */
#include "net/message_mapper.h"

#include <gtest/gtest.h>

#include "base/json.h"
#include "base/text.h"
#include "net/aes128_helper.h"
#include "net/encryption_config.h"
#include "net/messages/look_up.h"
#include "net/registry.h"

namespace ZQ {
namespace {

// Has a sealed and an unsealed optional member, a number with a default and a list, so that one
// request shows how each is written when it is not set.
struct Sample {
    static constexpr std::string_view InterfaceName = "scene.testHandler.sample";
    static constexpr std::array sealed{"secret", "note"};
    using Reply = Protocol::PlainReply;
    std::string secret;
    std::optional<std::string> note;
    int number = 3;
    std::optional<std::string> name;
    List<int> list;
};
// The order given here is the order of the members in the JSON.
BOOST_DESCRIBE_STRUCT(Sample, (), (secret, note, number, name, list))

struct OnSample {
    static constexpr std::string_view InterfaceName = "onSample";
    // A dotted name reaches into the list: the name of each player is sealed, the seat is not.
    static constexpr std::array sealed{"title", "players.name"};
    struct Player {
        std::string name;
        int seat = 0;
    };
    std::string title;
    List<Player> players;
};
BOOST_DESCRIBE_STRUCT(OnSample::Player, (), (name, seat))
BOOST_DESCRIBE_STRUCT(OnSample, (), (title, players))

const std::string& Key() { return EncryptionConfig::GUESS_KEY(); }
std::string Sealed(std::string_view text) { return AES128Helper::Encrypt(text, Key()); }

TEST(AES128Helper, DeciphersWhatItEnciphered) {
    EXPECT_EQ(AES128Helper::getMD5("abc"), "900150983cd24fb0d6963f7d28e17f72");
    // Made with another implementation of the same cipher.
    EXPECT_EQ(AES128Helper::Encrypt("hello", "abcdefgh1234"), "081dbb97e5cbef11081a6597fdc6b992");
    for (const std::string text : {"", "a", "0123456789abcdef", "höher, 城市"}) {
        const std::string cipher = AES128Helper::Encrypt(text, "abcdefgh1234");
        // Text is padded to blocks of 16 bytes, with a whole block added when it already fits, and
        // each byte takes two digits. So "a" gives 32 digits and the 16 characters of the third
        // sample give 64. Bytes count, not letters: the last sample has 14.
        EXPECT_EQ(cipher.size(), 32 * (text.size() / 16 + 1));
        EXPECT_EQ(AES128Helper::Decrypt(cipher, "abcdefgh1234"), text);
    }
}

TEST(AES128Helper, RefusesDamagedTextAndAnotherPassPhrase) {
    std::string cipher = AES128Helper::Encrypt("0123456789", "abcdefgh1234");
    EXPECT_FALSE(AES128Helper::Decrypt(cipher, "abcdefgh1235"));
    // In turn: nothing at all, an odd number of digits, one byte short, and a letter that is no
    // hexadecimal digit.
    for (const auto& damaged : {std::string(), cipher + "0", cipher.substr(2), "0x" + cipher.substr(2)})
        EXPECT_FALSE(AES128Helper::Decrypt(damaged, "abcdefgh1234")) << damaged;
    // Digits in upper case must be accepted too, although Encrypt writes lower case.
    for (char& letter : cipher) letter = static_cast<char>(std::toupper(letter));
    EXPECT_EQ(AES128Helper::Decrypt(cipher, "abcdefgh1234"), "0123456789");
}

TEST(MessageMapper, ARequestNamesItsRouteFirstAndSealsOnlyWhatIsListed) {
    const Route route = RouteOf<Sample>();
    const Sample request{.secret = "x"};
    // An absent sealed member is written as the cipher of an empty text, while an absent plain one
    // and an empty list become null.
    EXPECT_EQ(WriteRequest(route, &request),
              Str(R"({"InterfaceName":"scene.testHandler.sample","secret":")", Sealed("x"), R"(","note":")", Sealed(""),
                  R"(","number":3,"name":null,"list":null})"));
}

TEST(MessageMapper, RepliesAreSealedWhole) {
    const Route route = RouteOf<Sample>();
    const Protocol::PlainReply reply{1, "fine"};
    const std::string body = WriteReply(route, &reply);
    EXPECT_EQ(body, Str(R"({"msg":")", Sealed(R"({"code":1,"errorMsg":"fine"})"), "\"}"));

    std::string error;
    // Turns an unreadable reply into -1, so that it can be told from one that was read and has
    // code 0.
    const auto code = [&](const std::string& text) {
        const auto read = std::static_pointer_cast<Protocol::PlainReply>(ReadReply(route, text, error));
        return read ? read->code : -1;
    };
    EXPECT_EQ(code(body), 1);
    EXPECT_EQ(code(""), 0);  // a reply without data has failed
    // The sample with a bare code is good JSON, but a reply that is not enciphered must be
    // refused.
    for (const std::string damaged : {"{}", "null", "{\"msg\":7}", "{\"msg\":\"00\"}", "{\"code\":1}", "{"})
        EXPECT_EQ(code(damaged), -1) << damaged;
    EXPECT_EQ(code(Str(R"({"msg":")", Sealed(R"({"code":"secret"})"), "\"}")), -1);
    // The error names the member but does not repeat its value.
    EXPECT_EQ(error, "wrong type in member code");
}

TEST(MessageMapper, PushesMayLackAListButNotASealedMember) {
    const Route route = RouteOf<OnSample>();
    std::string error;
    const auto read = [&](const std::string& text) {
        return std::static_pointer_cast<OnSample>(ReadPush(route, text, error));
    };
    const OnSample sent{"t", {{"ann", 1}, {"bob", 2}}};
    const auto push = read(WritePush(route, &sent));
    ASSERT_TRUE(push);
    // After reading, the names are plain again, so the record equals the one that was sent.
    EXPECT_EQ(ToJson(*push), R"({"title":"t","players":[{"name":"ann","seat":1},{"name":"bob","seat":2}]})");

    // Left without the closing brace, which each of the endings below brings along.
    const std::string title = Str(R"({"title":")", Sealed("t"), "\"");
    for (const char* list : {"}", R"(,"players":null})", R"(,"players":[]})"}) EXPECT_TRUE(read(title + list)) << list;
    // A player without a name, a name that is not enciphered, and an object where a list belongs.
    for (const char* list : {R"(,"players":[{"seat":1}]})", R"(,"players":[{"name":"plain"}]})", R"(,"players":{}})"})
        EXPECT_FALSE(read(title + list)) << list;
    EXPECT_FALSE(read("{}"));
    EXPECT_EQ(error, "cannot decipher title");
    const auto titled = [&](const char* text) { return read(Str(R"({"title":")", Sealed(text), "\"}")); };
    // The replacement character is valid text in its own right and must not be mistaken for a
    // decoding failure.
    EXPECT_TRUE(titled("城市 \uFFFD"));
    // These are the first two bytes of a three-byte character.
    EXPECT_FALSE(titled("\xE5\x9F")) << "no text: whoever gets it next could not read the message";
}

TEST(ClassFullName, FollowsTheRouteLetterByLetter) {
    EXPECT_EQ(ClassFullName::GetClassFullName("version.versionHandler.getGateServer"),
              "Protocol.ServerResponseInterFace+Version+VersionHandler+GetGateServer");
    // A single capital letter makes the name unknown, and the answer is then empty.
    EXPECT_EQ(ClassFullName::GetClassFullName("version.VersionHandler.getGateServer"), "");
    EXPECT_EQ(ClassFullName::GetClassFullName(""), "");
}

// Fills every member with a value of its own.
void Fill(const Type& type, void* object, int& next) {
    using Kind = Type::Kind;
    // Goes down through the type description. The counter is shared by the whole message, so no
    // two numbers or texts are alike and swapped members would show. A record that contained a
    // list of itself would never come to an end here.
    switch (type.kind) {
        case Kind::Bool:
            *static_cast<bool*>(object) = true;
            break;
        case Kind::Int:
            *static_cast<int*>(object) = ++next;
            break;
        case Kind::Text:
            *static_cast<std::string*>(object) = Str("text ", ++next);
            break;
        case Kind::Optional:
            // add makes the element inside the object and returns where it lies, ready to be
            // filled.
            Fill(type.element(), type.add(object), next);
            break;
        case Kind::List:
            // Two elements, so that a reader that keeps only one of them is caught.
            for (int i = 0; i < 2; ++i) Fill(type.element(), type.add(object), next);
            break;
        case Kind::Record:
            for (const Field& field : type.fields) Fill(field.type(), field.in(object), next);
            break;
        default:
            ADD_FAILURE() << "messages do not carry this kind: " << static_cast<int>(type.kind);
    }
}

TEST(Catalogue, EveryMessageReadsBackAsItWasWritten) {
    for (const Route* route : AllRoutes()) {
        const auto check = [&](const RecordType& record, auto write, auto read) {
            if (!record.type) return;
            const auto message = record.make();
            // The first round sends the message as it was made, with its defaults, and the second
            // sends it with every member filled.
            for (int next = 0, round = 0; round < 2; ++round) {
                std::string error;
                const auto copy = read(*route, write(*route, message.get()), error);
                // A failure leaves only this lambda, so the remaining routes are still checked.
                ASSERT_TRUE(copy) << route->name << ": " << error;
                EXPECT_EQ(ToJson(record.type(), copy.get()), ToJson(record.type(), message.get())) << route->name;
                Fill(record.type(), message.get(), next);
            }
        };
        check(route->request, WriteRequest, ReadRequest);
        // The same record is written differently as a push and as a reply, so the pair of
        // functions has to match the route.
        if (route->isPush())
            check(route->answer, WritePush, ReadPush);
        else
            check(route->answer, WriteReply, ReadReply);
    }
}

}  // namespace
}  // namespace ZQ
