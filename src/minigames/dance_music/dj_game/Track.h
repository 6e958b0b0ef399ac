#pragma once

#include "engine/sound/SoundClip.h"

namespace RurerEdar::DJGame {

/// `None`: any lane, by chance.
enum class LineType { None = 0, First = 1, Second = 2, Third = 3 };

/// One note of a chart.
struct TimelineSettings {
    TimelineSettings() = default;
    TimelineSettings(LineType type, float time) : Type(type), Time(time) {}

    LineType Type = LineType::None;
    float Time = 0; ///< s on the note clock, at which it sets out

    FIELDS(Type, Time)
};

/// A tune, and the notes that are tapped to it.
class Track : public SettingsAsset {
public:
    Ref<Engine::SoundClip> Sound;
    int LoopCount = 1;                            ///< plays in all; 0 or less: without end
    int key = 0;                                  ///< half tones above c, for what sounds along with it
    std::vector<TimelineSettings> SoundsSettings; ///< the chart, in rising time

    void SortingSettings();
    float SoundTime() const { return Sound->Length(); }

private:
    void OnLoaded() override;

    /// The file of content in which `Sound` is written. If it is said, the chart is the first part of that
    /// tune: the chord's notes 1, 2 and 3 are the three lanes. That part has "notes" for all bars.
    std::string writtenIn;
    float lag = 0; ///< s that are added to the tune's times, so that a note is on its button when it is heard
    FIELDS(Sound, LoopCount, key, SoundsSettings, writtenIn, lag)
};

} // namespace RurerEdar::DJGame
