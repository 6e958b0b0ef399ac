#pragma once

#include "engine/maths/Maths.h"

#include <optional>
#include <string>
#include <vector>

/// What stands behind `./play` on the command line.
struct Options {
    /// What a finger does at a moment; times count frames of 1/60 s since the start.
    struct Touch {
        double time;
        int finger;
        enum class Kind { Down, Move, Up } kind;
        Engine::Vec2 place; ///< in pixels from the top left corner
    };
    struct Picture {
        double time;
        std::string file;
    };

    /// Something that the system does to the game.
    struct Upset {
        double time;
        enum class Kind { Pause, Resume, Resize } kind;
        int width = 0, height = 0;
    };

    std::string scene;
    std::string character, club, entrance;
    bool offscreen = false;
    int width = 1280, height = 720;
    bool fillsScreen = true;       ///< unless something counts on the size
    std::optional<double> seconds; ///< always there when offscreen
    std::optional<std::uint64_t> seed;
    std::string store;
    std::vector<Touch> touches;
    std::vector<Picture> pictures; ///< the earliest first
    std::vector<Upset> upsets;     ///< likewise
    bool playAlone = false;
    bool stay = false;
    std::optional<double> tour; ///< s in each scene
    bool lessons = false;
    bool log = false;
    bool stats = false;
    bool needs = false;
    std::optional<double> slow; ///< ms
    bool help = false;

    /// Throws std::invalid_argument with a sentence for the user.
    static Options Parse(int count, char** arguments);
    static std::string Help();
};
