/*
 * Encrypts text to hexadecimal and back with OpenSSL. Encrypt and Decrypt share Cipher and differ
 * there in one flag; FromHex checks the input before Decrypt passes it on.
 */
#include "net/aes128_helper.h"

#include <openssl/evp.h>

#include <charconv>
#include <memory>

#include "base/md5.h"

namespace ZQ {
namespace {

constexpr std::size_t blockSize = 16;

// Both directions; false when the padding does not fit.
bool Cipher(bool encrypt, std::string_view in, std::string_view key, std::string& out) {
    const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(),
                                                                                  EVP_CIPHER_CTX_free);
    // Padding adds 1 to 16 bytes, so 16 bytes become 32; the true length is set at the end.
    out.resize(in.size() + blockSize);
    auto* to = reinterpret_cast<unsigned char*>(out.data());
    int length = 0, rest = 0;
    // The digest's 16 bytes are exactly an AES-128 key, and the temporary lives until the whole
    // condition is evaluated. ECB takes no initialisation vector, hence the second null.
    if (!EVP_CipherInit_ex(context.get(), EVP_aes_128_ecb(), nullptr, Md5(key).data(), nullptr, encrypt) ||
        !EVP_CipherUpdate(context.get(), to, &length, reinterpret_cast<const unsigned char*>(in.data()),
                          static_cast<int>(in.size())) ||
        !EVP_CipherFinal_ex(context.get(), to + length, &rest))
        return false;
    out.resize(length + rest);
    return true;
}

std::optional<std::string> FromHex(std::string_view text) {
    if (text.size() % 2) return std::nullopt;
    std::string bytes;
    bytes.reserve(text.size() / 2);
    for (std::size_t i = 0; i < text.size(); i += 2) {
        unsigned char byte = 0;
        // Both characters must be used up: "7g" stops after one and is refused.
        if (std::from_chars(text.data() + i, text.data() + i + 2, byte, 16).ptr != text.data() + i + 2)
            return std::nullopt;
        bytes += static_cast<char>(byte);
    }
    return bytes;
}

}  // namespace

std::string AES128Helper::Encrypt(std::string_view toEncrypt, std::string_view key) {
    std::string cipher;
    Cipher(true, toEncrypt, key, cipher);
    return ToHex(cipher);
}

std::optional<std::string> AES128Helper::Decrypt(std::string_view toDecrypt, std::string_view key) {
    const auto cipher = FromHex(toDecrypt);
    std::string text;
    // Empty input fails as well, since decryption expects at least one padded block.
    if (!cipher || !Cipher(false, *cipher, key, text)) return std::nullopt;
    return text;
}

std::string AES128Helper::getMD5(std::string_view password) { return Md5Hex(password); }

}  // namespace ZQ
