#pragma once
#include <algorithm>
#include <utility>
#include <vector>

namespace ZQ {

// A small map that keeps its entries in the order in which they came. Searches are linear.
template <class Key, class Value>
class OrderedMap {
public:
    using Entry = std::pair<Key, Value>;

    auto begin() const { return _entries.begin(); }
    auto end() const { return _entries.end(); }
    bool empty() const { return _entries.empty(); }
    std::size_t size() const { return _entries.size(); }

    auto find(const Key& key) const { return std::ranges::find(_entries, key, &Entry::first); }
    bool contains(const Key& key) const { return find(key) != end(); }

    // A new key goes to the end.
    Value& operator[](const Key& key) {
        const auto found = std::ranges::find(_entries, key, &Entry::first);
        return found != _entries.end() ? found->second : _entries.emplace_back(key, Value{}).second;
    }
    void erase(const Key& key) {
        std::erase_if(_entries, [&](const Entry& entry) { return entry.first == key; });
    }
    void clear() { _entries.clear(); }

private:
    std::vector<Entry> _entries;
};

}  // namespace ZQ
