#pragma once
#include <algorithm>
#include <type_traits>

namespace ZQ::Server {

// The first element whose member has that value; or none.
template <class List, class Record, class Value>
auto* Find(List& list, Value Record::*member, const std::type_identity_t<Value>& value) {
    const auto found =
        std::find_if(list.begin(), list.end(), [&](const auto& element) { return element.*member == value; });
    return found == list.end() ? nullptr : &*found;
}

}  // namespace ZQ::Server
