#pragma once

#include "minigames/sport/gymnastics/GymnasticType.h"
#include "minigames/sport/gymnastics/elements/ClickItem.h"
#include "minigames/sport/gymnastics/elements/DragItem.h"
#include "minigames/sport/gymnastics/elements/GymnasticTutorial.h"
#include "minigames/sport/gymnastics/elements/ParticleHandler.h"

namespace SportClub::Gymnastics {

constexpr float medalVolume = 0.4f; ///< of each sound for a caught element: there are 40 in half a minute

/// How the elements of one step look.
struct ElementVariant {
    GymnasticType type = GymnasticType::Hoop;
    Ref<Engine::Sprite> activeSprite, defaultSprite;
};

/// Where an element may appear, and where a swipe from there may lead.
class SpawnPoint : public Component {
public:
    Vec3 Position() const { return transform->Position(); }
    Ref<Transform> GetPointForDrag() const;
    /// Its first child is active.
    bool GetState() const { return !object->Children().empty() && object->Children().front()->IsActive(); }

private:
    std::vector<Ref<Transform>> pointForDrags;
    FIELDS(pointForDrags)
};

/// Makes taps and swipes, one at a time, while the doll exercises: each outcome brings the next one.
class CreateMovementItemsHandler : public Component {
public:
    Event<Vec3, int> AddScore; ///< an element was caught there, and is worth so many hearts

    void Initialize(std::vector<ElementVariant> variants) { elementVariants = std::move(variants); }
    void StartCreate(GymnasticType elementType);
    /// Takes away the element that is there, and its hint.
    void StopCreate();
    /// The same for good. What is there is gone without a cloud or a sigh: all has been won.
    void Finish();
    /// Does nothing after `StopCreate`.
    void Spawn();
    /// The points take turns, in a new order each time round.
    SpawnPoint& GetFreePosition();
    /// Sparks and hearts alone: no lesson moves on, and no element follows.
    void SecondClickItem(Vec3 position, int count);
    void StopTutorial();

protected:
    void OnHidden() override { links.Drop(); }

private:
    Ref<Object> CreateClickItem(const ClickItem& original);
    Ref<Object> CreateDragItems(const DragItem& original);
    void ActivationAction(IParticleSetter& element);
    void SpawnItem(Vec3 position) { particleHandler->ShowSpawn(position); }
    void SuccessfulClick(Vec3 position, int count);
    void FailClick(Vec3 position);
    void HideElement(Vec3 position);

    Ref<ParticleHandler> particleHandler;
    Ref<GymnasticTutorial> gymnasticsTutorial;
    Ref<ClickItem> clickElementPrefab;
    Ref<DragItem> dragElementPrefab;
    std::vector<Ref<SpawnPoint>> spawnPoints;
    float spawnOffset = 0.2f; ///< s from an outcome to the next element

    std::vector<ElementVariant> elementVariants;
    ElementVariant currentVariant;
    std::vector<Ref<Object>> spawnObjects;
    size_t currentDragIndex = 0; ///< the point of the last element
    bool onObjects = false;
    Connections links;
    FIELDS(particleHandler, gymnasticsTutorial, clickElementPrefab, dragElementPrefab, spawnPoints,
           spawnOffset)
};

} // namespace SportClub::Gymnastics
