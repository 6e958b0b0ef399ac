#pragma once

#include "engine/Engine.h"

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
/// these in its place, after `KeepDamaged`. `mend` puts right what only the caller can know to be wrong, and
/// tells whether there was any such thing; that counts as damage, too.
template <class Record> Record Load(const std::string& key, bool (*mend)(Record&) = nullptr);

/// For a value that is about to be overwritten because it is damaged: copies it to "KEY.damaged" (or
/// "KEY.damaged2"…, never over an earlier one) and names both keys in a warning.
void KeepDamaged(const std::string& key);

// ---- behind it ----

void Write(const std::string& key, const std::string& text);
/// Into an empty record. False when the text was damaged.
bool Read(const std::string& key, void* record, const Engine::FieldType& type);

template <class Record> void Save(const std::string& key, const Record& record) {
    Write(key, Engine::ToJson(record));
}

template <class Record> Record Load(const std::string& key, bool (*mend)(Record&)) {
    Record record;
    const bool wasWhole = Read(key, &record, Engine::FieldTypeOf<Record>());
    const bool wasMended = mend && mend(record);
    if (!wasWhole || wasMended) {
        KeepDamaged(key);
        Save(key, record);
    }
    return record;
}

} // namespace SavedRecord
