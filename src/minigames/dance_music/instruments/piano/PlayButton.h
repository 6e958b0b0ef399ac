#pragma once

#include "engine/draw/Animator.h"
#include "engine/ui/Image.h"
#include "foundation/widgets/OneWish.h"

namespace Game::RurerEdar::Music_Instruments::Scripts::MusicTaskModule {

/// Starts and stops the melody, and shows which of the two it would do.
class PlayButton : public Component {
public:
    Event<> OnClick;

    void Button_OnClick() {
        if (wish.Take()) OnClick.Raise();
    }
    /// Shows that it is what comes next.
    void Pulse() { animator->Play("Pulse"); }
    void SetPlaying(bool isPlaying) { image->SetSprite(isPlaying ? isPlayingSprite : isNotPlayingSprite); }

private:
    Ref<Engine::Image> image;
    Ref<Engine::Sprite> isPlayingSprite, isNotPlayingSprite;
    Ref<Engine::Animator> animator;
    FIELDS(image, isPlayingSprite, isNotPlayingSprite, animator)

    ::Game::Scripts::Components::OneWish wish;
};

} // namespace Game::RurerEdar::Music_Instruments::Scripts::MusicTaskModule
