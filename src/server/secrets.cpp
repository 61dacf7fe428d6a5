/*
 * Turns secrets into hex text: SHA-256 gives an identifier its digest of 64 characters, scrypt
 * gives a password a slow hash that also depends on the salt.
 */
#include "server/secrets.h"

#include <openssl/evp.h>
#include <openssl/rand.h>

#include <array>
#include <span>

namespace ZQ::Server {
namespace {

std::string InHex(std::span<const unsigned char> bytes) {
    std::string text;
    // The high half of the byte comes first: 0x3f becomes "3f".
    for (const unsigned char byte : bytes) text += {"0123456789abcdef"[byte >> 4], "0123456789abcdef"[byte & 15]};
    return text;
}

}  // namespace

std::string Fingerprint(std::string_view secret) {
    std::array<unsigned char, 32> digest{};
    EVP_Digest(secret.data(), secret.size(), digest.data(), nullptr, EVP_sha256(), nullptr);
    return InHex(digest);
}

std::string NewSalt() {
    std::array<unsigned char, 16> salt{};
    RAND_bytes(salt.data(), salt.size());
    return InHex(salt);
}

// 16 MiB and about 50 ms. Stored hashes depend on these figures.
std::string SlowHash(std::string_view password, const std::string& salt) {
    std::array<unsigned char, 32> hash{};
    // The salt goes in as its hex text, the 32 characters from NewSalt, and not as the 16 bytes
    // behind them.
    const bool isDone =
        EVP_PBE_scrypt(password.data(), password.size(), reinterpret_cast<const unsigned char*>(salt.data()),
                       salt.size(), 1 << 14, 8, 1, 0, hash.data(), hash.size());
    return isDone ? InHex(hash) : "";
}

}  // namespace ZQ::Server
