/*
 * Holds records in memory next to the JSON that the file has for them, and writes those whose JSON
 * has come to differ. Row reads and touches a row, the caller changes the record through its
 * pointer, and Commit or RollBack then goes through the touched rows and ends the transaction. A
 * record that is changed without being touched is passed over by both; Unwritten finds such rows.
 */
#include "server/kept.h"

#include <stdexcept>
#include <utility>

#include "base/json.h"
#include "server/store.h"

namespace ZQ::Server {
namespace {

// In place, since families may hold on to the record.
void Restore(KeptRow& row) {
    // No text means no row, which is a null record and not one with default values.
    if (row.written.empty()) return row.record.reset();
    if (row.record)
        row.kind->clear(row.record.get());
    else
        row.record = row.kind->make();
    // The record holds defaults at this point, so members that the text lacks keep them.
    std::string error;
    if (!FromJson(row.written, row.kind->type(), row.record.get(), error))
        throw std::runtime_error(Str("unreadable ", row.kind->name, " of ", row.owner, ": ", error));
}

// A record whose JSON is null counts as absent, and both give the empty string that stands for no
// row.
std::string JsonOf(const KeptRow& row) {
    const std::string json = row.record ? ToJson(row.kind->type(), row.record.get()) : "";
    return json == "null" ? "" : json;
}

// Asking for a record is no reason to write it.
bool IsChanged(const KeptRow& row, const std::string& json) {
    if (json == row.written) return false;
    // Without a row in the file, a record that still equals a fresh one is not worth a write: a
    // count of 0 stays out, a count of 1 goes in. Once a row exists, going back to the defaults is
    // a change like others.
    return !row.written.empty() || json != ToJson(row.kind->type(), row.kind->make().get());
}

}  // namespace

std::vector<const KeptKind*>& KeptKind::All() {
    // Kinds enlist while static objects are being set up, in no fixed order across files, so the
    // list is built at its first use.
    static std::vector<const KeptKind*> kinds;
    return kinds;
}

KeptRow& Ledger::Row(const KeptKind& kind, const std::string& owner) {
    auto found = _rows.find({&kind, owner});
    if (found == _rows.end()) {
        KeptRow row{&kind, owner, nullptr, _store.Read(kind.name, owner).value_or("")};
        // Done before the row enters the map, so unreadable text throws without leaving a
        // half-read row behind.
        Restore(row);
        // Map entries keep their address while others come and go; _touched and Rows hold pointers
        // to them.
        found = _rows.emplace(std::pair(&kind, owner), std::move(row)).first;
    }
    Touch(found->second);
    return found->second;
}

std::vector<KeptRow*> Ledger::ReadAll(const KeptKind& kind) {
    std::vector<KeptRow*> rows;
    _store.ReadAll(kind.name, [&](std::string owner, std::string json) {
        KeptRow row{&kind, owner, nullptr, std::move(json)};
        Restore(row);
        rows.push_back(&_rows.emplace(std::pair(&kind, std::move(owner)), std::move(row)).first->second);
    });
    return rows;
}

void Ledger::Touch(KeptRow& row) {
    if (!std::exchange(row.isTouched, true)) _touched.push_back(&row);
}

void Ledger::Commit() {
    std::vector<KeptRow*> changed;
    std::vector<Store::Change> changes;
    for (KeptRow* row : _touched) {
        std::string json = JsonOf(*row);
        if (!IsChanged(*row, json)) continue;
        changed.push_back(row);
        changes.push_back({row->kind->name, row->owner, std::move(json)});
    }
    // The write comes before `written` is updated. If it throws, `written` still tells what the
    // file holds, and RollBack can restore from it.
    if (!changes.empty()) _store.Write(changes);
    for (std::size_t i = 0; i < changed.size(); ++i) changed[i]->written = std::move(changes[i].json);
    EndTransaction();
}

void Ledger::RollBack() {
    // A row that the file did not have before loses its record here, since its `written` is empty.
    for (KeptRow* row : _touched) Restore(*row);
    EndTransaction();
}

void Ledger::EndTransaction() {
    for (KeptRow* row : std::exchange(_touched, {})) {
        // Reset before the erase, after which a borrowed row no longer exists.
        row->isTouched = false;
        if (row->isBorrowed) _rows.erase({row->kind, row->owner});
    }
}

// Meant for between transactions, since touched rows with changes not yet committed would be
// listed too. A kind appears once for each of its rows concerned.
std::vector<std::string> Ledger::Unwritten() const {
    std::vector<std::string> kinds;
    for (const auto& [key, row] : _rows) {
        KeptRow asRead{row.kind, row.owner, nullptr, row.written};  // an older row lacks the newer members
        Restore(asRead);
        asRead.written = JsonOf(asRead);
        if (IsChanged(asRead, JsonOf(row))) kinds.emplace_back(row.kind->name);
    }
    return kinds;
}

}  // namespace ZQ::Server
