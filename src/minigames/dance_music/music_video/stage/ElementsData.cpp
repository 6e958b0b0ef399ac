#include "minigames/dance_music/music_video/stage/ElementsData.h"

namespace RurerEdar::MusicVideo {

using KOZ::AudioController;

SETTINGS(ElementsData, SettingsAsset)
SETTINGS(MusicVideoSounds, SettingsAsset)

const Element* ElementsData::GetElement(int id) const {
    const auto found = std::ranges::find(elements, id, &Element::id);
    return found == elements.end() ? nullptr : &*found;
}

const Doll* ElementsData::GetDoll(Character character) const {
    const auto found = std::ranges::find(dolls, character, &Doll::character);
    return found == dolls.end() ? nullptr : &*found;
}

KOZ::PlayingSound MusicVideoSounds::PlaySound(int index, bool isActive) const {
    if (index < 0 || index >= std::ssize(elementSounds)) return {};
    const ElementSound& sounds = elementSounds[size_t(index)];
    const std::string& starting = isActive ? sounds.StartActionSound : sounds.EndActionSound;
    const std::string& ending = isActive ? sounds.EndActionSound : sounds.StartActionSound;
    if (!ending.empty() && (!isActive || starting.empty()))
        AudioController::StopSound(ending, KOZ::StreamGroup::FX);
    return starting.empty() ? KOZ::PlayingSound() : AudioController::PlaySound(starting);
}

void MusicVideoSounds::Pause(bool pauses) const {
    const auto isOfElement = [this](const std::string& name) {
        return std::ranges::any_of(elementSounds, [&](const ElementSound& sounds) {
            return name == sounds.StartActionSound || name == sounds.EndActionSound;
        });
    };
    for (KOZ::PlayingSound& sound : AudioController::GetGroup(KOZ::StreamGroup::FX)->GetAllPlaying())
        if (isOfElement(sound.ClipName())) sound.Pause(pauses);
}

} // namespace RurerEdar::MusicVideo
