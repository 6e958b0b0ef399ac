#pragma once

#include "engine/draw/Particles.h"
#include "physics3d/Contact3D.h"

/// Lets sparks fly where a ball hits its object.
class TableEffect : public Component, public Engine::IContact3D {
public:
    void OnContactEnter3D(const Engine::Contact3D& contact) override;

    FIELDS(ball, particle)

private:
    std::string ball = "Ball"; ///< the tag of what counts
    Ref<Engine::Particles> particle;
};
