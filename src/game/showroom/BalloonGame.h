#pragma once

#include "metagame/minigame_frame/frame/Contestant.h"
#include "metagame/minigame_frame/frame/VoiceReaction.h"
#include "metagame/minigame_frame/match_start/CharactersPreview.h"
#include "metagame/minigame_frame/match_start/Countdown.h"
#include "metagame/tutorials/TutorialBase.h"

namespace Showroom {

/// The smallest game that has all of a game's frame: a child taps a balloon three times. It is the example
/// of src/metagame/README.md.
class BalloonGame : public Component {
public:
    void Hit();

protected:
    void OnStarted() override;

private:
    void Begin();
    Steps Win();

    Ref<Game::MiniGames::CharactersPreview> preview;
    Ref<Game::MiniGames::Countdown> countdown;
    Ref<Game::MiniGames::VoiceReaction> praise;
    Ref<Game::Tutorial::TutorialBase> lesson;
    Ref<Object> doll, rival, balloon;
    std::vector<Game::MiniGames::Contestant::Character> enemies;
    int hitsLeft = 3;
    FIELDS(preview, countdown, praise, lesson, doll, rival, balloon, enemies, hitsLeft)
};

} // namespace Showroom
