#include "engine/home/PreferenceFile.h"

#include "engine/data/Text.h"
#include "engine/device/Log.h"
#include "engine/home/desktop/PreferenceDatabase.h"

#include <chrono>
#include <future>

namespace Engine {

using Result = PreferenceDatabase::Result;

struct PreferenceFile::Access {
    std::filesystem::path path;
    PreferenceDatabase database;
    bool wasDamaged = false, wasEmpty = false; ///< when it was opened
    std::future<void> copying; ///< ends before the rest: whoever closes the file last tidies its log away

    bool Open(PreferenceValues& values);
    bool Replace(const PreferenceValues& values);
};

/// Puts a damaged file aside and begins a new one. Messages name the file, never what is in it.
bool PreferenceFile::Access::Replace(const PreferenceValues& values) {
    const std::string problem = database.Problem().empty() ? "nothing is in it" : database.Problem();
    const auto aside = database.Replace(path, values);
    if (aside.empty()) return false;
    Log::Error(Text("Preferences: ", path.string(), " is damaged: ", problem, "; kept as ",
                    aside.filename().string(), ", a new one begins with ", values.size(), " values"));
    return true;
}

bool PreferenceFile::Access::Open(PreferenceValues& values) {
    std::error_code problem; // if there is no folder then, opening the file says so
    std::filesystem::create_directories(path.parent_path(), problem);
    const bool isEmptied = std::filesystem::file_size(path, problem) == 0 &&
                           !PreferenceDatabase::Peek(PreferenceDatabase::CopyOf(path)).empty();
    const Result result = isEmptied ? Result::Damaged : database.Open(path, values);
    wasDamaged = result == Result::Damaged;
    wasEmpty = values.empty();
    if (!wasDamaged) return result == Result::Done;
    std::optional<PreferenceDatabase::Remains> remains = PreferenceDatabase::Salvage(path);
    if (!remains) return false;
    if (remains->wasAStore) {
        const bool isMended = Replace(remains->values);
        if (isMended) values = std::move(remains->values);
        return isMended;
    }
    const std::string stranger = path.string();
    path += ".instead";
    Log::Error(Text("Preferences: ", stranger, " is no store and is left alone; ", path.filename().string(),
                    " is used"));
    return Open(values);
}

PreferenceFile::PreferenceFile(const std::filesystem::path& path) : access(new Access{.path = path}) {}
PreferenceFile::~PreferenceFile() = default;

bool PreferenceFile::Open(PreferenceValues& values) { return access->Open(values); }
PreferenceValues PreferenceFile::Peek() const { return PreferenceDatabase::Peek(access->path); }
void PreferenceFile::SetPatience(int milliseconds) { access->database.SetPatience(milliseconds); }

bool PreferenceFile::Write(const PreferenceValues& values, const PreferenceChanges& changes) {
    if (changes.None()) return true;
    PreferenceDatabase& database = access->database;
    const Result result = database.IsOpen() ? database.Write(values, changes) : Result::Damaged;
    return result == Result::Damaged ? access->Replace(values) : result == Result::Done;
}

bool PreferenceFile::WasDamaged() const { return access->wasDamaged; }

bool PreferenceFile::IsCopyDue() const {
    if (access->wasDamaged || access->wasEmpty) return false;
    std::error_code missing;
    const auto copied = std::filesystem::last_write_time(PreferenceDatabase::CopyOf(access->path), missing);
    const auto day = [](auto time) { return std::chrono::floor<std::chrono::days>(time); };
    return missing || day(copied) != day(decltype(copied)::clock::now());
}

void PreferenceFile::Copy() {
    access->copying = std::async(std::launch::async, [file = access->path] {
        PreferenceDatabase database;
        if (!database.Copy(file))
            Log::Warning(Text("Preferences: cannot copy ", file.string(), ": ", database.Problem(),
                              "; an older copy stays"));
    });
}

PreferenceValues PreferenceFile::Copied() const {
    return PreferenceDatabase::Peek(PreferenceDatabase::CopyOf(access->path));
}

std::string PreferenceFile::Problem() const {
    return Text(access->path.string(), ": ", access->database.Problem());
}

} // namespace Engine
