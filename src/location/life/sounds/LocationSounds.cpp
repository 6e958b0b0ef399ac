#include "location/life/sounds/LocationSounds.h"

#include "engine/draw/Camera.h"
#include "framework/audio/AudioController.h"
#include "framework/scenes/SceneLoaderBase.h"
#include "location/life/sounds/DistanceSoundVolumeController.h"

namespace Location {

using Sound = LocationSounds::Sound;
using Data = SoundLocationData;

constexpr float halfThing = 3; // units that its middle may be outside while a part of it is in the picture
constexpr float farAway = 15;  // units beyond them: nothing is heard from there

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

static float VolumeAt(const Component& there) {
    const auto camera = Engine::Camera::Main();
    if (!camera) return 1;
    const Engine::Rect picture = camera->View();
    const float away = std::abs(there.transform->Position().x - picture.Center().x) - picture.width / 2;
    return std::clamp(1 - (away - halfThing) / farAway, 0.f, 1.f);
}
static Sound PlayAt(const Component& there, const std::string* name, bool allowDuplicate = true,
                    float volume = 1) {
    const float heard = VolumeAt(there);
    if (heard == 0) return {}; // without duplicates it would silence the same sound in the picture
    return Play(name, false, allowDuplicate, volume * heard);
}
Sound LocationSounds::PlayActivitySoundAt(const Component& there, ActivityType kind, int id) {
    return PlayAt(there, Data::GetActivitySound(kind, id));
}
Sound LocationSounds::PlayTakerSoundAt(const Component& there, TakerType kind, int id, bool allowDuplicate) {
    return PlayAt(there, Data::GetTakerSound(kind, id), allowDuplicate);
}
Sound LocationSounds::PlayActionSoundAt(const Component& there, ActionsTypes kind, int id,
                                        bool allowDuplicate, float volume) {
    return PlayAt(there, Data::GeActionSound(kind, id), allowDuplicate, volume);
}
Sound LocationSounds::PlaySoundAt(const Component& there, const std::string& name) {
    return PlayAt(there, &name);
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
    if (!loop && DistanceSoundVolumeController::isCovered) return {}; // loops go on, and are heard later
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
