#pragma once

#include "engine/draw/Sprite.h"
#include "minigames/dance_music/music_video/stage/DollAction.h"

namespace RurerEdar::MusicVideo {

enum class Category { None, Light, Elements, Other, Dolls };

/// A thing that the catalogue offers.
struct Element {
    int id = 0; ///< saved in clips: never change it
    Ref<Engine::Sprite> sprite;
    Ref<ElementAction> original;
    bool flipX = false;
    Category category = Category::None;

    FIELDS(id, sprite, original, flipX, category)
};

/// A doll whom it offers.
struct Doll {
    Character character = Character::NONE;
    Ref<Engine::Sprite> sprite; ///< behind her portrait
    Ref<DollAction> original;
    Category category = Category::Dolls;

    FIELDS(character, sprite, original, category)
};

/// The catalogue.
class ElementsData : public SettingsAsset {
public:
    std::vector<Element> elements;
    std::vector<Doll> dolls;

    /// None for what it lacks.
    const Element* GetElement(int id) const;
    const Doll* GetDoll(Character character) const;

    FIELDS(elements, dolls)
};

/// Names of sounds; each may be empty.
struct ElementSound {
    int ElementId = 0; ///< for the reader only
    std::string StartActionSound, EndActionSound;

    FIELDS(ElementId, StartActionSound, EndActionSound)
};

/// What the elements sound like, in the order of their ids.
class MusicVideoSounds : public SettingsAsset {
public:
    /// For an element that goes on or off. Holds nothing when no sound starts.
    KOZ::PlayingSound PlaySound(int index, bool isActive) const;
    /// All of them that are heard.
    void Pause(bool pauses) const;

private:
    std::vector<ElementSound> elementSounds;
    FIELDS(elementSounds)
};

} // namespace RurerEdar::MusicVideo
