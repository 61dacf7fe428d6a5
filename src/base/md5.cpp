/*
 * Computes MD5 digests with OpenSSL and spells bytes as hexadecimal text.
 */
#include "base/md5.h"

#include <openssl/evp.h>

namespace ZQ {

std::array<unsigned char, 16> Md5(std::string_view bytes) {
    std::array<unsigned char, 16> digest{};
    EVP_Digest(bytes.data(), bytes.size(), digest.data(), nullptr, EVP_md5(), nullptr);
    return digest;
}

std::string Md5Hex(std::string_view bytes) {
    const auto digest = Md5(bytes);
    return ToHex({reinterpret_cast<const char*>(digest.data()), digest.size()});
}

std::string ToHex(std::string_view bytes) {
    std::string text;
    text.reserve(bytes.size() * 2);
    // Unsigned, so that bytes from 0x80 up shift to an index of 8 to 15, not a negative one.
    for (const unsigned char byte : bytes) {
        // The high half comes first: 0x3F gives "3f".
        text += "0123456789abcdef"[byte >> 4];
        text += "0123456789abcdef"[byte & 15];
    }
    return text;
}

}  // namespace ZQ
