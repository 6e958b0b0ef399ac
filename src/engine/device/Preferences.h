#pragma once

#include <climits>
#include <filesystem>
#include <functional>
#include <optional>
#include <string>
#include <string_view>

/// What the game remembers from one start to the next: a value for each key. Main thread only.
///
/// A write can be read back at once, and is on the device after the next `Flush`, which writes all or
/// nothing: a game that is killed at any moment finds everything that was flushed (in a browser, but for the
/// last milliseconds). A fault of the file never stops the game; it is logged, and the values last at least
/// until the game ends.
namespace Engine::Preferences {

/// Uses this SQLite file from now on, and forgets what was in memory; without a file the store lives in
/// memory only. A damaged file is kept beside the new one as "NAME.damaged"; what it lacks comes from its
/// last copy. A browser's page has one store, whatever the name.
void Open(const std::filesystem::path& file = {});
/// Flushes, also inside a group, and lets go of the file.
void Close();

/// Numbers can be read as either kind (7.9 as int is 7) and as text; a text that is a number also as that
/// number. What is missing or does not fit reads as `missing`.
int GetInt(std::string_view key, int missing = 0);
float GetFloat(std::string_view key, float missing = 0);
std::string GetString(std::string_view key, std::string_view missing = "");
bool Has(std::string_view key);
/// Long texts without a copy, until the next change of any value; empty for what is no text.
std::string_view ViewText(std::string_view key);

/// None when it is missing or damaged. What is no such number is damaged, and goes by `PutAside`.
std::optional<int> GetIntWithin(std::string_view key, int least, int most = INT_MAX);
std::optional<float> GetFloatWithin(std::string_view key, float least, float most);
/// For a value that is about to be overwritten because it is damaged: copies it to "KEY.damaged" (or
/// "KEY.damaged2"…, never over an earlier one) and names both keys in a warning.
void KeepDamaged(std::string_view key);
/// `KeepDamaged`, and then the key is missing.
void PutAside(std::string_view key);

void SetInt(std::string_view key, int value);
void SetFloat(std::string_view key, float value);
void SetString(std::string_view key, std::string_view value);
void Delete(std::string_view key);
void DeleteAll();

void Flush();

/// The one watcher is told each key that has got another value or was deleted.
void Watch(std::function<void(std::string_view key)> watcher);

/// The file had to be mended when it was opened: what has changed since its last copy may be missing.
bool WasDamaged();
/// Once a day, and only for a file that was whole when it was opened.
bool IsCopyDue();
/// Puts a copy of the file in the place of the last one, while the game goes on.
void Copy();
/// The text that the last copy has for a key; for a list of which damage has taken a part.
std::string GetCopied(std::string_view key);

/// Holds back every flush until the outermost group ends, so that values which belong together land together.
class Group {
public:
    Group();
    ~Group();
    Group(const Group&) = delete;
    Group& operator=(const Group&) = delete;
};

} // namespace Engine::Preferences
