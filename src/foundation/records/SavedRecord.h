#pragma once

#include "engine/Engine.h"
#include "engine/device/Preferences.h"

/// The one way to keep a list on the device: dolls, outfits, scores, posters. A record is a class whose
/// `FIELDS` name one list, of records or of names.
///
///     auto list = SavedRecord::Load<ScoreContainer>("Bowling_Score");
///     list.Scores.push_back(score);
///     SavedRecord::Save("Bowling_Score", list);
namespace SavedRecord {

/// It is on the device when this returns.
template <class Record> void Save(const std::string& key, const Record& record);

/// Empty when nothing is saved. Of a damaged text it gives every entry that can still be read, and saves
/// these in its place, after `Preferences::KeepDamaged`. `mend` puts right what only the caller can know to
/// be wrong, and tells whether there was any such thing; that counts as damage, too.
template <class Record> Record Load(const std::string& key, bool (*mend)(Record&) = nullptr);
/// The same for entries that have copies elsewhere. When the text is damaged or gone, `restore` is called
/// last; it adds what is missing, and tells whether there was any.
template <class Record>
Record Load(const std::string& key, bool (*mend)(Record&), std::invocable<Record&> auto restore);

/// The list as it was when the store was last copied.
template <class Record> Record LoadCopied(const std::string& key);

// ---- behind it ----

void Write(const std::string& key, const std::string& text);
enum class Found { Nothing, Damaged, Whole };
/// Into an empty record.
Found Read(std::string_view text, void* record, const Engine::FieldType& type);

template <class Record> void Save(const std::string& key, const Record& record) {
    Write(key, Engine::ToJson(record));
}

template <class Record> Record LoadCopied(const std::string& key) {
    Record record;
    Read(Engine::Preferences::GetCopied(key), &record, Engine::FieldTypeOf<Record>());
    return record;
}

template <class Record> Record Load(const std::string& key, bool (*mend)(Record&)) {
    return Load<Record>(key, mend, [](Record&) { return false; });
}

template <class Record>
Record Load(const std::string& key, bool (*mend)(Record&), std::invocable<Record&> auto restore) {
    namespace Preferences = Engine::Preferences;
    Record record;
    const Found found = Preferences::Has(key)
                            ? Read(Preferences::ViewText(key), &record, Engine::FieldTypeOf<Record>())
                            : Found::Nothing;
    const bool wasMended = mend && mend(record);
    const bool wasRestored = found != Found::Whole && restore(record);
    const bool wasDamaged = found == Found::Damaged || wasMended;
    if (wasDamaged) Preferences::KeepDamaged(key);
    if (wasDamaged || wasRestored) Save(key, record);
    return record;
}

} // namespace SavedRecord
