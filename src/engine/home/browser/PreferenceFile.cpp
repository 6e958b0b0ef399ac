#include "engine/home/PreferenceFile.h"

#include <cstdlib>
#include <emscripten.h>

// The rows lie in IndexedDB. A page must wait for that, but the game can't: page/store.js reads them before
// the game starts, and takes changes to save them beside it.

namespace Engine {

namespace {

std::string Named(int text) { // which the page has allocated
    const std::string copy = reinterpret_cast<char*>(text);
    std::free(reinterpret_cast<char*>(text));
    return copy;
}

PreferenceValue ValueOf(int row) {
    if (EM_ASM_INT({ return typeof Store.rows[$0][1] == "number"; }, row)) {
        const double number = EM_ASM_DOUBLE({ return Store.rows[$0][1]; }, row);
        const auto whole = std::int64_t(std::clamp<double>(number, INT_MIN, INT_MAX));
        return double(whole) == number ? PreferenceValue(whole) : number;
    }
    std::string text(std::size_t(EM_ASM_INT({ return Store.rows[$0][1].length; }, row)), 0);
    EM_ASM({ HEAPU8.set(Store.rows[$0][1], $1); }, row, text.data());
    return text;
}

/// Without a value the key is deleted.
void Put(const std::string& key, const PreferenceValue* value) {
    if (!value) {
        EM_ASM({ Store.set(UTF8ToString($0)); }, key.c_str());
    } else if (auto* text = std::get_if<std::string>(value)) {
        EM_ASM(
            { Store.set(UTF8ToString($0), HEAPU8.slice($1, $1 + $2)); }, key.c_str(), text->data(),
            text->size());
    } else {
        auto* whole = std::get_if<std::int64_t>(value);
        EM_ASM(
            { Store.set(UTF8ToString($0), $1); }, key.c_str(),
            whole ? double(*whole) : std::get<double>(*value));
    }
}

} // namespace

struct PreferenceFile::Access {};

PreferenceFile::PreferenceFile(const std::filesystem::path&) {}
PreferenceFile::~PreferenceFile() {
    EM_ASM({ Store.leave(); });
}

bool PreferenceFile::Open(PreferenceValues& values) {
    const int count = EM_ASM_INT({ return Store.rows ? Store.rows.length : -1; });
    if (count < 0) return false;
    values.clear();
    for (int row = 0; row < count; ++row)
        values[Named(EM_ASM_INT({ return allocateUTF8(Store.rows[$0][0]); }, row))] = ValueOf(row);
    EM_ASM({ Store.rows = []; }); // the game has them now
    return true;
}

PreferenceValues PreferenceFile::Peek() const { return {}; }

bool PreferenceFile::Write(const PreferenceValues& values, const PreferenceChanges& changes) {
    const bool isCleared = EM_ASM_INT({ return Store.isCleared; });
    if (changes.allDeleted || isCleared) EM_ASM({ Store.deleteAll(); });
    if (isCleared) {
        for (const auto& [key, value] : values) Put(key, &value);
    } else {
        for (const std::string& key : changes.keys) {
            const auto found = values.find(key);
            Put(key, found == values.end() ? nullptr : &found->second);
        }
    }
    EM_ASM({ Store.save(); });
    return Problem().empty();
}

void PreferenceFile::SetPatience(int) {} // nobody else locks it

// There is no file that could be copied, or be damaged in a part of its rows only.
bool PreferenceFile::WasDamaged() const { return false; }
bool PreferenceFile::IsCopyDue() const { return false; }
void PreferenceFile::Copy() {}
PreferenceValues PreferenceFile::Copied() const { return {}; }

std::string PreferenceFile::Problem() const {
    return Named(EM_ASM_INT({ return allocateUTF8(Store.problem); }));
}

} // namespace Engine
