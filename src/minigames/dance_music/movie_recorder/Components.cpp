/*
 * Registers the recorder's components in three lists, each inside the namespace of its classes,
 * with the base class of the movie elements named ahead of the two derived from it.
 */
#include "engine/objects/Class.h"

namespace Game::MusicVideo {
namespace Base {
COMPONENT_LIST(RegisterElements, MovieElementBase, SpriteMovieElement, SkeletonMovieElement)
}
namespace Runtime {
COMPONENT_LIST(RegisterStorage, ClipElementsStorage)
}
COMPONENT_LIST(RegisterRecorder, VideoMaker, MovieFramePlayer)
} // namespace Game::MusicVideo

void RegisterMinigamesDanceMusicMovieRecorder() {
    Game::MusicVideo::Base::RegisterElements();
    Game::MusicVideo::Runtime::RegisterStorage();
    Game::MusicVideo::RegisterRecorder();
}
