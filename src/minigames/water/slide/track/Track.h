#pragma once

#include "engine/draw/Particles.h"
#include "foundation/Interfaces.h"
#include "minigames/water/slide/movement/Directions.h"
#include "minigames/water/slide/race/Racing.h"
#include "minigames/water/slide/track/Chute.h"
#include "minigames/water/slide/track/TriggerFor.h"

namespace Game::WaterSlide {

/// The finish line.
class FinishChecker : public TriggerFor<Scripts::Interfaces::IIdentifier<Entity>> {
public:
    Event<Entity> OnFinished; ///< each time that a racer enters it

private:
    void OnEntered(Scripts::Interfaces::IIdentifier<Entity>& racer, const Engine::Contact&) override;

    Ref<Engine::Particles> confetti; ///< is thrown for the player when she comes first
    FIELDS(confetti)

    bool isCrossed = false;
};

/// One slide with all that is on it and around it.
class Track : public Component {
public:
    Ref<FinishChecker> finishChecker;

    /// The middle line from the start to the finish, through all chutes.
    std::vector<Chute::Point> Way() const;
    Vec3 PlayerSpawnPosition() const { return playerSpawnPoint->Position(); }
    Vec3 EnemySpawnPosition() const { return enemySpawnPoint->Position(); }
    /// The way that both racers go until a trigger tells them another.
    DirectionCalculation BeginMovementDirectionCalculation();

private:
    Ref<Transform> startPoint, endPoint, playerSpawnPoint, enemySpawnPoint;
    Vec2 initialDirection{1, 0};
    DirectionCalculation beginning;
    FIELDS(startPoint, endPoint, playerSpawnPoint, enemySpawnPoint, finishChecker, initialDirection)
};

/// Gives the tracks in turn, also from one start of the game to the next.
class TracksProvider : public Component {
public:
    static constexpr auto trackIndexKey = "WaterSlide_tracks";

    /// The template whose turn it is; the first one when what is saved names none.
    Ref<Track> GetTrackPrefab() const;

private:
    int SavedIndex() const;

    std::string path; ///< of the templates, without their number
    int maxIndexTrack = 0;
    FIELDS(path, maxIndexTrack)
};

} // namespace Game::WaterSlide
