/*
 * Seal draws a fresh random nonce and joins it to what RunGcm leaves in the body and the tag. Open
 * cuts the same three pieces out again and gives the text only if the tag fits. A failure at any
 * step ends in nullopt.
 */
#include "game/account/login/device_cipher.h"

#include <openssl/evp.h>
#include <openssl/rand.h>

#include <memory>

#include "engine/host.h"

namespace ZQ {
namespace {

// The first two are the layout on disk: 100 bytes of text become 12 + 100 + 16 = 128.
constexpr int nonceSize = 12, tagSize = 16, deviceKeySize = 32;

unsigned char* BytesOf(std::string& text) { return reinterpret_cast<unsigned char*>(text.data()); }

// In place. Sealing writes the tag, opening checks it.
bool RunGcm(bool seal, std::string& nonce, std::string& text, std::string& tag) {
    const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> owner(EVP_CIPHER_CTX_new(),
                                                                                EVP_CIPHER_CTX_free);
    EVP_CIPHER_CTX* cipher = owner.get();
    std::string key = engine::DeviceKey();
    int length = 0;
    // The order matters: when opening, the expected tag must be set before Final, which compares
    // it; when sealing, the tag can be read only after Final.
    return cipher && key.size() == deviceKeySize &&
           EVP_CipherInit_ex(cipher, EVP_aes_256_gcm(), nullptr, BytesOf(key), BytesOf(nonce), seal) == 1 &&
           EVP_CipherUpdate(cipher, BytesOf(text), &length, BytesOf(text), static_cast<int>(text.size())) == 1 &&
           (seal || EVP_CIPHER_CTX_ctrl(cipher, EVP_CTRL_GCM_SET_TAG, tagSize, tag.data()) == 1) &&
           EVP_CipherFinal_ex(cipher, BytesOf(text) + length, &length) == 1 &&
           (!seal || EVP_CIPHER_CTX_ctrl(cipher, EVP_CTRL_GCM_GET_TAG, tagSize, tag.data()) == 1);
}

}  // namespace

std::optional<std::string> DeviceCipher::Seal(std::string_view text) {
    std::string nonce(nonceSize, 0), body(text), tag(tagSize, 0);
    if (RAND_bytes(BytesOf(nonce), nonceSize) != 1 || !RunGcm(true, nonce, body, tag)) return std::nullopt;
    return nonce + body + tag;
}

std::optional<std::string> DeviceCipher::Open(std::string_view sealed) {
    // Keeps the subtractions below from wrapping. 28 bytes are an empty text.
    if (sealed.size() < nonceSize + tagSize) return std::nullopt;
    std::string nonce(sealed.substr(0, nonceSize)), tag(sealed.substr(sealed.size() - tagSize));
    std::string body(sealed.substr(nonceSize, sealed.size() - nonceSize - tagSize));
    // The body is already deciphered when the tag fails, and must not be handed out.
    if (!RunGcm(false, nonce, body, tag)) return std::nullopt;
    return body;
}

}  // namespace ZQ
