#pragma once

#include "engine/draw/Line.h"
#include "engine/physics/Body.h"
#include "foundation/world/PointerSystem.h"
#include "minigames/dance_music/instruments/shared/ParticlesCaller.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

/// Lets the bone of a string follow the finger that plucked it last a little. Let go, a joint pulls it back
/// and it swings. Notes fly up where it is plucked; that needs a `ParticlesCaller` beside it.
class GuitarString : public Component,
                     public ::Game::Scripts::PointerSystem::IPointerUp,
                     public ::Game::Scripts::PointerSystem::IPointerDown,
                     public ::Game::Scripts::PointerSystem::IPointerEnter,
                     public ::Game::Scripts::PointerSystem::IPointerExit {
public:
    void OnPointerDown() override { StartDragString(); }
    void OnPointerEnter() override { StartDragString(); }
    void OnPointerUp() override { OnPointerExit(); }
    void OnPointerExit() override;

    /// As if a hand stroked over it.
    void Pluck();
    void StartDragString();
    /// Also comes by itself when the finger is lifted beside the string.
    void StopDragString();

protected:
    void OnCreated() override;
    void OnFrame() override;

private:
    void Follow(const Engine::Finger& held);

    Ref<Engine::Body> stringBone;
    float radius = 0.5f; // units that the bone follows
    Vec2 strokePlace;    ///< from its middle; where it is plucked without a finger
    FIELDS(stringBone, radius, strokePlace)

    bool isDraggedString = false;
    int finger = 0; ///< that drags it
    Ref<Engine::Camera> camera;
    Vec2 initialPosition;
};

/// Draws a string from its own origin to the right, bowed as far as its bone is away from its rest.
class GuitarStringView : public Component {
protected:
    void OnCreated() override { rest = bone->LocalPosition(); }
    void OnLateFrame() override;

private:
    Ref<Engine::Line> line;
    Ref<Transform> bone;
    float length = 1;
    FIELDS(line, bone, length)

    Vec2 rest;
};

} // namespace Game::RurerEdar::Music_Instruments::Scripts
