#include "base/format.h"

#include <algorithm>
#include <charconv>
#include <cmath>

#include "base/text.h"

namespace ZQ {
namespace {

std::string WithDigits(long long number, std::size_t least) {
    std::string digits = Str(number);
    const std::size_t sign = number < 0;
    if (digits.size() - sign < least) digits.insert(sign, least - (digits.size() - sign), '0');
    return digits;
}

std::string WithDecimals(double number, int decimals) {
    if (!std::isfinite(number)) return Str(number);
    const double scale = std::pow(10.0, decimals);
    const double scaled = std::round(number * scale);          // halves away from zero
    if (std::isfinite(scaled)) number = scaled / scale + 0.0;  // no "-0.00"
    char text[400];
    std::string digits(text, std::to_chars(text, text + sizeof text, number, std::chars_format::fixed, decimals).ptr);
    const auto first = static_cast<std::ptrdiff_t>(digits[0] == '-');
    for (auto at = static_cast<std::ptrdiff_t>(std::min(digits.find('.'), digits.size())) - 3; at > first; at -= 3)
        digits.insert(static_cast<std::size_t>(at), 1, ',');
    return digits;
}

}  // namespace

void FormatValue::AppendTo(std::string& out, std::string_view form) const {
    const char kind = form.empty() ? '\0' : form[0];
    const int usual = kind == 'D' ? 0 : 2;
    const int digits = std::clamp(ParseNumber<int>(form.substr(form.empty() ? 0 : 1)).value_or(usual), 0, 30);
    std::visit(
        [&](auto value) {
            if constexpr (std::is_arithmetic_v<decltype(value)>) {
                if (kind == 'N') return void(out += WithDecimals(static_cast<double>(value), digits));
                if (kind == 'P') return void(out += WithDecimals(static_cast<double>(value) * 100, digits) + '%');
            }
            if constexpr (std::is_integral_v<decltype(value)>)
                if (kind == 'D') return void(out += WithDigits(value, static_cast<std::size_t>(digits)));
            ZQ::AppendTo(out, value);
        },
        _value);
}

std::string Format(std::string_view text, std::span<const FormatValue> values) {
    std::string out;
    for (std::size_t at = 0; at < text.size(); ++at) {
        const char c = text[at];
        if ((c == '{' || c == '}') && text.substr(at + 1, 1) == std::string_view(&c, 1)) {
            out += c;
            ++at;
            continue;
        }
        const std::size_t close = c == '{' ? text.find('}', at) : text.npos;
        if (close != text.npos) {
            const std::string_view inside = text.substr(at + 1, close - at - 1);
            const std::size_t colon = std::min(inside.find(':'), inside.size());
            const auto index = ParseNumber<std::size_t>(inside.substr(0, colon));
            if (index && *index < values.size()) {
                values[*index].AppendTo(out, inside.substr(std::min(colon + 1, inside.size())));
                at = close;
                continue;
            }
        }
        out += c;
    }
    return out;
}

}  // namespace ZQ
