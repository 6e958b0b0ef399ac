#pragma once

#include "Kit.h"
#include "Sounds.h"

namespace Bake {

/// A cartoon of cut-out pictures, as content/videos/README.md tells it.
class Film {
public:
    /// `script` says how the groups of `svg` move. Throws Engine::BadText.
    Film(const Engine::Value& script, std::string svg, const std::vector<SoundItem>& effects);

    /// Changes whenever the film would.
    uint64_t Key() const { return key; }
    /// The bytes of its WebM file. Throws std::runtime_error.
    std::string Shoot() const;

private:
    struct Part {
        std::string picture; ///< a group of the drawing; may be empty
        Engine::Curve x, y, turn, scaleX, scaleY, alpha;
        float repeats = 0; ///< s; 0: never
        std::vector<Part> children;
    };
    struct Cue {
        float time;
        std::function<Sound()> make;
    };
    class Camera;

    static Part ReadPart(const Engine::Value& from);
    void ReadCues(const Engine::Value& from, const std::vector<SoundItem>& effects);
    std::vector<float> Mix() const;

    std::string svg;
    uint64_t key;
    float length = 0;
    std::vector<Part> parts;
    std::vector<Cue> cues;
};

/// Brings the films in `folder` up to date with `content`/videos, and removes those that are no longer there.
/// Returns how many changed.
int BakeFilms(const std::filesystem::path& content, const Kit& kit, const std::vector<SoundItem>& effects,
              const std::filesystem::path& folder, const Cache& cache = Cache());

} // namespace Bake
