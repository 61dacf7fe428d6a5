/*
 * Fills numbered places such as {0} or {1:N2} in a text. Format finds the places and passes what
 * follows the colon to AppendTo of the value, which picks digits, decimals, percent or plain text.
 * A place that cannot be filled stays in the text as it is.
 */
#include "core/base/format.h"

#include <algorithm>
#include <charconv>
#include <cmath>

#include "core/base/text.h"

namespace ZQ {
namespace {

std::string WithDigits(long long number, std::size_t least) {
    std::string digits = Str(number);
    const std::size_t sign = number < 0;
    // Zeros go in behind the sign, which does not count as a digit: -5 with at least 3 becomes
    // -005.
    if (digits.size() - sign < least) digits.insert(sign, least - (digits.size() - sign), '0');
    return digits;
}

std::string WithDecimals(double number, int decimals) {
    if (!std::isfinite(number)) return Str(number);
    const double scale = std::pow(10.0, decimals);
    // Rounded here because to_chars would turn 2.5 without decimals into 2, the even neighbour;
    // this gives 3.
    const double scaled = std::round(number * scale);          // halves away from zero
    // If scaling overflowed, the number stays as it was.
    if (std::isfinite(scaled)) number = scaled / scale + 0.0;  // no "-0.00"
    // Room enough: the largest double has 309 digits before the point, and the caller allows at
    // most 30 after it.
    char text[400];
    std::string digits(text, std::to_chars(text, text + sizeof text, number, std::chars_format::fixed, decimals).ptr);
    const auto first = static_cast<std::ptrdiff_t>(digits[0] == '-');
    // Commas go in from the right, so earlier positions stay valid: -1234567.50 gets one at 5,
    // then at 2, and becomes -1,234,567.50. The index is signed because it can fall below 0, and
    // `first` keeps a comma from following the minus.
    for (auto at = static_cast<std::ptrdiff_t>(std::min(digits.find('.'), digits.size())) - 3; at > first; at -= 3)
        digits.insert(static_cast<std::size_t>(at), 1, ',');
    return digits;
}

}  // namespace

void FormatValue::AppendTo(std::string& out, std::string_view form) const {
    const char kind = form.empty() ? '\0' : form[0];
    int digits = kind == 'D' ? 0 : 2;
    // An unreadable count leaves the default: "N" gives 2 decimals, "N0" none.
    if (form.size() > 1) std::from_chars(form.data() + 1, form.data() + form.size(), digits);
    digits = std::clamp(digits, 0, 30);
    std::visit(
        [&](auto value) {
            if constexpr (std::is_arithmetic_v<decltype(value)>) {
                if (kind == 'N') return void(out += WithDecimals(static_cast<double>(value), digits));
                // A share becomes a percentage: 0.256 with "P0" gives 26%.
                if (kind == 'P') return void(out += WithDecimals(static_cast<double>(value) * 100, digits) + '%');
            }
            if constexpr (std::is_integral_v<decltype(value)>)
                if (kind == 'D') return void(out += WithDigits(value, static_cast<std::size_t>(digits)));
            // Values that their form does not fit end here as plain text, such as a fraction with
            // "D3" or a string with "N".
            ZQ::AppendTo(out, value);
        },
        _value);
}

std::string Format(std::string_view text, std::initializer_list<FormatValue> values) {
    std::string out;
    for (std::size_t at = 0; at < text.size(); ++at) {
        const char c = text[at];
        // A doubled brace stands for a single one.
        if ((c == '{' || c == '}') && text.substr(at + 1, 1) == std::string_view(&c, 1)) {
            out += c;
            ++at;
            continue;
        }
        const std::size_t close = c == '{' ? text.find('}', at) : text.npos;
        if (close != text.npos) {
            const std::string_view inside = text.substr(at + 1, close - at - 1);
            const std::string_view number = inside.substr(0, inside.find(':'));
            std::size_t index = 0;
            const auto [end, error] = std::from_chars(number.data(), number.data() + number.size(), index);
            // The whole piece before the colon must be a number, and a value with that index must
            // exist. Otherwise the brace is copied like any other character.
            if (error == std::errc() && end == number.data() + number.size() && index < values.size()) {
                // In "0:N1" the form starts behind the colon, at 2. In "0" there is none, and the
                // minimum keeps substr within the text.
                values.begin()[index].AppendTo(out, inside.substr(std::min(number.size() + 1, inside.size())));
                at = close;
                continue;
            }
        }
        out += c;
    }
    return out;
}

}  // namespace ZQ
