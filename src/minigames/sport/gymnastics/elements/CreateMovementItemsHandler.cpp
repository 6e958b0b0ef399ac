#include "minigames/sport/gymnastics/elements/CreateMovementItemsHandler.h"

#include "framework/Utils.h"
#include "framework/audio/AudioController.h"

namespace SportClub::Gymnastics {

using KOZ::AudioController;
using KOZ::Utils;

COMPONENT(SpawnPoint, Component)
COMPONENT(CreateMovementItemsHandler, Component)

constexpr std::array wow{"ex_pleasure_0", "ex_pleasure_2", "ex_pleasure_3", "ex_pleasure_4"};
constexpr std::array fail{"ex_dissatisfied_8", "ex_dissatisfied_9", "ex_dissatisfied_10",
                          "ex_dissatisfied_11"};

Ref<Transform> SpawnPoint::GetPointForDrag() const { return Utils::GetRandomElement(pointForDrags); }

void CreateMovementItemsHandler::StartCreate(GymnasticType elementType) {
    const auto variant = std::ranges::find(elementVariants, elementType, &ElementVariant::type);
    if (variant == elementVariants.end()) throw std::logic_error("that apparatus has no elements");
    Utils::ShuffleThis(spawnPoints);
    onObjects = true;
    currentVariant = *variant;
    Spawn();
}

void CreateMovementItemsHandler::StopCreate() {
    onObjects = false;
    for (const Ref<Object>& element : spawnObjects) element->SetActive(false);
    StopTutorial();
}

void CreateMovementItemsHandler::Finish() {
    links.Drop();
    StopCreate();
}

void CreateMovementItemsHandler::Spawn() {
    if (!onObjects) return;
    const bool isTap = Random::Int(0, 2) == 1;
    spawnObjects.push_back(isTap ? CreateClickItem(*clickElementPrefab)
                                 : CreateDragItems(*dragElementPrefab));
}

SpawnPoint& CreateMovementItemsHandler::GetFreePosition() {
    if (++currentDragIndex >= spawnPoints.size()) {
        Utils::ShuffleThis(spawnPoints);
        currentDragIndex = 0;
    }
    return *spawnPoints.at(currentDragIndex);
}

Ref<Object> CreateMovementItemsHandler::CreateClickItem(const ClickItem& original) {
    const Ref<ClickItem> tap = Engine::Copy(original, GetFreePosition().object);
    tap->Initialize(currentVariant.activeSprite, currentVariant.defaultSprite);
    ActivationAction(*tap);
    gymnasticsTutorial->SetClickItemPosition(tap->transform);
    return tap->object;
}

Ref<Object> CreateMovementItemsHandler::CreateDragItems(const DragItem& original) {
    const SpawnPoint& point = GetFreePosition();
    const Ref<DragItem> swipe = Engine::Copy(original, point.object);
    swipe->Initialize(currentVariant.activeSprite);
    ActivationAction(*swipe);
    const Ref<Transform> end = point.GetPointForDrag();
    swipe->SetFinalPosition(end->Position());
    gymnasticsTutorial->SetSwipeItemPosition(swipe->transform, end);
    return swipe->object;
}

void CreateMovementItemsHandler::ActivationAction(IParticleSetter& element) {
    element.CanClick.Add(&links, [this](Vec3 position) { SpawnItem(position); });
    element.SuccessfulClick.Add(&links,
                                [this](Vec3 position, int count) { SuccessfulClick(position, count); });
    element.FailClick.Add(&links, [this](Vec3 position) { FailClick(position); });
    element.Hide.Add(&links, [this](Vec3 position) { HideElement(position); });
}

void CreateMovementItemsHandler::SuccessfulClick(Vec3 position, int count) {
    (count > 1 ? gymnasticsTutorial->swipeItem : gymnasticsTutorial->clickItem)->NextStep();
    SecondClickItem(position, count);
    CallAfter(spawnOffset, &CreateMovementItemsHandler::Spawn);
    AudioController::PlaySound(Utils::GetRandomElement(wow), KOZ::StreamGroup::FX, medalVolume);
    AudioController::PlaySound("SFX_stop_recording_click", KOZ::StreamGroup::FX, medalVolume);
}

void CreateMovementItemsHandler::SecondClickItem(Vec3 position, int count) {
    particleHandler->ShowSucssecful(position);
    AddScore.Raise(position, count);
}

void CreateMovementItemsHandler::FailClick(Vec3 position) {
    StopTutorial();
    particleHandler->ShowFail(position);
    CallAfter(spawnOffset, &CreateMovementItemsHandler::Spawn);
    AudioController::PlaySound(Utils::GetRandomElement(fail));
}

void CreateMovementItemsHandler::HideElement(Vec3 position) {
    StopTutorial();
    particleHandler->Hide(position);
    AudioController::PlaySound(Utils::GetRandomElement(fail));
}

void CreateMovementItemsHandler::StopTutorial() {
    gymnasticsTutorial->ClickStop();
    gymnasticsTutorial->SwipeStop();
}

} // namespace SportClub::Gymnastics
