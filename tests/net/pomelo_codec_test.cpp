/*
 * Pins down the bytes that client and server exchange, from single messages through packages to
 * the handshake. One table of messages and their bytes serves both encoding and decoding, so a
 * mistake made alike in both directions still shows. Packages are tested as a stream, cut at
 * places that have nothing to do with their borders. Refusals matter as much as successes: damaged
 * input has to give no result and a reason.
 */
#include "net/pomelo_codec.h"

#include <gtest/gtest.h>

namespace ZQ {
namespace {

using namespace std::string_literals;

// One table for both ends: what a message is, and its bytes.
struct Case {
    Message message;
    std::string bytes;
};

// Holds a single route, so "a.b" has to travel as text while the fight route shrinks to the two
// bytes 01 02.
RouteDictionary Dictionary() {
    RouteDictionary dictionary;
    dictionary.Add("fight.fightHandler.fight", 0x0102);
    return dictionary;
}

const std::vector<Case>& Cases() {
    // The first byte is the type shifted left by one, plus 1 when the route is a code: Notify with
    // a code gives 03. An id follows in groups of seven bits, lowest first, with the high bit set
    // while more follow: 300 is 2 * 128 + 44, so AC 02. A text route has its length in front. The
    // literals are split because a hex escape would swallow the "a" of "a.b", and the s suffix
    // keeps the zero bytes.
    static const std::vector<Case> cases = {
        {{MessageType::Request, 1, "a.b", "{}"},
         "\x00\x01\x03"s
         "a.b{}"},
        {{MessageType::Request, 0x7F, "a.b", ""},
         "\x00\x7F\x03"s
         "a.b"},
        {{MessageType::Request, 0x80, "a.b", ""},
         "\x00\x80\x01\x03"s
         "a.b"},
        {{MessageType::Request, 0xFFFFFFFF, "a.b", ""},
         "\x00\xFF\xFF\xFF\xFF\x0F\x03"s
         "a.b"},
        {{MessageType::Notify, 0, "fight.fightHandler.fight", "{}"}, "\x03\x01\x02{}"s},
        {{MessageType::Response, 300, "", "{}"}, "\x04\xAC\x02{}"s},
        {{MessageType::Push, 0, "onChat", "{}"}, "\x06\x06onChat{}"s},
    };
    return cases;
}

TEST(PomeloCodec, BothEndsAgreeOnMessages) {
    for (const auto& [message, bytes] : Cases()) {
        EXPECT_EQ(EncodeMessage(message, Dictionary()), bytes);
        std::string error;
        const auto read = DecodeMessage(bytes, Dictionary(), error);
        ASSERT_TRUE(read) << error;
        EXPECT_EQ(std::tie(read->type, read->id, read->route, read->body),
                  std::tie(message.type, message.id, message.route, message.body));
    }
}

TEST(PomeloCodec, RefusesWhatIsNoMessage) {
    // The 05 promises a route of five bytes where three are left. In the long id the fifth byte 1F
    // sets bit 32, while the 0F in the table above still fits. Code 0103 is one past the only
    // known one, and 08 would be type 4.
    for (const auto& [bytes, reason] : {
             std::pair{""s, "truncated message"},
             {"\x00"s, "truncated message"},
             {"\x00\x80"s, "truncated message"},
             {"\x00\x01\x05"s
              "a.b",
              "truncated message"},
             {"\x00\xFF\xFF\xFF\xFF\x1F\x03"s
              "a.b",
              "truncated message"},  // an id of 33 bits
             {"\x03\x01"s, "truncated message"},
             {"\x03\x01\x03"s, "unknown route code"},
             {"\x08"s, "unknown message type"},
             {"\x14\x01{}"s, "packed message"},
         }) {
        std::string error;
        EXPECT_FALSE(DecodeMessage(bytes, Dictionary(), error));
        EXPECT_EQ(error, reason);
    }
}

TEST(PackageReader, FindsPackagesHoweverTheirBytesArrive) {
    // 70000 is more than two bytes can hold, so the third byte of the length is used too.
    const std::string long_ = std::string(70000, 'x');
    const std::string bytes = EncodePackage(PackageType::Data, long_) + EncodePackage(PackageType::Heartbeat) +
                              EncodePackage(PackageType::Kick, "k");
    // Steps of 1 and 5 cut through the four-byte heads, 4096 cuts the long body, and the last step
    // brings everything at once. One step can complete several packages, so Next is asked until it
    // has none.
    for (const std::size_t step : {std::size_t(1), std::size_t(5), std::size_t(4096), bytes.size()}) {
        PackageReader reader;
        std::vector<Package> packages;
        std::string error;
        for (std::size_t i = 0; i < bytes.size(); i += step) {
            reader.Add(std::string_view(bytes).substr(i, step));
            while (auto package = reader.Next(error)) packages.push_back(std::move(*package));
        }
        ASSERT_EQ(packages.size(), 3u);
        // Waiting for more bytes is no error, so the text must stay empty throughout.
        EXPECT_TRUE(error.empty());
        EXPECT_EQ(packages[0].body, long_);
        EXPECT_EQ(packages[1].type, PackageType::Heartbeat);
        EXPECT_EQ(packages[2].body, "k");
    }
}

TEST(PackageReader, RefusesUnknownTypesAndLongBodiesBeforeTheyArrive) {
    // Only heads are added. Types 0 and 6 are unknown, and the last head announces 11 bytes to a
    // reader that takes 10, so it has to be refused without waiting for the body.
    for (const std::string& head : {"\x00\x00\x00\x00"s, "\x06\x00\x00\x00"s, "\x04\x00\x00\x0B"s}) {
        PackageReader reader(10);
        std::string error;
        reader.Add(head);
        EXPECT_FALSE(reader.Next(error));
        EXPECT_FALSE(error.empty());
    }
}

TEST(Handshake, ReadsTheServersAnswer) {
    std::string error;
    const auto handshake = ReadHandshakeAnswer(HandshakeAnswer({7, Dictionary()}), error);
    ASSERT_TRUE(handshake) << error;
    EXPECT_EQ(handshake->heartbeat, 7);
    EXPECT_EQ(*handshake->dictionary.Route(0x0102), "fight.fightHandler.fight");

    // The sys part may be absent altogether.
    EXPECT_TRUE(ReadHandshakeAnswer(R"({"code":200})", error));
    // Where sys is present its parts have to be right: a heartbeat must be a number, protos with
    // content are refused, and 70000 is too large for a route code of two bytes.
    for (const char* refused :
         {"", "[]", "{}", R"({"code":500})", R"({"code":200,"sys":{"protos":{"a":1}}})",
          R"({"code":200,"sys":{"heartbeat":"x"}})", R"({"code":200,"sys":{"dict":{"a.b":70000}}})"})
        EXPECT_FALSE(ReadHandshakeAnswer(refused, error)) << refused;
}

}  // namespace
}  // namespace ZQ
