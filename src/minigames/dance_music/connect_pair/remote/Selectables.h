/*
 * Gives things a selected and an unselected look behind the one interface ISelectable, so that a
 * caller need not know whether a sprite, a colour or a whole object changes. The classes keep no
 * flag of their state: the look itself is the state, and repeating a call sets the same look
 * again.
 */
#pragma once

#include "characters/looks/SkeletonAnimationInitializer.h"
#include "characters/looks/SkinSetter.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/skeleton/WorldSkeleton.h"
#include "foundation/Interfaces.h"
#include "foundation/records/CharacterSkin.h"

namespace Game::RurerEdar::ConnectPair {

using Scripts::Interfaces::ISelectable;

/// A button's two faces.
class SpriteChangeSelectable : public Component, public ISelectable {
public:
    // Only the sprite is exchanged; a tint put on the renderer elsewhere stays.
    void Select() override { spriteRenderer->sprite = selected; }
    void DeSelect() override { spriteRenderer->sprite = deselected; }

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
    Ref<Engine::Sprite> selected, deselected;
    FIELDS(spriteRenderer, selected, deselected)
};

/// The picture of its object, seen only while it is selected.
class SpriteSelectable : public Component, public ISelectable {
public:
    // Changes the picture but not whether it is seen, which stays as the renderer had it.
    void Initialize(Ref<Engine::Sprite> sprite) { spriteRenderer->sprite = std::move(sprite); }
    void Select() override { spriteRenderer->SetEnabled(true); }
    void DeSelect() override { spriteRenderer->SetEnabled(false); }

protected:
    // The renderer is taken from its own object, and therefore is not among any FIELDS.
    void OnCreated() override { spriteRenderer = Get<Engine::SpriteRenderer>(); }

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
};

// Tints a sprite by its state, and leaves its picture and visibility alone.
class ColorChangeSelectable : public Component, public ISelectable {
public:
    void Select() override { spriteRenderer->color = selected; }
    void DeSelect() override { spriteRenderer->color = deselected; }

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
    Color selected{0.5f, 0.5f, 0.5f, 1}, deselected;
    FIELDS(spriteRenderer, selected, deselected)
};

/// Several as one.
class CompositeSelectable : public Component, public ISelectable {
public:
    void Select() override;
    void DeSelect() override;

private:
    // Called in this order both for selecting and for deselecting; an empty list does nothing.
    std::vector<Ref<ISelectable>> selectableComponents;
    FIELDS(selectableComponents)
};

/// A doll's face on a button, seen only while it is selected.
class CharacterSkinSelectable : public Component, public ISelectable {
public:
    /// Leaves her hidden.
    void Initialize(const Scripts::CharactersModule::CharacterSkin& skin);
    // Switches the skeleton's whole object, not just its drawing.
    void Select() override { skeletonAnimation->object->SetActive(true); }
    void DeSelect() override { skeletonAnimation->object->SetActive(false); }

protected:
    void OnCreated() override;
    void OnDestroyed() override { skinSetter->ReleaseAllSkins(); }

private:
    std::vector<Scripts::CharactersModule::Slot> visibleSlots; ///< all else of her is left out
    Ref<Scripts::CharactersModule::SkeletonAnimationInitializer> skeletonAnimationInitializer;
    Ref<Engine::WorldSkeleton> skeletonAnimation;
    // Empty until OnCreated, because it is built from the skeleton, which has to be known first.
    std::optional<Scripts::CharactersModule::SkinSetter> skinSetter;
    FIELDS(visibleSlots, skeletonAnimationInitializer, skeletonAnimation)
};

} // namespace Game::RurerEdar::ConnectPair
