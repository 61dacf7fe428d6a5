#pragma once
// What the server remembers. A record that is kept has a name under which the file knows it, for good, and a
// description of all its members:
//
//     struct Praises {
//         static constexpr std::string_view keptAs = "praises";
//         int count = 0;
//     };
//     BOOST_DESCRIBE_STRUCT(Praises, (), (count))
//
// account.Of<Praises>() is one for each account, world.Of<…>() one for all, world.RowsOf<Guild>() one for each key.
// Ask for it anew in each answer or timer that changes it: that is how it gets written. Members that are added later
// begin with their default.

#include <boost/describe/bases.hpp>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "base/reflect.h"
#include "base/text.h"

namespace ZQ::Server {

class Store;

// A type of record, for those who do not know it.
struct KeptKind {
    std::string_view name;
    TypeFunction type;
    std::shared_ptr<void> (*make)();
    void (*clear)(void* record);

    static std::vector<const KeptKind*>& All();
};

// One record and its row in the file.
struct KeptRow {
    const KeptKind* kind = nullptr;
    std::string owner;
    std::shared_ptr<void> record;  // none: there is no such row
    std::string written;           // what the file holds; empty: nothing
    bool isTouched = false;
    bool isBorrowed = false;  // it leaves the memory when its transaction ends
};

// The rows that the running answer or timer has had in its hands. Calls throw when the file fails.
class Ledger {
public:
    explicit Ledger(Store& store) : _store(store) {}

    KeptRow& Row(const KeptKind& kind, const std::string& owner);  // touched; read when it is first asked for
    std::vector<KeptRow*> ReadAll(const KeptKind& kind);           // those of the file, before any other call
    void Touch(KeptRow& row);
    void Commit();                               // writes those that have changed, all or none
    void RollBack();                             // they are as the file has them again
    std::vector<std::string> Unwritten() const;  // kinds that were changed without being asked for: a family's mistake

private:
    void EndTransaction();

    Store& _store;
    std::map<std::pair<const KeptKind*, std::string>, KeptRow> _rows;
    std::vector<KeptRow*> _touched;
};

namespace kept {

template <class T>
struct Record {
    using Type = T;
};
template <class T>
struct Record<std::optional<T>> : Record<T> {};
template <class T>
requires requires { typename T::Wrapped; }
struct Record<T> : Record<typename T::Wrapped> {};

struct Anything {
    template <class T>
    operator T() const;
};

template <class T, class... Members>
constexpr std::size_t CountMembers() {
    if constexpr (requires { T{Members{}..., Anything{}}; })
        return CountMembers<T, Members..., Anything>();
    else
        return sizeof...(Members);
}

template <class T>
constexpr bool IsFullyDescribed() {
    using namespace boost::describe;
    return boost::mp11::mp_size<describe_members<T, mod_any_access>>::value +
               boost::mp11::mp_size<describe_bases<T, mod_any_access>>::value >=
           CountMembers<T>();
}

template <class T>
struct KindOf {
    using Named = typename Record<T>::Type;
    static_assert(
        requires { Named::keptAs; }, "give the record a name, or ask for it with Transient");
    static_assert(IsFullyDescribed<Named>(), "a member that is not described would be forgotten");

    static constexpr KeptKind kind{Named::keptAs, &TypeOf<T>,
                                   []() -> std::shared_ptr<void> { return std::make_shared<T>(); },
                                   [](void* record) { *static_cast<T*>(record) = T{}; }};
    static inline const bool isListed = (KeptKind::All().push_back(&kind), true);
};

}  // namespace kept

template <class T>
const KeptKind& KindOf() {
    (void)kept::KindOf<T>::isListed;
    return kept::KindOf<T>::kind;
}

// Records of one type by a number, each a row of its own.
template <class T>
class Rows {
public:
    explicit Rows(Ledger& ledger) : _ledger(ledger) {
        for (KeptRow* row : ledger.ReadAll(KindOf<T>())) _rows[ParseNumber<int>(row->owner).value_or(0)] = row;
    }

    T* Find(int key) {
        const auto found = _rows.find(key);
        if (found == _rows.end()) return nullptr;
        _ledger.Touch(*found->second);
        return static_cast<T*>(found->second->record.get());
    }
    int nextKey() const { return _rows.empty() ? 1 : _rows.rbegin()->first + 1; }
    T& Add(int key, T record = {}) {
        KeptRow& row = *(_rows[key] = &_ledger.Row(KindOf<T>(), Str(key)));
        row.record = std::make_shared<T>(std::move(record));
        return *static_cast<T*>(row.record.get());
    }
    void Erase(int key) {
        if (Find(key)) _rows[key]->record = nullptr;
    }
    // To read only, in the order of their keys.
    std::vector<std::pair<int, const T&>> all() const {
        std::vector<std::pair<int, const T&>> records;
        for (const auto& [key, row] : _rows)
            if (row->record) records.emplace_back(key, *static_cast<const T*>(row->record.get()));
        return records;
    }

private:
    Ledger& _ledger;
    std::map<int, KeptRow*> _rows;
};

}  // namespace ZQ::Server
