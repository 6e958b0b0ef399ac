/*
 * Swaps two sprites in turn, each shown for highlightDuration; the loop has no exit and runs until
 * OnHidden stops it.
 */
#include "minigames/sport/gymnastics/elements/Arrow.h"

namespace Game::SportClub::Gymnastics::Scripts::Gestures {

COMPONENT(Arrow, Component)

Steps Arrow::Blink() {
    while (true) {
        spriteRenderer->SetSprite(highlight);
        co_await Seconds(highlightDuration);
        spriteRenderer->SetSprite(defaultSprite);
        co_await Seconds(highlightDuration);
    }
}

} // namespace Game::SportClub::Gymnastics::Scripts::Gestures
