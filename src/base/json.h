#pragma once
// Records to JSON and back, by their description. Members go by exact name, in declared order and without white space;
// unknown ones are ignored, missing and null ones keep the default. A value of the wrong type fails the whole record.
// Maps are objects; sets and arrays are lists.

#include <boost/json/fwd.hpp>
#include <functional>
#include <string>
#include <string_view>

#include "base/reflect.h"

namespace ZQ {

// On failure `error` names the member and `object` may be half filled: read into a fresh one.
bool FromJson(std::string_view text, const Type& type, void* object, std::string& error);
bool FromJson(const boost::json::value& value, const Type& type, void* object, std::string& error);
std::string ToJson(const Type& type, const void* object);
void ToJson(const Type& type, const void* object, boost::json::value& value);
std::string JsonText(const boost::json::value& value);  // compact; whole numbers without exponent
bool IsWritable(const Type& type);                      // false: ToJson would leave a member out

// An array whose rows stand or fall alone: `make` gives room for the next row, `done` gets its error, empty when it
// read well. False when the text is no array.
bool FromJsonRows(std::string_view text, const Type& row, const std::function<void*()>& make,
                  const std::function<void(const std::string& error)>& done, std::string& error);

template <class T>
std::optional<T> FromJson(std::string_view text, std::string* error = nullptr) {
    std::optional<T> value(std::in_place);
    std::string reason;
    if (!FromJson(text, TypeOf<T>(), &*value, reason)) value.reset();
    if (error) *error = std::move(reason);
    return value;
}

template <class T>
std::string ToJson(const T& value) {
    return ToJson(TypeOf<T>(), &value);
}

}  // namespace ZQ
