#pragma once

#include "engine/draw/Particles.h"
#include "engine/input/Pointer.h"
#include "engine/tween/Tween.h"

namespace Game::MainMenu {

/// Something to tap just for fun: it hops, sounds, and throws what it has to throw. In the world it needs a
/// collider.
class Toy : public Component, public Engine::IPointerDown {
public:
    std::string sound;             ///< may be none
    Ref<Engine::Particles> throws; ///< may be none; one burst for each tap
    float hop = 0.08f;             ///< by which part it grows

    void OnPointerDown(Engine::PointerEvent& event) override { Hop(); }
    /// As if it had been tapped. It may be on its way meanwhile.
    void Hop();

    void OnStarted() override;

    FIELDS(sound, throws, hop)

private:
    Vec3 size;
    Engine::Tween hopping;
};

} // namespace Game::MainMenu
