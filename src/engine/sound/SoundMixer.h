#pragma once

#include <string>
#include <string_view>

namespace Engine {

/// Volumes of groups, on top of each source's own. A group inside another follows both: "Main/Kick" and
/// "Main".
class SoundMixer {
public:
    struct Group {
        float volume = 1;
        bool mute = false;
    };
    /// Made when first asked for.
    static Group& Of(const std::string& path);
    /// What a source of this group is multiplied by.
    static float GainOf(std::string_view path);

    /// "KickVolume" is the volume of the group "Main/Kick". False, and nothing changed, when there is no such
    /// group.
    static bool Get(std::string_view parameter, float& value);
    static bool Set(std::string_view parameter, float value);

    static void Reset();
};

} // namespace Engine
