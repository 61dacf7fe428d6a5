/*
 * Keeps the server's rows of JSON in one SQLite file that a single process holds. Open makes the
 * file if it is missing and has Claim lock and check it, and a Store is built only around a
 * database that passed. From then on four prepared statements, each reset after use, serve the
 * reads and writes. SQLite's exceptions pass through these to the caller, who can have ReasonOf
 * sort them as Open does.
 */
#include "server/store.h"

#include <SQLiteCpp/SQLiteCpp.h>
#include <sqlite3.h>

#include <filesystem>

#include "base/files.h"
#include "base/setting.h"
#include "base/text.h"

namespace ZQ::Server {
namespace {

using Reason = Store::Failure::Reason;

// Stored as the file's user_version. Claim refuses a higher number as Newer and a lower one as
// Damaged, so raising it locks out existing files unless Claim learns to convert them.
constexpr int ourForm = 1;  // of the table and of what its rows hold

// It gets its name with its table in it: whatever has the name and no table has lost it.
void MakeFile(const std::string& file) {
    SQLite::Database made(":memory:", SQLite::OPEN_READWRITE);
    made.exec(Str("CREATE TABLE kept (kind TEXT, owner TEXT, json TEXT NOT NULL, PRIMARY KEY (kind, owner));",
                  "PRAGMA user_version = ", ourForm));
    sqlite3_int64 size = 0;
    const std::unique_ptr<unsigned char, decltype(&sqlite3_free)> bytes(
        sqlite3_serialize(made.getHandle(), "main", &size, 0), sqlite3_free);
    std::error_code ignored;
    std::filesystem::remove(file + "-wal", ignored);  // of a file that was deleted; it would be read into this one
    if (bytes) WriteWholeFile(file, {reinterpret_cast<const char*>(bytes.get()), static_cast<std::size_t>(size)});
}

// Takes the file, and changes nothing before it is known to be ours and whole.
std::optional<Reason> Claim(SQLite::Database& database) {
    // SQLite normally copies a leftover log into the file when its last connection closes, which
    // would alter a file that Claim refuses. The option switches that off, hence the negation.
    const auto writeLogBackOnClose = [&](bool does) {
        sqlite3_db_config(database.getHandle(), SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, !does, nullptr);
    };
    writeLogBackOnClose(false);
    database.exec("PRAGMA locking_mode = EXCLUSIVE");
    const int form = database.execAndGet("PRAGMA user_version").getInt();
    if (form > ourForm) return Reason::Newer;
    // Battles are most of the file, and a bad one spoils no more than its replay.
    constexpr const char* isBad = "SELECT EXISTS (SELECT 1 FROM kept WHERE kind <> 'battle' AND NOT json_valid(json))";
    // The order counts: the rows are parsed only once the structure is known to be sound.
    if (form != ourForm || database.execAndGet("PRAGMA integrity_check(1)").getString() != "ok" ||
        database.execAndGet(isBad).getInt())
        return Reason::Damaged;

    writeLogBackOnClose(true);
    // The empty transaction takes the exclusive lock at once, and the locking mode keeps it after
    // the COMMIT, so a second server fails at its start and not at some later write.
    database.exec("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; BEGIN EXCLUSIVE; COMMIT");
    return std::nullopt;
}

// Leaves a statement ready for its next use, however this one ends.
struct Use {
    Use(SQLite::Statement& statement, std::string_view kind) : statement(statement) {
        statement.bind(1, std::string(kind));
    }
    ~Use() { statement.tryReset(); }
    SQLite::Statement* operator->() const { return &statement; }
    SQLite::Statement& statement;
};

}  // namespace

struct Store::File {
    explicit File(std::unique_ptr<SQLite::Database> claimed) : database(std::move(claimed)) {}

    // Declared first because the statements are prepared from it and must be gone before it
    // closes; members are destroyed in reverse order.
    std::unique_ptr<SQLite::Database> database;
    SQLite::Statement read{*database, "SELECT json FROM kept WHERE kind = ? AND owner = ?"};
    SQLite::Statement readAll{*database, "SELECT owner, json FROM kept WHERE kind = ?"};
    SQLite::Statement write{*database,
                            "INSERT INTO kept VALUES (?, ?, ?) ON CONFLICT DO UPDATE SET json = excluded.json"};
    SQLite::Statement erase{*database, "DELETE FROM kept WHERE kind = ? AND owner = ?"};
};

std::string Store::Failure::Text() const {
    // Indexed by the value of Reason, so both must keep the same order: Newer is 2 and picks the
    // third text.
    constexpr const char* what[] = {"is in use by another server", "is damaged", "was written by a newer program",
                                    "cannot be read or written"};
    return Str("the server does not start: its file ", file, " ", what[static_cast<int>(reason)]);
}

std::string Store::Path() {
    const std::string folder = Setting("serverHome");
    return (folder.empty() ? UserDataPath() + "/server" : folder) + "/accounts.sqlite";
}

std::unique_ptr<Store> Store::Open(const std::string& file, std::optional<Failure>& failure) {
    try {
        if (IsMissing(file)) MakeFile(file);
        auto database = std::make_unique<SQLite::Database>(file, SQLite::OPEN_READWRITE);
        const std::optional<Reason> reason = Claim(*database);
        if (!reason) return std::unique_ptr<Store>(new Store(std::make_unique<File>(std::move(database))));
        failure = {*reason, file};
    } catch (const SQLite::Exception& error) {
        failure = {ReasonOf(error), file};
    }
    return nullptr;
}

// Damaged also covers SQLITE_ERROR, which a missing table gives. A full disk ends as Unwritable.
Reason Store::ReasonOf(const std::runtime_error& error) {
    const auto* ofSQLite = dynamic_cast<const SQLite::Exception*>(&error);
    const int code = ofSQLite ? ofSQLite->getErrorCode() : SQLITE_CORRUPT;  // else its rows cannot be read
    if (code == SQLITE_BUSY || code == SQLITE_LOCKED) return Reason::InUse;
    return code == SQLITE_CORRUPT || code == SQLITE_NOTADB || code == SQLITE_ERROR ? Reason::Damaged
                                                                                   : Reason::Unwritable;
}

Store::Store(std::unique_ptr<File> file) : _file(std::move(file)) {}

Store::~Store() = default;

std::optional<std::string> Store::Read(std::string_view kind, const std::string& owner) {
    const Use read(_file->read, kind);
    read->bind(2, owner);
    return read->executeStep() ? std::optional(read->getColumn(0).getString()) : std::nullopt;
}

// While take runs, the statement is still being stepped, so take must not call ReadAll itself:
// both would share that one statement.
void Store::ReadAll(std::string_view kind, const std::function<void(std::string, std::string)>& take) {
    const Use read(_file->readAll, kind);
    while (read->executeStep()) take(read->getColumn(0).getString(), read->getColumn(1).getString());
}

// An exception before the commit rolls everything back when the transaction is destroyed. Of two
// changes to the same row the later one stands.
void Store::Write(const std::vector<Change>& changes) {
    SQLite::Transaction transaction(*_file->database);
    for (const Change& change : changes) {
        const Use write(change.json.empty() ? _file->erase : _file->write, change.kind);
        write->bind(2, change.owner);
        if (!change.json.empty()) write->bind(3, change.json);
        write->exec();
    }
    transaction.commit();
}

}  // namespace ZQ::Server
