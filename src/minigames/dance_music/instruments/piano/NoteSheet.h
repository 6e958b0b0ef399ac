#pragma once

#include "engine/draw/Sprite.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

enum class Note { C, D, E, F, G, A, B };

/// A white key. Middle C is the C of octave 4.
struct Tone {
    Scripts::Note note = Note::C;
    int octave = 4;

    bool operator==(const Tone& other) const { return note == other.note && octave == other.octave; }
    FIELDS(note, octave)
};

struct RecordingNote {
    Tone tone;
    float noteType = 4; ///< 4 is a quarter note, 2 a half; above 0

    FIELDS(tone, noteType)
};

/// A melody. It may only name tones that a key has.
class NoteSheet : public SettingsAsset {
public:
    Ref<Engine::Sprite> picture; ///< on its card, and large when it has been played
    float speed = 2;             ///< s that a whole note lasts
    std::vector<RecordingNote> notes;

    float DurationOf(const RecordingNote& note) const { return speed / note.noteType; }
    FIELDS(picture, speed, notes)
};

/// Keeps the melody that is chosen.
class INoteSheetHolder {
public:
    virtual ~INoteSheetHolder() = default;
    Ref<NoteSheet> noteSheet;
    /// Lets the child hear what she chooses.
    virtual void PlayBeginning(const Ref<NoteSheet>& sheet) = 0;
};

/// Says which tone its key plays.
class ToneIdentifier : public Component {
public:
    Tone identifier;
    FIELDS(identifier)
};

} // namespace Game::RurerEdar::Music_Instruments::Scripts
