/*
 * Parses JSON text and rebuilds the tree without its nulls. Two functions call each other down the
 * nesting: objects keep numbers and booleans as they are, while lists turn them into text. The
 * source tree is only read.
 */
#include "base/json_helper.h"

#include <boost/json.hpp>

#include "base/json.h"

namespace ZQ {
namespace json = boost::json;

json::object JsonHelper::Decode(std::string_view text) {
    json::error_code error;
    // With an error code to fill, malformed text does not throw.
    const json::value tree = json::parse(text, error);
    return !error && tree.is_object() ? JsonDataToHashtable(tree.get_object()) : json::object();
}

json::object JsonHelper::JsonDataToHashtable(const json::object& tree) {
    json::object map;
    for (const auto& [name, value] : tree) {
        if (value.is_object())
            map[name] = JsonDataToHashtable(value.get_object());
        else if (value.is_array())
            map[name] = JsonDataToList(value.get_array());
        else if (!value.is_null())
            map[name] = value;
    }
    return map;
}

// Leaving out nulls moves later items forward: [null, "a"] becomes ["a"], so positions may differ
// from the source.
json::array JsonHelper::JsonDataToList(const json::array& tree) {
    json::array list;
    for (const json::value& value : tree) {
        if (value.is_object())
            list.push_back(JsonDataToHashtable(value.get_object()));
        else if (value.is_array())
            list.push_back(JsonDataToList(value.get_array()));
        else if (value.is_string())
            list.push_back(value);
        else if (!value.is_null())
            list.push_back(json::string(JsonText(value)));
    }
    return list;
}

}  // namespace ZQ
