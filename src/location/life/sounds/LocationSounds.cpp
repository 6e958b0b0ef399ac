#include "location/life/sounds/LocationSounds.h"

#include "framework/audio/AudioController.h"
#include "framework/scenes/SceneLoaderBase.h"

namespace Location {

using Sound = LocationSounds::Sound;
using Data = SoundLocationData;

static Sound Play(const std::string* name, bool loop, bool allowDuplicate, float volume) {
    if (name) return LocationSounds::PlaySound(*name, loop, allowDuplicate, volume);
    Log::Error("Sound is missing!Name - ");
    return {};
}
static Sound Get(const std::string* name) { return name ? LocationSounds::GetPlaying(*name) : Sound(); }
static void Stop(const std::string* name) {
    if (name) LocationSounds::StopSound(*name);
}

Sound LocationSounds::PlayActivitySound(ActivityType kind, int id, bool loop, bool allowDuplicate,
                                        float volume) {
    return Play(Data::GetActivitySound(kind, id), loop, allowDuplicate, volume);
}
Sound LocationSounds::PlayTakerSound(TakerType kind, int id, bool loop, bool allowDuplicate, float volume) {
    return Play(Data::GetTakerSound(kind, id), loop, allowDuplicate, volume);
}
Sound LocationSounds::PlayActionSound(ActionsTypes kind, int id, bool loop, bool allowDuplicate,
                                      float volume) {
    return Play(Data::GeActionSound(kind, id), loop, allowDuplicate, volume);
}

Sound LocationSounds::GetActivitySound(ActivityType kind, int id) {
    return Get(Data::GetActivitySound(kind, id));
}
Sound LocationSounds::GetTakerSound(TakerType kind, int id) { return Get(Data::GetTakerSound(kind, id)); }
Sound LocationSounds::GetActionSound(ActionsTypes kind, int id) { return Get(Data::GeActionSound(kind, id)); }

void LocationSounds::StopActivitySound(ActivityType kind, int id) { Stop(Data::GetActivitySound(kind, id)); }
void LocationSounds::StopTakerSound(TakerType kind, int id) { Stop(Data::GetTakerSound(kind, id)); }
void LocationSounds::StopActionSound(ActionsTypes kind, int id) { Stop(Data::GeActionSound(kind, id)); }

Sound LocationSounds::PlaySound(const std::string& name, bool loop, bool allowDuplicate, float volume) {
    if (name.empty()) return {}; // this kind is silent
    // What is put in its place while the club opens has not happened just now.
    if (!loop && KOZ::SceneLoaderBase::IsLoadingLevel()) return {};
    Sound sound = KOZ::AudioControllerBase::Play(name);
    sound.Group(KOZ::StreamGroup::FX).Loop(loop).Volume(volume).AllowDuplicate(allowDuplicate);
    const auto playing = sound.Start();
    DropEnded();
    if (loop) playingSounds.push_back({sound, playing});
    return sound;
}

/// Those of clubs that were left have ended long ago.
void LocationSounds::DropEnded() {
    std::erase_if(playingSounds, [](const Loop& loop) { return !loop.playing; });
}

std::vector<LocationSounds::Loop>::iterator LocationSounds::Find(const std::string& name, bool newest) {
    DropEnded();
    auto found = playingSounds.end();
    for (auto loop = playingSounds.begin(); loop != playingSounds.end(); ++loop)
        if (loop->playing.ClipName() == name && (newest || found == playingSounds.end())) found = loop;
    return found;
}

Sound LocationSounds::GetPlaying(const std::string& name) {
    const auto found = Find(name, false);
    return found == playingSounds.end() ? Sound() : found->sound;
}

void LocationSounds::StopSound(const std::string& name) {
    if (const auto found = Find(name, true); found != playingSounds.end()) StopSound(found->sound);
}

void LocationSounds::StopSound(Sound sound) {
    const auto found = std::find_if(playingSounds.begin(), playingSounds.end(),
                                    [&](const Loop& loop) { return loop.sound == sound; });
    if (found == playingSounds.end()) {
        if (sound && !sound.Loop()) sound.Playing().Stop(); // those that play once are not kept
        return;
    }
    found->playing.Stop();
    playingSounds.erase(found);
}

} // namespace Location
