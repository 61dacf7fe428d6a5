/*
 * Turns packages and messages into bytes and back, and writes and reads the JSON of handshake and
 * kick. A receiver feeds PackageReader::Add, calls Next until it yields nothing, and gives the
 * body of a Data package to DecodeMessage; a sender goes through EncodeMessage and then
 * EncodePackage. Both ends need the same RouteDictionary, which travels in the handshake answer,
 * since a route may be sent as its code alone. The stream, message and handshake readers answer
 * bad input with an empty optional and a text in `error`.
 */
#include "net/pomelo_codec.h"

#include <boost/json.hpp>

#include "base/json.h"
#include "base/text.h"

namespace ZQ {
namespace json = boost::json;
namespace {

constexpr std::size_t headSize = 4;
constexpr std::uint8_t routeIsCode = 1, bodyIsPacked = 1 << 4;  // flags of a message; its type stands between them

bool HasId(MessageType type) { return type == MessageType::Request || type == MessageType::Response; }

// Takes bytes off the front of a text; `ok` ends with the first that is missing.
struct Bytes {
    std::string_view rest;
    bool ok = true;

    // The inner assignment ends `ok` on an empty rest, and 0 comes back. So a caller may read
    // several fields in a row and test `ok` once after the last.
    std::uint8_t Byte() { return ok && (ok = !rest.empty()) ? static_cast<std::uint8_t>(Text(1)[0]) : 0; }
    std::string_view Text(std::size_t length) {
        if (!(ok = ok && length <= rest.size())) return {};
        const std::string_view text = rest.substr(0, length);
        rest.remove_prefix(length);
        return text;
    }
    // Low group first, the high bit meaning that more follow: AC 02 is 0x2C + (2 << 7) = 44 + 256
    // = 300. Five groups hold 35 bits, so the sum is kept in 64 and checked against 32. A fifth
    // group that still announces another fails.
    std::uint32_t Id() {
        std::uint64_t id = 0;
        for (int shift = 0; shift < 35; shift += 7) {
            const std::uint8_t group = Byte();
            id |= static_cast<std::uint64_t>(group & 0x7F) << shift;
            if (!(group & 0x80)) {
                ok = ok && id <= 0xFFFFFFFF;
                return static_cast<std::uint32_t>(id);
            }
        }
        return ok = false, 0;
    }
};

struct Kick {
    std::string reason;
};
BOOST_DESCRIBE_STRUCT(Kick, (), (reason))

}  // namespace

// A body of 300 bytes gets the length 00 01 2C. The limit is checked first because the casts keep
// just the low 24 bits, and a cut length would put the reader out of step with the stream.
std::string EncodePackage(PackageType type, std::string_view body) {
    const std::size_t length = body.size();
    if (length > longestBody) return {};
    std::string bytes{static_cast<char>(type), static_cast<char>(length >> 16), static_cast<char>(length >> 8),
                      static_cast<char>(length)};
    return bytes.append(body);
}

// Drops what Next has handed out before it appends, so that Next has to move just an index and the
// buffer shrinks once per arrival, not once per package.
void PackageReader::Add(std::string_view bytes) {
    _bytes.erase(0, _read);
    _read = 0;
    _bytes += bytes;
}

// Nothing returned with `error` untouched means that more bytes are needed. Type and length are
// judged from the head alone, so an overlong package is refused before its body is collected.
// After an error `_read` stays where it is, and another call meets the same bad head.
std::optional<Package> PackageReader::Next(std::string& error) {
    const std::string_view waiting = std::string_view(_bytes).substr(_read);
    if (waiting.size() < headSize) return std::nullopt;
    // By way of an unsigned byte: where char is signed, 0x80 would otherwise widen to a huge
    // number and spoil the length.
    const auto byte = [&](std::size_t i) { return static_cast<std::size_t>(static_cast<std::uint8_t>(waiting[i])); };
    const std::size_t type = byte(0), length = byte(1) << 16 | byte(2) << 8 | byte(3);
    if (type < static_cast<std::size_t>(PackageType::Handshake) || type > static_cast<std::size_t>(PackageType::Kick))
        return error = Str("unknown package type ", type), std::nullopt;
    if (length > _limit) return error = Str("package of ", length, " bytes"), std::nullopt;
    if (waiting.size() - headSize < length) return std::nullopt;
    _read += headSize + length;
    return Package{static_cast<PackageType>(type), std::string(waiting.substr(headSize, length))};
}

// Fills both directions together: senders look up by name, receivers by code. The pointers that
// Code and Route return lead into these maps and live no longer than the dictionary.
void RouteDictionary::Add(const std::string& route, std::uint16_t code) {
    _codes[route] = code;
    _routes[code] = route;
}

const std::uint16_t* RouteDictionary::Code(std::string_view route) const {
    const auto found = _codes.find(route);
    return found == _codes.end() ? nullptr : &found->second;
}

const std::string* RouteDictionary::Route(std::uint16_t code) const {
    const auto found = _routes.find(code);
    return found == _routes.end() ? nullptr : &found->second;
}

std::string EncodeMessage(const Message& message, const RouteDictionary& dictionary) {
    const bool routed = message.type != MessageType::Response;
    const std::uint16_t* code = routed ? dictionary.Code(message.route) : nullptr;
    // The type stands above the lowest bit: a push (3) with a coded route starts with 3 << 1 | 1 =
    // 7, one with its route as text with 6.
    std::string bytes(1, static_cast<char>(static_cast<int>(message.type) << 1 | (code ? routeIsCode : 0)));
    if (HasId(message.type)) {
        std::uint32_t id = message.id;
        // The mirror of Bytes::Id: 300 gives AC, then 300 >> 7 = 2 as the last group. An id up to
        // 127 takes one byte, and 0 still takes one.
        for (; id > 0x7F; id >>= 7) bytes += static_cast<char>(id | 0x80);
        bytes += static_cast<char>(id);
    }
    if (code) {
        bytes += static_cast<char>(*code >> 8);
        bytes += static_cast<char>(*code);
    } else if (routed) {
        bytes += static_cast<char>(message.route.size());
        bytes += message.route;
    }
    return bytes += message.body;
}

// Reads the fields in the order in which EncodeMessage writes them; what is left after the route
// is the body, which has no length of its own.
std::optional<Message> DecodeMessage(std::string_view bytes, const RouteDictionary& dictionary, std::string& error) {
    Bytes in{bytes};
    const std::uint8_t flags = in.Byte(), type = flags >> 1 & 7;
    if (type > static_cast<std::uint8_t>(MessageType::Push)) return error = "unknown message type", std::nullopt;
    if (flags & bodyIsPacked) return error = "packed message", std::nullopt;
    Message message{static_cast<MessageType>(type)};
    if (HasId(message.type)) message.id = in.Id();
    if (message.type != MessageType::Response) {
        if (flags & routeIsCode) {
            const std::uint8_t high = in.Byte(), low = in.Byte();
            const std::string* route = dictionary.Route(static_cast<std::uint16_t>(high << 8 | low));
            // With bytes missing, the code is made of zeros and says nothing; `in.ok` leaves that
            // case to the check for truncation below.
            if (in.ok && !route) return error = "unknown route code", std::nullopt;
            if (route) message.route = *route;
        } else {
            message.route = in.Text(in.Byte());
        }
    }
    // One check for all the reads above, made before any field is handed out.
    if (!in.ok) return error = "truncated message", std::nullopt;
    message.body = in.rest;
    return message;
}

std::string HandshakeRequest() { return R"({"sys":{"type":"socket","version":"1.0.0"},"user":{}})"; }

std::string HandshakeAnswer(const Handshake& handshake) {
    json::object dict;
    for (const auto& [route, code] : handshake.dictionary.codes()) dict[route] = code;
    return JsonText({{"code", 200},
                     {"sys", {{"heartbeat", handshake.heartbeat}, {"dict", dict}, {"protos", json::object()}}},
                     {"user", json::object()}});
}

// Needs code 200. A missing or null heartbeat leaves 0, a missing dictionary leaves all routes as
// text, and protos may be missing, null or an empty object.
std::optional<Handshake> ReadHandshakeAnswer(std::string_view text, std::string& error) {
    json::error_code failure;
    const json::value answer = json::parse(text, failure);
    if (failure) return error = failure.message(), std::nullopt;
    const auto find = [&](std::string_view path) {  // none: missing or null
        json::error_code missing;
        const json::value* found = answer.find_pointer(path, missing);
        return found && !found->is_null() ? found : nullptr;
    };

    const json::value* code = find("/code");
    if (!code || *code != json::value(200)) return error = "handshake refused", std::nullopt;
    const json::value* protos = find("/sys/protos");
    if (protos && *protos != json::value(json::object()))
        return error = "only JSON bodies are understood", std::nullopt;

    Handshake handshake;
    if (const json::value* seconds = find("/sys/heartbeat"))
        handshake.heartbeat = seconds->to_number<std::uint16_t>(failure);
    if (const json::value* dict = find("/sys/dict"); dict && dict->is_object())
        for (const auto& entry : dict->get_object())
            if (!failure) handshake.dictionary.Add(entry.key(), entry.value().to_number<std::uint16_t>(failure));
    if (failure) return error = "handshake with a number that is none", std::nullopt;
    return handshake;
}

std::string KickBody(const std::string& reason) { return ToJson(Kick{reason}); }

// A body that yields no Kick counts as one without a reason.
std::string KickReason(std::string_view body) { return FromJson<Kick>(body).value_or(Kick{}).reason; }

}  // namespace ZQ
