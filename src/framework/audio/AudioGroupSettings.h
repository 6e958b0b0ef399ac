#pragma once

#include "engine/Engine.h"

namespace KOZ {

/// What sounds belong to: effects, spoken lines, music. The number is the group's place in the settings.
enum class StreamGroup { FX, VOICE, MUSIC };

namespace Audio {

/// How one group behaves.
struct AudioGroupSettings {
    bool isMusicLike = false;    ///< plays on while scenes change
    bool isSoloGroup = false;    ///< a new sound ends the others
    float volume_multiplier = 1; ///< on top of the volume that the player chooses

    /// "FX", "VOICE", "MUSIC", then "Id 3" and so on: in saved keys and in the log.
    static std::string GetDefaultNameGroup(int index) {
        const std::string name = Engine::EnumName(StreamGroup(index));
        return name.empty() ? Text("Id ", index) : name;
    }

    FIELDS(isMusicLike, isSoloGroup, volume_multiplier)
};

} // namespace Audio
} // namespace KOZ
