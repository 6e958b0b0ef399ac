#pragma once

#include "Cache.h"
#include "engine/Engine.h"
#include "engine/data/Value.h"
#include <filesystem>

namespace Bake {

struct Sound {
    int rate = 44100; // samples a second
    int channels = 1;
    std::vector<float> samples; // -1 to 1; channels take turns
    std::string comment;        // that stands in its file

    float Seconds() const { return float(samples.size()) / float(rate * channels); }
};

/// One sound file that the game shall have.
struct SoundItem {
    std::string name;             // path in the folder of sounds, without extension, in exact case
    std::filesystem::path source; // is named when something is wrong
    uint64_t key;                 // changes whenever the sound would
    std::function<Sound()> make;  // called on any thread, if at all; may throw
};

/// The effects in `content`/sounds, the tunes in `content`/music and the spoken lines in `content`/voices.
/// The README in each of these folders tells how they are written.
std::vector<SoundItem> Effects(const std::filesystem::path& content);
std::vector<SoundItem> Tunes(const std::filesystem::path& content);
std::vector<SoundItem> Voices(const std::filesystem::path& content);

/// Brings the sound files in `folder` up to date and removes what is no longer listed. Returns how many were
/// made or came from the cache.
int BakeSounds(const std::vector<SoundItem>& items, const std::filesystem::path& folder,
               const Cache& cache = Cache());

/// Makes it as loud as all other sounds seem to be, or `level` times as loud. Peaks that would clip are
/// held back; what is hardly more than one peak, a click, may stay softer. What strikes and rings out, and
/// does not go on as speech and loops do, counts by its loudest moment.
void SetLevel(Sound& sound, float level = 1, bool goesOn = true);

/// What any sound file holds. Throws std::runtime_error.
Sound ReadSound(const std::filesystem::path& file);

/// The file's text with comments and layout, from one line of a value: changes of other members do not count.
std::string TextOf(const Engine::Value& value);

/// "c5" is 72, "f#3" 54, "eb4" 63, as in MIDI. None for anything else.
std::optional<int> NoteNumber(std::string_view name);

/// A folder for working files that goes away with it.
struct WorkFolder {
    WorkFolder();
    ~WorkFolder();
    WorkFolder(const WorkFolder&) = delete;

    std::filesystem::path path;
};

} // namespace Bake
