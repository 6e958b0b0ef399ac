#pragma once

#include "engine/skeleton/UiSkeleton.h"
#include "engine/tween/ScaleShake.h"
#include "engine/ui/Label.h"
#include "foundation/patterns/ParticlesPool.h"
#include "metagame/minigame_frame/frame/Contestant.h"
#include "minigames/dance_music/dance_battle/views/ActionView.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

/// A dancer's portrait.
class CharacterInScoreView : public Component {
public:
    void Initialize(const MiniGames::Contestant& who);

private:
    Ref<Engine::UiSkeleton> skeletonGraphic; ///< like the template "MiniGame/Doll"
    std::vector<::Game::Scripts::CharactersModule::Slot> availableSlots; ///< all else is left off
    FIELDS(skeletonGraphic, availableSlots)
};

/// Who dances, and how many moves she has made.
class ScoreView : public Component {
public:
    void Initialize(const MiniGames::Contestant& who);
    void SetScore(int score);

private:
    Ref<CharacterInScoreView> characterInScoreView;
    Ref<Engine::Label> characterName, scoreCounter;
    FIELDS(characterInScoreView, characterName, scoreCounter)

    Engine::ScaleShake hop{{0.4f, 0.4f, 0}, 0.5f, 4};
};

/// Carries a point from the strip to the player's counter, which shows it when it lands.
class ParticleToScoreEffect : public Component {
public:
    void Activate(const ActionView& actionView, int score);

private:
    Ref<::Game::Scripts::PoolModule::ParticlesPool> particlesPool;
    Ref<Transform> target;
    float duration = 0.5f; ///< s
    Ref<ScoreView> scoreView;
    FIELDS(particlesPool, target, duration, scoreView)
};

} // namespace Game::RurerEdar::DanceBattle::Scripts
