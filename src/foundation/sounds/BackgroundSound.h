#pragma once

#include "framework/audio/AudioController.h"

namespace Game::Scripts {

/// The music of a scene. It ends with this component.
class BackgroundSound : public Component {
public:
    void PlayMusic();
    void PlayMusic(std::string_view name);
    void StopMusic();

    FIELDS(OnAwake, audioClip, volume)

protected:
    void OnCreated() override;
    void OnDestroyed() override;

private:
    bool OnAwake = false; ///< plays from the start
    Ref<Engine::SoundClip> audioClip;
    float volume = 1;
    KOZ::PlayingSound currentSound;
};

} // namespace Game::Scripts
