#pragma once

#include "engine/tween/Tween.h"
#include "minigames/dance_music/movie_recorder/Clip.h"

namespace Game::MusicVideo::Base {

/// Does to an object what the action says. Moving, turning and scaling take `duration`, and give their tween;
/// all else is done at once. When the object lacks the sprite or skeleton for it, the log says so.
Engine::Tween Apply(const ElementAction& action, Object& element, float duration);

} // namespace Game::MusicVideo::Base
