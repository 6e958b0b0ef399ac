#pragma once

#include "engine/ui/Image.h"

namespace Game::RurerEdar::Music_Instruments::Scripts::MusicTaskModule {

/// Starts and stops the melody, and shows which of the two it would do.
class PlayButton : public Component {
public:
    Event<> OnClick;

    void Button_OnClick() { OnClick.Raise(); }
    void SetPlaying(bool isPlaying) { image->SetSprite(isPlaying ? isPlayingSprite : isNotPlayingSprite); }

private:
    Ref<Engine::Image> image;
    Ref<Engine::Sprite> isPlayingSprite, isNotPlayingSprite;
    FIELDS(image, isPlayingSprite, isNotPlayingSprite)
};

} // namespace Game::RurerEdar::Music_Instruments::Scripts::MusicTaskModule
