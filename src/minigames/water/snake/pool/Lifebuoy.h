#pragma once

#include "characters/dolls/Character.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Collider.h"

namespace ZudoZizo::Snake {

using Game::Scripts::CharactersModule::Character;

/// Floats in the pool until a snake takes it into its tail.
class Lifebuoy : public Component {
public:
    Event<Ref<Lifebuoy>> Hitted; ///< it has been taken

    /// It can be taken.
    bool IsActive() const { return isActive; }
    /// Who took it last.
    Character GetCharacter() const { return character; }

    void SetImage(Ref<Engine::Sprite> image) { spriteRenderer->sprite = std::move(image); }
    /// Of its dot on the map, and of the pad that lies under it while it is in a tail.
    void SetColor(Color color);
    void Selected(Character by);
    /// Leaves a tail, drifts a little, and can be taken again.
    void FreeSwim();
    void Hide() { object->SetActive(false); }
    void SelectedInTail() { Log::Message("Aniamtion"); }

private:
    void OnCreated() override { boxCollider->SetEnabled(true); }

    Ref<Engine::SpriteRenderer> spriteRenderer, spriteInMiniMap, pad;
    Ref<Engine::Collider> boxCollider;
    bool isActive = true;
    Character character = Character::NONE;
    FIELDS(spriteRenderer, spriteInMiniMap, boxCollider, pad)
};

} // namespace ZudoZizo::Snake
