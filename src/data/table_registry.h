#pragma once
#include <memory>
#include <unordered_map>
#include <vector>

#include "data/static_data_base.h"

namespace ZQ {

// The rows of one reading of a table. They never change once the table shows them.
struct TableRows {
    virtual ~TableRows() = default;
    virtual void* Add() = 0;
    virtual void DropLast() = 0;
    virtual void MakeIndex() = 0;
    virtual std::pair<const void*, std::size_t> All() const = 0;

    std::unordered_map<std::string_view, const void*> byId;
    std::unique_ptr<const TableRows> former;
};

template <class Row>
struct TableRowsOf : TableRows {
    void* Add() override { return &rows.emplace_back(); }
    void DropLast() override { rows.pop_back(); }
    void MakeIndex() override {
        for (const Row& row : rows) byId.emplace(row.Id, &row);
    }
    std::pair<const void*, std::size_t> All() const override { return {rows.data(), rows.size()}; }

    std::vector<Row> rows;
};

void AddToRegistry(StaticTable& table);

// Makes a table known. `path` is its file below "StaticData/" and ends in the name of the class.
template <class Row>
void AddTable(std::string_view path) {
    StaticTable& table = Row::table;
    table._path = path;
    table._type = &TypeOf<Row>;
    table._newRows = []() -> TableRows* { return new TableRowsOf<Row>; };
    AddToRegistry(table);
}

void RegisterTables();  // all of them; only the first call does anything

StaticTable* FindTable(std::string_view className);  // none when no class has that name

}  // namespace ZQ
