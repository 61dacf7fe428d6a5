#pragma once
// The wire format, without sockets: bytes to packages, packages to messages, and back. Client and server both use it.
//   package: type, length of the body as 3 bytes (high one first), body
//   message (the body of a Data package): flags, id in groups of 7 bits (low one first), route, JSON

#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <string_view>

namespace ZQ {

enum class PackageType : std::uint8_t { Handshake = 1, HandshakeAck = 2, Heartbeat = 3, Data = 4, Kick = 5 };

struct Package {
    PackageType type;
    std::string body;
};

constexpr std::size_t longestBody = 0xFFFFFF;                             // that the three bytes of a length can tell
std::string EncodePackage(PackageType type, std::string_view body = {});  // empty: the body is too long

// Cuts the packages out of a stream, however its bytes arrive.
class PackageReader {
public:
    explicit PackageReader(std::size_t limit = 0xFFFFFF) : _limit(limit) {}  // of a package's body

    void Add(std::string_view bytes);
    // The next whole package, or none yet. `error` is filled when the stream can only be closed.
    std::optional<Package> Next(std::string& error);

private:
    std::size_t _limit;
    std::string _bytes;
    std::size_t _read = 0;  // of _bytes, already handed out
};

// Numbers that stand for long route names; the server hands them out in the handshake.
class RouteDictionary {
public:
    void Add(const std::string& route, std::uint16_t code);
    const std::uint16_t* Code(std::string_view route) const;  // none: it travels as text
    const std::string* Route(std::uint16_t code) const;       // none: the code was never handed out
    const std::map<std::string, std::uint16_t, std::less<>>& codes() const { return _codes; }

private:
    std::map<std::string, std::uint16_t, std::less<>> _codes;
    std::map<std::uint16_t, std::string> _routes;
};

enum class MessageType : std::uint8_t { Request = 0, Notify = 1, Response = 2, Push = 3 };

struct Message {
    MessageType type;
    std::uint32_t id = 0;  // of requests and responses
    std::string route;     // of all but responses
    std::string body;
};

std::string EncodeMessage(const Message& message, const RouteDictionary& dictionary);
std::optional<Message> DecodeMessage(std::string_view bytes, const RouteDictionary& dictionary, std::string& error);

// The handshake: what the client asks, and the server's answer (in plain; it travels enciphered).
struct Handshake {
    int heartbeat = 0;  // seconds; 0: none
    RouteDictionary dictionary;
};

std::string HandshakeRequest();
std::string HandshakeAnswer(const Handshake& handshake);
std::optional<Handshake> ReadHandshakeAnswer(std::string_view json, std::string& error);

// The body of a kick, and the reason in it; empty when there is none.
std::string KickBody(const std::string& reason);
std::string KickReason(std::string_view body);

}  // namespace ZQ
