/*
 * Lets sprites and skeletons be ordered and flipped, and skeletons animated, by building an action
 * of the matching type and passing it to Perform, which applies it at once and reports it.
 */
#include "minigames/dance_music/movie_recorder/MovieElements.h"

namespace Game::MusicVideo::Base {

using enum ElementActionType;

COMPONENT(SpriteMovieElement, MovieElementBase, SetOrder, SetFlip)
COMPONENT(SkeletonMovieElement, MovieElementBase, SetAnimation, SetOrder, SetFlip)

void SpriteMovieElement::OnCreated() {
    // A reference that is already set stays; an empty one is filled from this object. The
    // operations dereference it unchecked, so one of the two must provide it.
    if (!spriteRenderer) spriteRenderer = Get<Engine::SpriteRenderer>();
}

void SpriteMovieElement::SetOrder(int value) {
    Perform({.Type = SpriteOrder, .Value = value}, *spriteRenderer);
}

void SpriteMovieElement::SetFlip(bool flip) {
    Perform({.Type = SpriteFlip, .Boolean = flip}, *spriteRenderer);
}

void SkeletonMovieElement::OnCreated() {
    if (!skeleton) skeleton = Get<Engine::WorldSkeleton>();
}

void SkeletonMovieElement::SetAnimation(const std::string& name) {
    Perform({.Type = SkeletonPlay, .String = name}, *skeleton);
}

void SkeletonMovieElement::SetOrder(int value) {
    Perform({.Type = SkeletonOrder, .Value = value}, *skeleton);
}

void SkeletonMovieElement::SetFlip(bool flip) { Perform({.Type = SkeletonFlip, .Boolean = flip}, *skeleton); }

} // namespace Game::MusicVideo::Base
