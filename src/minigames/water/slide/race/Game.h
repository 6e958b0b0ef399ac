#pragma once

#include "metagame/Names.h"
#include "minigames/water/slide/race/Character.h"
#include "minigames/water/slide/track/Track.h"

namespace Game::WaterSlide {

/// The race from the preview to the end panel. Who finishes first wins; it ends when the player has finished,
/// and she keeps her diamonds either way.
class Game : public Component, public IGameStateProvider {
public:
    void Initialize(Ref<Character> player, Ref<Character> enemy, Ref<Countdown> countdown,
                    Ref<FinishChecker> finishChecker, Contestant::Character enemyType);
    /// `Completed` from the first finish on, also while the player is still on her way.
    GameState State() const override { return state; }

private:
    void Begin();
    void OnFinished(Entity entity);
    Steps End();

    Ref<CharactersPreview> charactersPreview;
    FIELDS(charactersPreview)

    Ref<Character> player, enemy;
    Ref<FinishChecker> finishChecker;
    std::vector<Entity> gameEntities{Entity::Player, Entity::Enemy}; ///< still on their way
    std::optional<Entity> winner;
    GameState state = GameState::NotStarted;
};

} // namespace Game::WaterSlide
