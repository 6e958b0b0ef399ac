#include "engine/device/Preferences.h"

#include "engine/data/Text.h"
#include "engine/device/Log.h"
#include "engine/home/PreferenceFile.h"

#include <climits>

namespace Engine::Preferences {
namespace {

// How long to wait, in ms, while another program has locked the file.
constexpr int usualPatience = 250; // it reads or copies it
constexpr int lastPatience = 2000; // when the game ends there is no later try

/// What the game went by while its file could not be opened.
struct Meanwhile {
    PreferenceValues seen; ///< as much as could be read of it
    std::unordered_set<std::string, KeyHash, std::equal_to<>> usedKeys;
};

struct Store {
    PreferenceValues values;
    PreferenceChanges changes;
    std::optional<PreferenceFile> file;
    std::optional<Meanwhile> meanwhile;
    std::map<std::string, std::string, std::less<>> standIns; // keys that are used in the place of others
    std::function<void(std::string_view)> watcher;
    int groups = 0;
    bool flushAfterGroup = false;
    bool failing = false; // the last flush failed and was logged
};
Store& TheStore() {
    static auto* store = new Store; // never freed: statics may still write while the program ends
    return *store;
}

void LogInMemory(Store& store) {
    if (std::exchange(store.failing, true)) return;
    Log::Error(Text("Preferences: cannot use ", store.file->Problem(), "; values are kept in memory"));
}

/// Whoever took a key for missing may remember that: its old value must be out of his reach from now on.
void Divert(Store& store, const std::string& key) {
    const std::string& standIn = store.standIns[key] = key + ".meanwhile";
    store.values.erase(standIn);
    if (auto own = store.values.extract(key)) store.values[standIn] = std::move(own.mapped());
    store.changes.keys.erase(key);
    store.changes.keys.insert(standIn);
    Log::Warning(
        Text("Preferences: \"", key, "\" was read too late; this game goes on under \"", standIn, "\""));
}

/// Joins a game that began without its file to what the file holds, if that can be opened now.
void TryAgain(Store& store, int patience = 0) {
    PreferenceValues found;
    store.file->SetPatience(patience);
    const bool isOpen = store.file->Open(found);
    store.file->SetPatience(std::max(patience, usualPatience));
    if (!isOpen) return;
    const Meanwhile meanwhile = *std::exchange(store.meanwhile, std::nullopt);
    for (auto& [key, value] : found) {
        const auto seen = meanwhile.seen.find(key);
        if (seen != meanwhile.seen.end() && seen->second == value) continue;
        if (meanwhile.usedKeys.contains(key)) Divert(store, key);
        if (!store.changes.keys.contains(key)) store.values[key] = std::move(value);
    }
}

void Write(Store& store) {
    if (store.meanwhile) TryAgain(store);
    if (store.meanwhile) return;
    if (store.file) {
        if (!store.file->Write(store.values, store.changes))
            return LogInMemory(store); // the changes stay for the next flush: there may be room again
        store.failing = false;
    }
    store.changes = {};
}

/// Every read and write begins here. Gives the key under which the value stands in this game.
std::string_view Use(Store& store, std::string_view key) {
    if (store.meanwhile && !store.meanwhile->usedKeys.contains(key)) TryAgain(store);
    if (store.meanwhile) store.meanwhile->usedKeys.emplace(key);
    const auto standIn = store.standIns.find(key);
    return standIn == store.standIns.end() ? key : standIn->second;
}

void Set(std::string_view key, PreferenceValue value) {
    Store& store = TheStore();
    key = Use(store, key);
    auto found = store.values.find(key);
    if (found == store.values.end()) {
        found = store.values.emplace(key, std::move(value)).first;
    } else if (found->second != value) {
        found->second = std::move(value);
    } else {
        return;
    }
    store.changes.keys.insert(found->first);
    if (store.watcher) store.watcher(key);
}

const PreferenceValue* Find(std::string_view key) {
    Store& store = TheStore();
    const auto found = store.values.find(Use(store, key));
    return found == store.values.end() ? nullptr : &found->second;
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
    store.standIns.clear();
    if (file.empty()) return;
    store.file.emplace(file).SetPatience(usualPatience);
    if (store.file->Open(store.values)) return;
    LogInMemory(store);
    store.values = store.file->Peek();
    store.meanwhile = Meanwhile{.seen = store.values};
}

void Close() {
    Store& store = TheStore();
    if (store.file) store.file->SetPatience(lastPatience);
    if (store.meanwhile && !store.changes.None()) TryAgain(store, lastPatience);
    Write(store);
    store.file.reset();
    store.meanwhile.reset();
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

std::string_view ViewText(std::string_view key) {
    const auto* text = std::get_if<std::string>(Find(key));
    return text ? *text : std::string_view();
}

std::optional<int> GetIntWithin(std::string_view key, int least, int most) {
    const std::optional<double> number = Number(key);
    if (number && *number >= least && *number <= most) return int(*number);
    if (Has(key)) PutAside(key);
    return {};
}

std::optional<float> GetFloatWithin(std::string_view key, float least, float most) {
    const std::optional<double> number = Number(key);
    if (number && *number >= least && *number <= most) return float(*number);
    if (Has(key)) PutAside(key);
    return {};
}

void KeepDamaged(std::string_view key) {
    const std::string text = GetString(key);
    std::string aside = Text(key, ".damaged");
    for (int number = 2; GetString(aside, text) != text; ++number) aside = Text(key, ".damaged", number);
    SetString(aside, text);
    Log::Warning(Text("the saved \"", key, "\" was damaged and is mended; what stood there is kept as \"",
                      aside, "\""));
}

void PutAside(std::string_view key) {
    KeepDamaged(key);
    Delete(key);
    Flush();
}

void SetInt(std::string_view key, int value) { Set(key, std::int64_t(value)); }
void SetFloat(std::string_view key, float value) { Set(key, double(value)); }
void SetString(std::string_view key, std::string_view value) { Set(key, std::string(value)); }

void Delete(std::string_view key) {
    Store& store = TheStore();
    const auto found = store.values.find(Use(store, key));
    if (found == store.values.end()) return;
    store.changes.keys.insert(found->first);
    store.values.erase(found);
    if (store.watcher) store.watcher(key);
}

void DeleteAll() {
    Store& store = TheStore();
    if (store.meanwhile) { // only what this game has seen
        for (const auto& [key, value] : std::exchange(store.values, {})) store.changes.keys.insert(key);
        for (const std::string& key : store.changes.keys) store.meanwhile->usedKeys.insert(key);
        return;
    }
    store.values.clear();
    store.standIns.clear();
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

bool WasDamaged() { return TheStore().file && TheStore().file->WasDamaged(); }

bool IsCopyDue() {
    const Store& store = TheStore();
    return store.file && !store.meanwhile && store.file->IsCopyDue();
}

void Copy() {
    if (TheStore().file) TheStore().file->Copy();
}

std::string GetCopied(std::string_view key) {
    const Store& store = TheStore();
    const PreferenceValues copied = store.file ? store.file->Copied() : PreferenceValues();
    const auto found = copied.find(key);
    const auto* text = found == copied.end() ? nullptr : std::get_if<std::string>(&found->second);
    return text ? *text : "";
}

void Watch(std::function<void(std::string_view)> watcher) { TheStore().watcher = std::move(watcher); }

Group::Group() { ++TheStore().groups; }

Group::~Group() {
    Store& store = TheStore();
    if (--store.groups > 0 || !store.flushAfterGroup) return;
    store.flushAfterGroup = false;
    Write(store);
}

} // namespace Engine::Preferences
