#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace ZQ {

// The text cipher that all servers speak: AES-128, ECB, PKCS#7, keyed by the MD5 digest of a pass phrase. Ciphertext is
// lower-case hexadecimal text.
struct AES128Helper {
    static std::string Encrypt(std::string_view toEncrypt, std::string_view key);
    static std::optional<std::string> Decrypt(std::string_view toDecrypt,
                                              std::string_view key);  // none: damaged, or another pass phrase
    static std::string getMD5(std::string_view password);
};

}  // namespace ZQ
