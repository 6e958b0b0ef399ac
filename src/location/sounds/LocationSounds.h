#pragma once

#include "foundation/Kinds.h"
#include "framework/audio/AudioHandler.h"

#include <variant>

namespace Location {

/// The names of the sounds that things, places and dolls' actions make, in rows by kind. Callers name them by
/// their place in the row.
class SoundLocationData {
public:
    /// None when there is no such place; empty for kinds that are silent.
    static const std::string* GetActivitySound(ActivityType kind, int index);
    static const std::string* GetTakerSound(TakerType kind, int index);
    static const std::string* GeActionSound(ActionsTypes kind, int index);

    /// The whole row, shuffled; empty when there is none.
    static std::vector<std::string> GetActivitySounds(ActivityType kind);
    static std::vector<std::string> GetTakerSounds(TakerType kind);
    static std::vector<std::string> GetActionSounds(ActionsTypes kind);
};

/// Plays them, and finds those that go on by themselves again. Who has a loop of his own keeps a LoopSound:
/// stopping by kind may hit somebody else's. While scenes change only loops start.
class LocationSounds {
public:
    using Sound = KOZ::AudioHandler;
    /// A row of these sounds, or the name of a sound that is in none.
    using Kind = std::variant<ActivityType, TakerType, ActionsTypes, std::string>;

    static Sound PlayActivitySound(ActivityType kind, int id = 0, bool loop = false,
                                   bool allowDuplicate = true, float volume = 1);
    static Sound PlayTakerSound(TakerType kind, int id = 0, bool loop = false, bool allowDuplicate = true,
                                float volume = 1);
    static Sound PlayActionSound(ActionsTypes kind, int id = 0, bool loop = false, bool allowDuplicate = true,
                                 float volume = 1);
    static Sound PlaySound(const std::string& name, bool loop, bool allowDuplicate, float volume);
    /// Once, for what goes on there while the player may look elsewhere: the quieter the farther that is from
    /// the picture.
    static Sound PlayAt(const Component& there, const Kind& kind, int id = 0, bool allowDuplicate = true,
                        float volume = 1);

    /// The oldest loop of that sound; none when there is none.
    static Sound GetActivitySound(ActivityType kind, int id = 0);
    static Sound GetTakerSound(TakerType kind, int id = 0);
    static Sound GetActionSound(ActionsTypes kind, int id = 0);
    static Sound GetPlaying(const std::string& name);

    /// Ends one loop of that sound, the newest.
    static void StopActivitySound(ActivityType kind, int id = 0);
    static void StopTakerSound(TakerType kind, int id = 0);
    static void StopActionSound(ActionsTypes kind, int id = 0);
    static void StopSound(const std::string& name);
    /// Ends this one.
    static void StopSound(Sound sound);

private:
    friend class LoopSound;

    struct Loop {
        Sound sound;
        KOZ::PlayingSound playing;
    };
    static inline std::vector<Loop> playingSounds;

    static Sound Play(const Kind& kind, int id, bool loop, bool allowDuplicate, float volume);
    static void DropEnded();
    static std::vector<Loop>::iterator Find(const std::string& name, bool newest);
};

} // namespace Location
