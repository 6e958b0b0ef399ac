#include "minigames/drawing_art/find_the_doll/camera/FindTheDollSoundHandler.h"

#include "framework/audio/AudioController.h"

namespace ArtClub::FindTheDoll {

COMPONENT(FindTheDollSoundHandler, Component)

void FindTheDollSoundHandler::PlaySound(Ref<Engine::SoundClip> clip) {
    KOZ::AudioController::PlaySound(std::move(clip));
}

} // namespace ArtClub::FindTheDoll
