#pragma once

#include <cstdint>
#include <filesystem>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>
#include <unordered_set>
#include <variant>

namespace Engine {

struct KeyHash {
    using is_transparent = void;
    std::size_t operator()(std::string_view key) const { return std::hash<std::string_view>()(key); }
};
using PreferenceValue = std::variant<std::int64_t, double, std::string>;
using PreferenceValues = std::unordered_map<std::string, PreferenceValue, KeyHash, std::equal_to<>>;

/// The keys that differ from what the file holds.
struct PreferenceChanges {
    bool allDeleted = false; ///< before the keys below were written
    std::unordered_set<std::string, KeyHash, std::equal_to<>> keys;

    bool None() const { return !allDeleted && keys.empty(); }
};

/// What stands behind `Preferences`: read whole when it is opened, written row by row. On a desktop it is an
/// SQLite file, in a browser the one database of the page.
class PreferenceFile {
public:
    explicit PreferenceFile(const std::filesystem::path& path);
    ~PreferenceFile();
    PreferenceFile(const PreferenceFile&) = delete;

    /// A damaged one is mended. False when it can't be used now; then `values` are left alone.
    bool Open(PreferenceValues& values);
    /// As much as can be read of one that could not be opened.
    PreferenceValues Peek() const;
    /// Writes all changes or none. A changed key that `values` lacks is deleted. One that broke since it was
    /// opened gets all `values`. After false the changes must be given again.
    bool Write(const PreferenceValues& values, const PreferenceChanges& changes);
    /// How long opening and writing wait for another program's lock from now on.
    void SetPatience(int milliseconds);

    /// It had to be mended when it was opened.
    bool WasDamaged() const;
    /// The last copy is from another day, or there is none. Never for one that was damaged or held nothing
    /// when it was opened, and never in a browser.
    bool IsCopyDue() const;
    /// Copies it beside itself while the game goes on.
    void Copy();
    /// What the last copy holds.
    PreferenceValues Copied() const;

    /// The file, and why it could not be opened or written.
    std::string Problem() const;

private:
    struct Access;
    std::unique_ptr<Access> access;
};

} // namespace Engine
