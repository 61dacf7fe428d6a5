#pragma once
// What opens an account is never stored as it came.

#include <string>
#include <string_view>

namespace ZQ::Server {

std::string Fingerprint(std::string_view secret);  // for what nobody can guess: a device's identifier
std::string NewSalt();
std::string SlowHash(std::string_view password, const std::string& salt);  // empty: it could not be computed

}  // namespace ZQ::Server
