#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/input/Pointer.h"
#include "framework/scenes/Scenes.h"

namespace Map {

/// A thing in the map's world, with a collider, that leads to a scene at once when it is tapped.
class GoToClub : public Component, public Engine::IPointerClick {
public:
    void OnPointerClick(Engine::PointerEvent& event) override;

private:
    KOZ::Scenes scene = KOZ::Scenes::None;
    Ref<Engine::SpriteRenderer> spriteRenderer; ///< its picture
    FIELDS(scene, spriteRenderer)
};

} // namespace Map
