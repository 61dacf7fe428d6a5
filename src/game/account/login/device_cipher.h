#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace ZQ {

// For secrets on disk: AES-256-GCM under the device's key. Sealed, a text is nonce, ciphertext and tag.
struct DeviceCipher {
    static std::optional<std::string> Seal(std::string_view text);
    static std::optional<std::string> Open(std::string_view sealed);  // none: damaged, or of another device
};

}  // namespace ZQ
