#include "engine/device/PreferenceFile.h"

#include "engine/data/Text.h"

#include <sqlite3.h>

namespace Engine {
namespace {

constexpr int patience = 250; // ms that a write waits while another program reads or copies the file

int Run(sqlite3* database, const std::string& sql) {
    return sqlite3_exec(database, sql.c_str(), nullptr, nullptr, nullptr);
}

int RunOnce(sqlite3_stmt* statement) {
    sqlite3_step(statement);
    return sqlite3_reset(statement); // reports what went wrong in the step
}

} // namespace

PreferenceFile::Result PreferenceFile::Open(const std::filesystem::path& file, PreferenceValues& values) {
    const Result result = Open(file, values, "normal");
    // A full disk has no room for the little file through which programs share this one, but it can still be
    // read.
    return result == Result::Failed ? Open(file, values, "exclusive") : result;
}

PreferenceFile::Result PreferenceFile::Open(const std::filesystem::path& file, PreferenceValues& values,
                                            const char* sharing) {
    Close();
    int code = sqlite3_open_v2(file.c_str(), &database, SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE, nullptr);
    PreferenceValues read;
    if (code == SQLITE_OK) code = Prepare(sharing);
    if (code == SQLITE_OK) code = ReadAll(read);
    const Result result = Judge(code);
    if (result == Result::Done) {
        values = std::move(read);
    } else {
        Close();
    }
    return result;
}

int PreferenceFile::Prepare(const char* sharing) {
    sqlite3_extended_result_codes(database, 1);
    sqlite3_busy_timeout(database, patience);
    // With the log, synchronous=normal survives any end of the program; only a device that loses its power
    // may lose the last moments, and it never loses more. It saves a slow wait for the disk in each flush.
    int code = Run(database, Text("pragma locking_mode=", sharing,
                                  "; pragma journal_mode=wal; pragma synchronous=normal;"
                                  "create table if not exists preferences(key text primary key, value)"));
    const auto prepare = [&](const char* sql, sqlite3_stmt*& statement) {
        if (code == SQLITE_OK) code = sqlite3_prepare_v2(database, sql, -1, &statement, nullptr);
    };
    // Not one "upsert": a table that another program made may lack the unique key.
    prepare("update preferences set value=?2 where key=?1", update);
    prepare("insert into preferences(key, value) values(?1, ?2)", insert);
    prepare("delete from preferences where key=?1", remove);
    return code;
}

int PreferenceFile::ReadAll(PreferenceValues& values) {
    sqlite3_stmt* rows = nullptr;
    int code = sqlite3_prepare_v2(database, "select key, value from preferences", -1, &rows, nullptr);
    if (code != SQLITE_OK) return code;
    const auto text = [&](int column) {
        const void* bytes = sqlite3_column_blob(rows, column);
        return std::string(static_cast<const char*>(bytes), std::size_t(sqlite3_column_bytes(rows, column)));
    };
    while (sqlite3_step(rows) == SQLITE_ROW) {
        switch (sqlite3_column_type(rows, 1)) {
        case SQLITE_NULL:
            break;
        case SQLITE_INTEGER:
            values[text(0)] = std::int64_t(sqlite3_column_int64(rows, 1));
            break;
        case SQLITE_FLOAT:
            values[text(0)] = sqlite3_column_double(rows, 1);
            break;
        default:
            values[text(0)] = text(1);
        }
    }
    return sqlite3_finalize(rows);
}

void PreferenceFile::Close() {
    for (sqlite3_stmt** statement : {&update, &insert, &remove}) {
        sqlite3_finalize(*statement);
        *statement = nullptr;
    }
    sqlite3_close(database);
    database = nullptr;
}

PreferenceFile::Result PreferenceFile::Write(const PreferenceValues& values,
                                             const PreferenceChanges& changes) {
    const int code = WriteAll(values, changes);
    const Result result = Judge(code);
    if (result != Result::Done) Run(database, "rollback");
    return result;
}

int PreferenceFile::WriteAll(const PreferenceValues& values, const PreferenceChanges& changes) {
    int code = Run(database, "begin immediate");
    if (code == SQLITE_OK && changes.allDeleted) code = Run(database, "delete from preferences");
    for (const std::string& key : changes.keys) {
        if (code != SQLITE_OK) return code;
        const auto found = values.find(key);
        code = WriteRow(key, found == values.end() ? nullptr : &found->second);
    }
    return code == SQLITE_OK ? Run(database, "commit") : code;
}

int PreferenceFile::WriteRow(const std::string& key, const PreferenceValue* value) {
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

PreferenceFile::Result PreferenceFile::Judge(int code) {
    if (code == SQLITE_OK) return Result::Done;
    problem = Text(database ? sqlite3_errmsg(database) : sqlite3_errstr(code), " (", code, ")");
    switch (code & 0xff) {
    case SQLITE_CORRUPT:
    case SQLITE_NOTADB:
    case SQLITE_ERROR:
        return Result::Damaged; // a table of another form
    default:
        return code == SQLITE_IOERR_SHORT_READ ? Result::Damaged : Result::Failed;
    }
}

std::filesystem::path PreferenceFile::PutAside(const std::filesystem::path& file) {
    std::filesystem::path aside = file;
    aside += ".damaged";
    for (int number = 2; std::filesystem::exists(aside); ++number) {
        aside = file;
        aside += Text(".damaged", number);
    }
    std::error_code problem;
    std::filesystem::rename(file, aside, problem);
    if (problem) return {};
    // The log goes along: SQLite would play it into the new file.
    for (const char* part : {"-wal", "-journal"}) {
        std::error_code missing;
        std::filesystem::rename(file.string() + part, aside.string() + part, missing);
    }
    std::filesystem::remove(file.string() + "-shm", problem);
    return aside;
}

} // namespace Engine
