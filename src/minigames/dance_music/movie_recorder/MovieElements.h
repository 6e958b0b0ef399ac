#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/skeleton/WorldSkeleton.h"
#include "minigames/dance_music/movie_recorder/MovieElementBase.h"

namespace Game::MusicVideo::Base {

/// A picture to film. Its operations are for the controls of a scene.
class SpriteMovieElement : public MovieElementBase {
public:
    void SetOrder(int value);
    void SetFlip(bool flip);

private:
    void OnCreated() override;

    Ref<Engine::SpriteRenderer> spriteRenderer; ///< none: its own
    FIELDS(spriteRenderer)
};

/// A doll to film. Its operations are for the controls of a scene.
class SkeletonMovieElement : public MovieElementBase {
public:
    /// Plays it once.
    void SetAnimation(const std::string& name);
    void SetOrder(int value);
    void SetFlip(bool flip);

private:
    void OnCreated() override;

    Ref<Engine::WorldSkeleton> skeleton; ///< none: its own
    FIELDS(skeleton)
};

} // namespace Game::MusicVideo::Base
