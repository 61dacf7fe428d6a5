/*
 * Reads a table's JSON into a fresh set of rows and shows it to readers with one atomic store.
 * Find and All load that pointer once, so each call works on one whole set even while Read puts
 * another in its place.
 */
#include "data/static_data_base.h"

#include <unordered_set>

#include "base/json.h"
#include "base/log.h"
#include "data/static_data_loader.h"
#include "data/table_registry.h"

namespace ZQ {

void StaticTable::LoadData() {
    if (const std::string text = StaticDataLoader::GetText(dataPath()); !text.empty()) Read(text);
}

void StaticTable::Read(std::string_view json) {
    // `_newRows` and `_type` are null until AddTable has set them.
    RegisterTables();
    std::unique_ptr<TableRows> rows(_newRows());
    const Field& idField = *type().FindField("Id");
    std::unordered_set<std::string> ids;
    const std::string* id = nullptr;
    int index = -1;
    std::string error;
    const bool isArray = FromJsonRows(
        json, type(),
        [&] {
            ++index;
            void* row = rows->Add();
            id = static_cast<const std::string*>(idField.in(row));
            return row;
        },
        [&](std::string reason) {
            if (reason.empty() && id->empty()) reason = "no Id";
            if (reason.empty() && !ids.insert(*id).second) reason = "another row has this Id";
            if (reason.empty()) return;
            // Logged before DropLast, which destroys the string that `id` points to.
            EngineLog(className(), ", row ", index, " \"", *id, "\" left out: ", reason);
            rows->DropLast();
        },
        error);
    if (!isArray) return EngineLog(className(), ": ", error);
    // The index holds pointers and views into the row vector, so it is built only when no row will
    // be added or dropped any more.
    rows->MakeIndex();
    rows->former.reset(_rows.load());
    _rows.store(rows.release());
}

const void* StaticTable::Find(std::string_view id) const {
    const TableRows* rows = _rows.load();
    if (!rows) return nullptr;
    const auto found = rows->byId.find(id);
    return found == rows->byId.end() ? nullptr : found->second;
}

std::pair<const void*, std::size_t> StaticTable::All() const {
    const TableRows* rows = _rows.load();
    return rows ? rows->All() : std::pair<const void*, std::size_t>{};
}

}  // namespace ZQ
