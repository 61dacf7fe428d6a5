#pragma once
#include <string>

namespace ZQ {

// What travels enciphered, and under which pass phrase. Turn a switch off to read the traffic with a server that has it
// off as well.
struct EncryptionConfig {
    static constexpr bool USE_ENCRYPT_PROTOCOL = true;  // the answer to a handshake
    static constexpr bool USE_ENCRYPT_REQUEST = true;   // the sealed fields of requests
    static constexpr bool USE_ENCRYPT_RESPONSE = true;  // replies, whole
    static constexpr bool USE_ENCRYPT_PUSH = true;      // the sealed fields of pushes

    static const std::string& GUESS_KEY();  // setting "pomeloKey": shared with the servers
};

}  // namespace ZQ
