#include "engine/device/Preferences.h"

#include "engine/data/Text.h"
#include "engine/device/Log.h"
#include "engine/device/PreferenceFile.h"

#include <climits>

namespace Engine::Preferences {
namespace {

using Result = PreferenceFile::Result;

struct Store {
    PreferenceValues values;
    PreferenceChanges changes;
    std::filesystem::path path;
    PreferenceFile file;
    int groups = 0;
    bool flushAfterGroup = false;
    bool failing = false; // the last flush failed and was logged
};
Store& TheStore() {
    static auto* store = new Store; // never freed: statics may still write while the program ends
    return *store;
}

/// Puts a damaged file aside and begins a new one. Messages name the file, never what is in it.
Result Replace(Store& store, PreferenceValues& values) {
    const std::string problem = store.file.Problem();
    store.file.Close();
    const auto aside = PreferenceFile::PutAside(store.path);
    if (aside.empty()) return Result::Failed;
    Log::Error(Text("Preferences: ", store.path.string(), " is damaged: ", problem, "; kept as ",
                    aside.filename().string(), ", a new one begins"));
    return store.file.Open(store.path, values);
}

void LogInMemory(Store& store) {
    Log::Error(Text("Preferences: cannot use ", store.path.string(), ": ", store.file.Problem(),
                    "; values are kept in memory"));
}

/// A file that was damaged while the game ran is replaced by all that memory holds.
Result Rescue(Store& store) {
    PreferenceValues none;
    if (const Result result = Replace(store, none); result != Result::Done) return result;
    for (const auto& [key, value] : store.values) store.changes.keys.insert(key);
    return store.file.Write(store.values, store.changes);
}

void Write(Store& store) {
    if (!store.changes.None() && store.file.IsOpen()) {
        Result result = store.file.Write(store.values, store.changes);
        if (result == Result::Damaged) result = Rescue(store);
        if (result != Result::Done) { // the changes stay for the next flush: there may be room again
            if (!store.failing) LogInMemory(store);
            store.failing = true;
            return;
        }
        store.failing = false;
    }
    store.changes = {};
}

void Set(std::string_view key, PreferenceValue value) {
    Store& store = TheStore();
    auto found = store.values.find(key);
    if (found == store.values.end()) {
        found = store.values.emplace(key, std::move(value)).first;
    } else if (found->second != value) {
        found->second = std::move(value);
    } else {
        return;
    }
    store.changes.keys.insert(found->first);
}

const PreferenceValue* Find(std::string_view key) {
    const PreferenceValues& values = TheStore().values;
    const auto found = values.find(key);
    return found == values.end() ? nullptr : &found->second;
}

std::optional<double> Number(std::string_view key) {
    const PreferenceValue* value = Find(key);
    if (!value) return {};
    if (auto* whole = std::get_if<std::int64_t>(value)) return double(*whole);
    if (auto* real = std::get_if<double>(value)) return *real;
    const std::string& text = std::get<std::string>(*value);
    double number = 0;
    const auto [end, problem] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (problem != std::errc() || end != text.data() + text.size()) return {};
    return number;
}

} // namespace

void Open(const std::filesystem::path& file) {
    Close();
    Store& store = TheStore();
    store.values.clear();
    store.path = file;
    if (file.empty()) return;
    std::error_code problem; // if there is no folder then, opening the file says so
    std::filesystem::create_directories(file.parent_path(), problem);
    Result result = store.file.Open(file, store.values);
    if (result == Result::Damaged) result = Replace(store, store.values);
    if (result != Result::Done) LogInMemory(store);
}

void Close() {
    Store& store = TheStore();
    Write(store);
    store.file.Close();
    store.changes = {};
    store.failing = false;
}

int GetInt(std::string_view key, int missing) {
    const std::optional<double> number = Number(key);
    if (!number || std::isnan(*number)) return missing;
    return int(std::clamp<double>(*number, INT_MIN, INT_MAX));
}

float GetFloat(std::string_view key, float missing) { return float(Number(key).value_or(missing)); }

std::string GetString(std::string_view key, std::string_view missing) {
    const PreferenceValue* value = Find(key);
    if (!value) return std::string(missing);
    if (auto* whole = std::get_if<std::int64_t>(value)) return Text(*whole);
    if (auto* real = std::get_if<double>(value)) return Text(float(*real));
    return std::get<std::string>(*value);
}

bool Has(std::string_view key) { return Find(key); }

void SetInt(std::string_view key, int value) { Set(key, std::int64_t(value)); }
void SetFloat(std::string_view key, float value) { Set(key, double(value)); }
void SetString(std::string_view key, std::string_view value) { Set(key, std::string(value)); }

void Delete(std::string_view key) {
    Store& store = TheStore();
    const auto found = store.values.find(key);
    if (found == store.values.end()) return;
    store.changes.keys.insert(found->first);
    store.values.erase(found);
}

void DeleteAll() {
    Store& store = TheStore();
    store.values.clear();
    store.changes = {.allDeleted = true};
}

void Flush() {
    Store& store = TheStore();
    if (store.groups > 0) {
        store.flushAfterGroup = true;
    } else {
        Write(store);
    }
}

Group::Group() { ++TheStore().groups; }

Group::~Group() {
    Store& store = TheStore();
    if (--store.groups > 0 || !store.flushAfterGroup) return;
    store.flushAfterGroup = false;
    Write(store);
}

} // namespace Engine::Preferences
