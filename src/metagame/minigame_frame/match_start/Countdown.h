#pragma once

#include "engine/draw/Animator.h"
#include "engine/ui/Canvas.h"

namespace Game::MiniGames {

/// Three, two, one, go. Its clip says how long that takes. The template is "MiniGame/Countdown".
class Countdown : public Component {
public:
    Event<> OnComplete; ///< play begins; it has hidden itself

    /// As often as a game likes: before each serve.
    void Activate();
    void Complete();
    Ref<Engine::Canvas> GetCanvas() const { return canvas; }

private:
    void Speak();

    Ref<Engine::Animator> animator;
    Ref<Engine::Canvas> canvas;
    FIELDS(animator, canvas, OnComplete)
};

/// What the countdown's clip calls in passing. A clip without `OnComplete` starts no game.
class AnimationEvents : public Component {
public:
    void PlayChangeDigitSound();
    void PlayReadySound();
    void OnComplete() { countdown->Complete(); }

private:
    Ref<Countdown> countdown;
    FIELDS(countdown)
};

} // namespace Game::MiniGames
