#pragma once

#include "engine/draw/Renderer.h"
#include "engine/draw/Sprite.h"

namespace Engine {

/// Many small pictures that fly and fade: sparks, drops, confetti. Pairs of numbers are a lowest and a
/// highest value, from which each particle takes its own.
class Particles : public Renderer {
public:
    std::vector<Ref<Sprite>> sprites;                      ///< each particle shows one of them
    float rate = 20;                                       ///< new ones a second, while it plays
    int burst = 0;                                         ///< so many at once when it starts
    float duration = 0;                                    ///< s until it stops by itself; 0: never
    Vec2 life{0.6f, 1};                                    ///< s
    Vec2 speed{1, 2};                                      ///< units/s
    Vec2 direction{0, 360};                                ///< degrees, against the clock from the right
    Vec2 area;                                             ///< they start anywhere in a box of this size
    Vec2 size{1, 1};                                       ///< scale of the sprite
    Vec2 spin;                                             ///< degrees/s
    Vec2 gravity;                                          ///< units/s²
    std::vector<float> sizes{1};                           ///< over a life, times `size`
    std::vector<Color> colors{{1, 1, 1, 1}, {1, 1, 1, 0}}; ///< over a life
    Color startColor; ///< times `colors`; each keeps the one that it started with
    bool playsAtOnce = true;
    bool inWorld = true; ///< false: they move along with this object
    bool onRealTime = false;

    /// Starts; after `Pause` it goes on where it stood.
    void Play();
    /// No new ones; those that fly fade out.
    void Stop() { emits = isPaused = false; }
    /// All stand still in the air.
    void Pause() { isPaused = emits || !all.empty(); }
    void Clear();
    /// False while it is paused, and once it is stopped and the last one has gone.
    bool IsPlaying() const { return !isPaused && (emits || !all.empty()); }
    int Count() const { return int(all.size()); }

    Rect Bounds() const override;
    void Draw(DrawList& list) override;

    FIELDS(sprites, rate, burst, duration, life, speed, direction, area, size, spin, gravity, sizes, colors,
           startColor, playsAtOnce, inWorld, onRealTime)

protected:
    void OnShown() override;
    void OnHidden() override;
    void OnFrame() override;

private:
    struct Particle {
        Vec2 at, speed;
        float z, age, life, turn, spin, size;
        int sprite;
        Color color;
    };
    void Emit(int count);
    float Between(Vec2 range);

    std::vector<Particle> all;
    bool emits = false, isPaused = false;
    float time = 0, due = 0;
    uint32_t chance = 0; ///< its own, so that what is only seen never changes how the game goes
};

} // namespace Engine
