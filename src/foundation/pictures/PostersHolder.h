#pragma once

#include "engine/draw/Texture.h"

namespace Poster::Game::Scripts::Game::Poster {

struct PosterInfo {
    int ID = 0;
    std::string Base64; ///< its picture; see ScreenshotUtils
    FIELDS(ID, Base64)
};

struct PostersList {
    std::vector<PosterInfo> Posters; ///< the oldest first
    FIELDS(Posters)
};

/// The posters that the player has made: the poster game adds them, the draw club hangs them up and shreds
/// them. Each change is on the device at once.
class PostersHolder {
public:
    static constexpr const char* HOLDER_KEY = "POSTERS_HOLDER";

    /// Read at the first use, and then kept in memory.
    static PostersList& Posters();
    /// Its id is one above the highest; the first one's is 0.
    static void AddPosterToHolder(const Engine::Texture& picture);
    static void RemovePosterFromHolder(int posterID);
    static void SavePosters();
    /// The list is large: who is done with it lets it go.
    static void UnloadPostersFromMemory() { posters.reset(); }

private:
    static inline std::optional<PostersList> posters;
};

} // namespace Poster::Game::Scripts::Game::Poster
