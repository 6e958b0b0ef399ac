#include "engine/home/desktop/PreferenceDatabase.h"

#include "engine/data/Text.h"
#include "engine/home/desktop/PreferenceImage.h"

#include <sqlite3.h>
#include <unistd.h>

namespace Engine {
namespace {

int Run(sqlite3* database, const std::string& sql) {
    return sqlite3_exec(database, sql.c_str(), nullptr, nullptr, nullptr);
}

int RunOnce(sqlite3_stmt* statement) {
    sqlite3_step(statement);
    return sqlite3_reset(statement); // reports what went wrong in the step
}

/// Calls `visit` with each row of the answer.
template <class Visit> int ForRows(sqlite3* database, const char* sql, Visit visit) {
    sqlite3_stmt* rows = nullptr;
    const int code = sqlite3_prepare_v2(database, sql, -1, &rows, nullptr);
    if (code != SQLITE_OK) return code;
    while (sqlite3_step(rows) == SQLITE_ROW) visit(rows);
    return sqlite3_finalize(rows);
}

std::string TextIn(sqlite3_stmt* row, int column) {
    const void* bytes = sqlite3_column_blob(row, column);
    return std::string(static_cast<const char*>(bytes), std::size_t(sqlite3_column_bytes(row, column)));
}

/// Keeps a copy of a file, and takes away what belongs to it; returns the copy's name, none on failure.
std::filesystem::path PutAside(const std::filesystem::path& file) {
    std::error_code problem;
    std::string aside = file.string() + ".damaged";
    for (int number = 2; std::filesystem::exists(aside, problem); ++number)
        aside = Text(file.string(), ".damaged", number);
    if (!std::filesystem::copy_file(file, aside, problem)) {
        std::filesystem::remove(aside, problem);
        return {};
    }
    // The log goes along: SQLite would play it into the new file.
    for (const char* part : {"-wal", "-journal"})
        std::filesystem::rename(file.string() + part, aside + part, problem);
    std::filesystem::remove(file.string() + "-shm", problem);
    return aside;
}

void RemoveWithLog(const std::string& file) {
    std::error_code missing;
    for (const char* part : {"", "-wal", "-shm", "-journal"}) std::filesystem::remove(file + part, missing);
}

} // namespace

PreferenceDatabase::Result PreferenceDatabase::Open(const std::filesystem::path& file,
                                                    PreferenceValues& values) {
    Close();
    int code = sqlite3_open_v2(file.c_str(), &database, SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE, nullptr);
    PreferenceValues read;
    if (code == SQLITE_OK) code = Prepare(file);
    if (code == SQLITE_OK) code = ReadAll(read);
    const Result result = Judge(code);
    if (result == Result::Done) {
        values = std::move(read);
        // Damage to the log takes the file back to where the log began. That is never before the last copy,
        // since what a killed game has left there comes into the file now.
        Run(database, "pragma wal_checkpoint");
    } else {
        Close();
    }
    return result;
}

PreferenceValues PreferenceDatabase::Peek(const std::filesystem::path& file) {
    const std::optional<PreferenceImage> image = PreferenceImage::Of(file);
    if (!image) return {};
    std::string bytes = image->Content();
    if (bytes.size() >= 20) bytes[18] = bytes[19] = 1; // "has no log": the image holds what stood there
    const auto size = sqlite3_int64(bytes.size());
    PreferenceDatabase copy;
    PreferenceValues values;
    int code = sqlite3_open(":memory:", &copy.database);
    if (code == SQLITE_OK)
        code = sqlite3_deserialize(copy.database, "main", reinterpret_cast<unsigned char*>(bytes.data()),
                                   size, size, SQLITE_DESERIALIZE_READONLY);
    if (code == SQLITE_OK) code = copy.ReadAll(values);
    if (code == SQLITE_OK) return values;
    std::optional<Remains> remains = Salvage(file);
    return remains ? std::move(remains->values) : PreferenceValues();
}

std::optional<PreferenceDatabase::Remains> PreferenceDatabase::Salvage(const std::filesystem::path& file) {
    const std::optional<PreferenceImage> image = PreferenceImage::Of(file);
    if (!image) return std::nullopt;
    PreferenceValues copied = Peek(CopyOf(file));
    if (!image->WasAStore() && copied.empty()) return Remains{.wasAStore = false};
    Remains remains{.wasAStore = true, .values = image->Salvage()};
    remains.values.merge(copied); // only the keys that are missing
    return remains;
}

void PreferenceDatabase::SetPatience(int milliseconds) {
    patience = milliseconds;
    if (database) sqlite3_busy_timeout(database, patience);
}

int PreferenceDatabase::Prepare(const std::filesystem::path& file) {
    sqlite3_extended_result_codes(database, 1);
    sqlite3_db_config(database, SQLITE_DBCONFIG_ENABLE_TRIGGER, 0, nullptr); // a stranger's could delete all
    sqlite3_busy_timeout(database, patience);
    bool isNew = true;
    int code = ForRows(database, "select 1 from sqlite_master", [&](sqlite3_stmt*) { isNew = false; });
    if (code != SQLITE_OK) return code;
    if (sqlite3_db_readonly(database, "main")) // if the disk allows writing, a damaged header forbids it
        return access(file.c_str(), W_OK) == 0 ? SQLITE_CORRUPT : SQLITE_READONLY;

    // With the log, synchronous=normal survives any end of the program; only a device that loses its power
    // may lose the last moments, and it never loses more. It saves a slow wait for the disk in each flush.
    // Deleted rows are wiped, so that they do not come back when a damaged file is searched.
    const char* const manner = "pragma journal_mode=wal; pragma synchronous=normal; pragma secure_delete=on;";
    if (isNew)
        code = Run(database, Text("pragma page_size=", pageSize, ";", manner,
                                  "create table if not exists preferences(key text primary key, value)"));
    const auto prepare = [&](const char* sql, sqlite3_stmt*& statement) {
        if (code == SQLITE_OK) code = sqlite3_prepare_v2(database, sql, -1, &statement, nullptr);
    };
    // Not one "upsert": a table that another program made may lack the unique key.
    prepare("update preferences set value=?2 where key=?1", update);
    prepare("insert into preferences(key, value) values(?1, ?2)", insert);
    prepare("delete from preferences where key=?1", remove);
    return code == SQLITE_OK ? Run(database, manner) : code; // only now: a stranger's database stays as it is
}

int PreferenceDatabase::ReadAll(PreferenceValues& values) {
    std::unordered_multiset<std::string> keys;
    int code = ForRows(database, "select key, value from preferences", [&](sqlite3_stmt* row) {
        const std::string& key = *keys.insert(TextIn(row, 0));
        switch (sqlite3_column_type(row, 1)) {
        case SQLITE_NULL:
            break;
        case SQLITE_INTEGER:
            values[key] = std::int64_t(sqlite3_column_int64(row, 1));
            break;
        case SQLITE_FLOAT:
            values[key] = sqlite3_column_double(row, 1);
            break;
        default:
            values[key] = TextIn(row, 1);
        }
    });
    if (code != SQLITE_OK) return code;
    // SQLite passes over much damage without a word. Sorted keys come from its index, and must be the same.
    std::unordered_multiset<std::string> indexed;
    code = ForRows(database, "select key from preferences order by key",
                   [&](sqlite3_stmt* row) { indexed.insert(TextIn(row, 0)); });
    return code == SQLITE_OK && indexed != keys ? SQLITE_CORRUPT : code;
}

void PreferenceDatabase::Close() {
    for (sqlite3_stmt** statement : {&update, &insert, &remove}) {
        sqlite3_finalize(*statement);
        *statement = nullptr;
    }
    sqlite3_close(database);
    database = nullptr;
}

PreferenceDatabase::Result PreferenceDatabase::Write(const PreferenceValues& values,
                                                     const PreferenceChanges& changes) {
    const int code = WriteAll(values, changes);
    const Result result = Judge(code);
    if (result != Result::Done) Run(database, "rollback");
    return result;
}

int PreferenceDatabase::WriteAll(const PreferenceValues& values, const PreferenceChanges& changes) {
    int code = Run(database, "begin immediate");
    if (code == SQLITE_OK && changes.allDeleted) code = Run(database, "delete from preferences");
    for (const std::string& key : changes.keys) {
        if (code != SQLITE_OK) return code;
        const auto found = values.find(key);
        code = WriteRow(key, found == values.end() ? nullptr : &found->second);
    }
    return code == SQLITE_OK ? Run(database, "commit") : code;
}

int PreferenceDatabase::WriteRow(const std::string& key, const PreferenceValue* value) {
    const auto run = [&](sqlite3_stmt* statement) {
        sqlite3_bind_text64(statement, 1, key.data(), key.size(), SQLITE_STATIC, SQLITE_UTF8);
        if (!value) return RunOnce(statement);
        if (auto* whole = std::get_if<std::int64_t>(value)) sqlite3_bind_int64(statement, 2, *whole);
        if (auto* real = std::get_if<double>(value)) sqlite3_bind_double(statement, 2, *real);
        if (auto* text = std::get_if<std::string>(value)) {
            sqlite3_bind_text64(statement, 2, text->data(), text->size(), SQLITE_STATIC, SQLITE_UTF8);
        }
        const int code = RunOnce(statement);
        sqlite3_clear_bindings(statement); // they point into `values`
        return code;
    };
    if (!value) return run(remove);
    const int code = run(update);
    return code == SQLITE_OK && sqlite3_changes(database) == 0 ? run(insert) : code;
}

PreferenceDatabase::Result PreferenceDatabase::Judge(int code) {
    if (code == SQLITE_OK) return Result::Done;
    const bool knowsMore = database && sqlite3_extended_errcode(database) == code;
    problem = Text(knowsMore ? sqlite3_errmsg(database) : sqlite3_errstr(code), " (", code, ")");
    switch (code & 0xff) {
    case SQLITE_CORRUPT:
    case SQLITE_NOTADB:
    case SQLITE_ERROR:
        return Result::Damaged; // a table of another form
    default:
        return code == SQLITE_IOERR_SHORT_READ ? Result::Damaged : Result::Failed;
    }
}

bool PreferenceDatabase::Copy(const std::filesystem::path& file) {
    const std::filesystem::path copy = CopyOf(file);
    const std::string draft = copy.string() + ".new";
    RemoveWithLog(draft); // of a game that was killed at this
    sqlite3_stmt* vacuum = nullptr;
    int code = sqlite3_open_v2(file.c_str(), &database, SQLITE_OPEN_READONLY, nullptr);
    if (code == SQLITE_OK) code = sqlite3_prepare_v2(database, "vacuum into ?1", -1, &vacuum, nullptr);
    if (code == SQLITE_OK) code = sqlite3_bind_text(vacuum, 1, draft.c_str(), -1, SQLITE_STATIC);
    if (code == SQLITE_OK) code = RunOnce(vacuum); // it is safe on the disk then
    const bool isWritten = Judge(code) == Result::Done;
    sqlite3_finalize(vacuum);
    Close();
    std::error_code failure;
    if (isWritten) std::filesystem::rename(draft, copy, failure);
    if (failure) problem = failure.message();
    RemoveWithLog(draft);
    return isWritten && !failure;
}

std::filesystem::path PreferenceDatabase::Replace(const std::filesystem::path& file,
                                                  const PreferenceValues& values) {
    const std::string draft = file.string() + ".mending";
    RemoveWithLog(draft); // of a game that was killed at this
    PreferenceChanges all;
    for (const auto& [key, value] : values) all.keys.insert(key);
    PreferenceValues read;
    const bool isWritten = Open(draft, read) == Result::Done && Write(values, all) == Result::Done &&
                           Judge(Run(database, "pragma wal_checkpoint(truncate)")) == Result::Done;
    Close();
    const std::filesystem::path aside = isWritten ? PutAside(file) : "";
    std::error_code failure;
    if (!aside.empty()) std::filesystem::rename(draft, file, failure);
    RemoveWithLog(draft);
    return !aside.empty() && !failure && Open(file, read) == Result::Done ? aside : "";
}

} // namespace Engine
