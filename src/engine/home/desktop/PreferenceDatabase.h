#pragma once

#include "engine/home/PreferenceFile.h"

#include <optional>

struct sqlite3;
struct sqlite3_stmt;

namespace Engine {

/// The SQLite file behind a `PreferenceFile`.
class PreferenceDatabase {
public:
    enum class Result { Done, Damaged, Failed };
    static constexpr std::size_t pageSize = 4096; ///< bytes

    PreferenceDatabase() = default;
    ~PreferenceDatabase() { Close(); }
    PreferenceDatabase(const PreferenceDatabase&) = delete;
    PreferenceDatabase& operator=(const PreferenceDatabase&) = delete;

    /// Leaves `values` alone and the file closed unless all went well.
    Result Open(const std::filesystem::path& file, PreferenceValues& values);
    /// Reads a file that is locked, or on a disk that is full or read-only, without opening it. A damaged one
    /// is salvaged.
    static PreferenceValues Peek(const std::filesystem::path& file);
    /// What can still be read of a damaged file, and what it lacks from its last copy. None when the file
    /// can't be read at all.
    struct Remains {
        bool wasAStore;
        PreferenceValues values;
    };
    static std::optional<Remains> Salvage(const std::filesystem::path& file);
    /// How long opening and writing wait for another program's lock from now on.
    void SetPatience(int milliseconds);
    void Close();
    bool IsOpen() const { return database; }

    /// Writes all changes or none. A changed key that `values` lacks is deleted.
    Result Write(const PreferenceValues& values, const PreferenceChanges& changes);

    /// Where the last copy of a file lies.
    static std::filesystem::path CopyOf(const std::filesystem::path& file) { return file.string() + ".copy"; }
    /// Puts a new copy in the place of the last one, in one step. Another thread may have the file open, and
    /// write to it.
    bool Copy(const std::filesystem::path& file);

    /// Why the last operation did not succeed.
    const std::string& Problem() const { return problem; }

    /// Puts a new file with these values in the place of a damaged one, in one step, and opens it. Returns
    /// the name under which the old one is kept; none on failure.
    std::filesystem::path Replace(const std::filesystem::path& file, const PreferenceValues& values);

private:
    int Prepare(const std::filesystem::path& file);
    int ReadAll(PreferenceValues& values);
    int WriteAll(const PreferenceValues& values, const PreferenceChanges& changes);
    int WriteRow(const std::string& key, const PreferenceValue* value);
    Result Judge(int code);

    sqlite3* database = nullptr;
    sqlite3_stmt* update = nullptr;
    sqlite3_stmt* insert = nullptr;
    sqlite3_stmt* remove = nullptr;
    int patience = 0;
    std::string problem;
};

} // namespace Engine
