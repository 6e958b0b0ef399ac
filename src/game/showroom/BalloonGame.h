#pragma once

#include "metagame/Names.h"

namespace Showroom {

/// The smallest game that has all of a game's frame: a child taps a balloon three times. It is the example
/// of src/minigames/README.md.
class BalloonGame : public Component {
public:
    void Hit();

protected:
    void OnStarted() override;

private:
    void Begin();
    Steps Win();

    Ref<CharactersPreview> preview;
    Ref<Countdown> countdown;
    Ref<VoiceReaction> praise;
    Ref<TutorialBase> lesson;
    Ref<Object> doll, rival, balloon;
    std::vector<Contestant::Character> enemies;
    int hitsLeft = 3;
    FIELDS(preview, countdown, praise, lesson, doll, rival, balloon, enemies, hitsLeft)
};

} // namespace Showroom
