#pragma once
// Static tables: what designers write, as JSON. A table is a struct of its columns, their description, and one line in
// the register function of its file (data/table_registry.h):
//
//     struct SDTips : StaticData<SDTips> {
//         List<std::string> Tips;
//     };
//     BOOST_DESCRIBE_STRUCT(SDTips, (StaticDataBase), (Tips))
//
//     AddTable<SDTips>("SDTips");
//
// Everyone reads it by SDTips::GetElement(id) and SDTips::GetDataList(). Loaded rows never change. A reload puts new
// rows in their place and keeps the former ones until the end of the run: whoever holds a row may keep it, on any
// thread.

#include <atomic>
#include <span>
#include <string>
#include <string_view>

#include "base/reflect.h"

namespace ZQ {

struct StaticDataBase {
    std::string Id;  // unique within its table
};
BOOST_DESCRIBE_STRUCT(StaticDataBase, (), (Id))

struct TableRows;

// One table, whatever its columns.
class StaticTable {
public:
    std::string_view className() const { return _path.substr(_path.rfind('/') + 1); }
    std::string dataPath() const { return "StaticData/" + std::string(_path); }
    const Type& type() const { return _type(); }  // its columns, for those who ask for them by name

    void LoadData();  // reads the table's file
    // Takes an array of rows in place of the former ones. What cannot be read is logged and left out; text that is no
    // array changes nothing.
    void Read(std::string_view json);

    const void* Find(std::string_view id) const;
    std::pair<const void*, std::size_t> All() const;  // the first row and their number

private:
    template <class Row>
    friend void AddTable(std::string_view path);

    std::string_view _path;  // below "StaticData/"
    TypeFunction _type = nullptr;
    TableRows* (*_newRows)() = nullptr;
    std::atomic<const TableRows*> _rows = nullptr;
};

// The base of a table's row. Base is another row where a table shares the columns of that one.
template <class Row, class Base = StaticDataBase>
struct StaticData : Base {
    static inline constinit StaticTable table{};

    // The row of that id, or none.
    static const Row* GetElement(std::string_view id) { return static_cast<const Row*>(table.Find(id)); }
    // All rows, in the order of the file.
    static std::span<const Row> GetDataList() {
        const auto [first, count] = table.All();
        return {static_cast<const Row*>(first), count};
    }
};

}  // namespace ZQ
