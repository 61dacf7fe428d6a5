#pragma once
#include <array>
#include <string>
#include <string_view>

namespace ZQ {

std::array<unsigned char, 16> Md5(std::string_view bytes);
std::string Md5Hex(std::string_view bytes);  // 32 lower-case digits
std::string ToHex(std::string_view bytes);   // lower case, two digits a byte

}  // namespace ZQ
