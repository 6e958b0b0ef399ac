#include "engine/sound/SoundMixer.h"

namespace Engine {

namespace {

std::map<std::string, SoundMixer::Group, std::less<>> groups;

SoundMixer::Group* GroupOfParameter(std::string_view parameter) {
    constexpr std::string_view ending = "Volume";
    if (!parameter.ends_with(ending)) return nullptr;
    parameter.remove_suffix(ending.size());
    for (auto& [path, group] : groups)
        if (path.substr(path.rfind('/') + 1) == parameter) return &group;
    return nullptr;
}

} // namespace

SoundMixer::Group& SoundMixer::Of(const std::string& path) {
    if (size_t slash = path.rfind('/'); slash != path.npos) Of(path.substr(0, slash));
    return groups[path];
}

float SoundMixer::GainOf(std::string_view path) {
    float gain = 1;
    for (;;) {
        if (auto found = groups.find(path); found != groups.end())
            gain *= found->second.mute ? 0 : std::max(found->second.volume, 0.f);
        size_t slash = path.rfind('/');
        if (slash == path.npos) return gain;
        path = path.substr(0, slash);
    }
}

bool SoundMixer::Get(std::string_view parameter, float& value) {
    const Group* group = GroupOfParameter(parameter);
    if (group) value = group->volume;
    return group;
}

bool SoundMixer::Set(std::string_view parameter, float value) {
    Group* group = GroupOfParameter(parameter);
    if (group) group->volume = value;
    return group;
}

void SoundMixer::Reset() { groups.clear(); }

} // namespace Engine
