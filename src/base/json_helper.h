#pragma once
#include <boost/json/fwd.hpp>
#include <string_view>

namespace ZQ {

struct JsonHelper {
    // The object in plain form: no nulls, and every plain value within a list as its text. Empty when the text is no
    // object.
    static boost::json::object Decode(std::string_view text);
    static boost::json::object JsonDataToHashtable(const boost::json::object& tree);
    static boost::json::array JsonDataToList(const boost::json::array& tree);
};

}  // namespace ZQ
