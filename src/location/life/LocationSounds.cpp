#include "location/life/LocationSounds.h"

#include "location/NotBuilt.h"

namespace Location {

auto SoundLocationData::GetActivitySound(ActivityType kind, int index) -> const std::string* {
    ::Location::NotBuilt();
}
auto SoundLocationData::GetTakerSound(TakerType kind, int index) -> const std::string* {
    ::Location::NotBuilt();
}
auto SoundLocationData::GeActionSound(ActionsTypes kind, int index) -> const std::string* {
    ::Location::NotBuilt();
}
auto LocationSounds::PlayActivitySound(ActivityType kind, int id, bool loop, bool allowDublicate,
                                       float volume) -> Sound {
    ::Location::NotBuilt();
}
auto LocationSounds::PlayTakerSound(TakerType kind, int id, bool loop, bool allowDublicate, float volume)
    -> Sound {
    ::Location::NotBuilt();
}
auto LocationSounds::PlayActionSound(ActionsTypes kind, int id, bool loop, bool allowDublicate, float volume)
    -> Sound {
    ::Location::NotBuilt();
}
auto LocationSounds::PlaySound(const std::string& name, bool loop, bool allowDuplicate, float volume)
    -> Sound {
    ::Location::NotBuilt();
}
auto LocationSounds::GetActivitySound(ActivityType kind, int id) -> Sound { ::Location::NotBuilt(); }
auto LocationSounds::GetTakerSound(TakerType kind, int id) -> Sound { ::Location::NotBuilt(); }
auto LocationSounds::GetActionSound(ActionsTypes kind, int id) -> Sound { ::Location::NotBuilt(); }
auto LocationSounds::GetPlaying(const std::string& name) -> Sound { ::Location::NotBuilt(); }
void LocationSounds::StopActivitySound(ActivityType kind, int id) { ::Location::NotBuilt(); }
void LocationSounds::StopTakerSound(TakerType kind, int id) { ::Location::NotBuilt(); }
void LocationSounds::StopActionSound(ActionsTypes kind, int id) { ::Location::NotBuilt(); }
void LocationSounds::StopSound(const std::string& name) { ::Location::NotBuilt(); }
void LocationSounds::StopSound(Sound sound) { ::Location::NotBuilt(); }

} // namespace Location
