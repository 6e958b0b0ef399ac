#include "location/sounds/LocationSounds.h"

#include "engine/draw/Camera.h"
#include "framework/audio/AudioController.h"
#include "framework/scenes/SceneLoaderBase.h"
#include "location/sounds/DistanceSoundVolumeController.h"

namespace Location {

using Sound = LocationSounds::Sound;
using Data = SoundLocationData;

constexpr float halfThing = 3; // units that its middle may be outside while a part of it is in the picture
constexpr float farAway = 15;  // units beyond them: nothing is heard from there

static const std::string* NameOf(const LocationSounds::Kind& kind, int id) {
    if (const auto* thing = std::get_if<ActivityType>(&kind)) return Data::GetActivitySound(*thing, id);
    if (const auto* place = std::get_if<TakerType>(&kind)) return Data::GetTakerSound(*place, id);
    if (const auto* action = std::get_if<ActionsTypes>(&kind)) return Data::GeActionSound(*action, id);
    return &std::get<std::string>(kind);
}
static Sound Get(const std::string* name) { return name ? LocationSounds::GetPlaying(*name) : Sound(); }
static void Stop(const std::string* name) {
    if (name) LocationSounds::StopSound(*name);
}

Sound LocationSounds::Play(const Kind& kind, int id, bool loop, bool allowDuplicate, float volume) {
    if (const std::string* name = NameOf(kind, id)) return PlaySound(*name, loop, allowDuplicate, volume);
    Log::Error("Sound is missing!Name - ");
    return {};
}
Sound LocationSounds::PlayActivitySound(ActivityType kind, int id, bool loop, bool allowDuplicate,
                                        float volume) {
    return Play(kind, id, loop, allowDuplicate, volume);
}
Sound LocationSounds::PlayTakerSound(TakerType kind, int id, bool loop, bool allowDuplicate, float volume) {
    return Play(kind, id, loop, allowDuplicate, volume);
}
Sound LocationSounds::PlayActionSound(ActionsTypes kind, int id, bool loop, bool allowDuplicate,
                                      float volume) {
    return Play(kind, id, loop, allowDuplicate, volume);
}

static float VolumeAt(const Component& there) {
    const auto camera = Engine::Camera::Main();
    if (!camera) return 1;
    const Engine::Rect picture = camera->View();
    const float away = std::abs(there.transform->Position().x - picture.Center().x) - picture.width / 2;
    return std::clamp(1 - (away - halfThing) / farAway, 0.f, 1.f);
}
Sound LocationSounds::PlayAt(const Component& there, const Kind& kind, int id, bool allowDuplicate,
                             float volume) {
    const float heard = VolumeAt(there);
    if (heard == 0) return {}; // without duplicates it would silence the same sound in the picture
    return Play(kind, id, false, allowDuplicate, volume * heard);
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
