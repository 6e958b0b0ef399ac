#pragma once

#include "engine/device/Preferences.h"

namespace Game::Tutorial {

/// For a lesson that is no `TutorialBase`: from now on the store has its key, also if the game is killed.
inline void RememberLesson(const std::string& key) {
    Engine::Preferences::SetInt(key, 1);
    Engine::Preferences::Flush();
}

} // namespace Game::Tutorial
