#pragma once
#include <array>
#include <concepts>
#include <span>
#include <string>
#include <string_view>
#include <variant>

namespace ZQ {

class FormatValue {
public:
    FormatValue(std::string_view text) : _value(text) {}
    FormatValue(const std::string& text) : _value(std::string_view(text)) {}
    FormatValue(const char* text) : _value(std::string_view(text)) {}
    FormatValue(std::integral auto number) : _value(static_cast<long long>(number)) {}
    FormatValue(float number) : _value(number) {}
    FormatValue(double number) : _value(number) {}

    void AppendTo(std::string& out, std::string_view form) const;

private:
    std::variant<std::string_view, long long, float, double> _value;
};

// For a list that is made at run time. A value only refers to its text, which must outlive the call.
std::string Format(std::string_view text, std::span<const FormatValue> values);

// Fills the placeholders of a text from tables, layouts or servers: {0} is the first value, {0:D2} a whole number of
// two digits at least, {0:N2} has two decimals and grouped thousands, {0:P} is a percentage. Doubled braces are braces.
// What has no value stays as it is.
template <std::convertible_to<FormatValue>... Values>
std::string Format(std::string_view text, const Values&... values) {
    const std::array<FormatValue, sizeof...(Values)> list{FormatValue(values)...};
    return Format(text, std::span<const FormatValue>(list));
}

}  // namespace ZQ
