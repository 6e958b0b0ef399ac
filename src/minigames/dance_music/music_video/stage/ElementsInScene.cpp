#include "minigames/dance_music/music_video/stage/ElementsInScene.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Sorted.h"
#include "engine/input/PointerDispatcher.h"
#include "minigames/dance_music/music_video/catalogue/ElementPanel.h"
#include "minigames/dance_music/music_video/flow/MusicVideoTutorial.h"
#include "minigames/dance_music/music_video/stage/FloorOrder.h"

#include <tuple>

namespace RurerEdar::MusicVideo {

COMPONENT(ElementsInScene, Component)

constexpr float letGoReach = 10.5f; // units; less than half of the stage
constexpr float stageEdge = -4.2f;  // what is let go below it goes back into the catalogue

void ElementsInScene::OnShown() {
    for (const auto& slot : dollSlots)
        slot->RemoveDoll.Add(&links, [this](Character character) { RemoveDollInSetState(character); });
}

void ElementsInScene::ShowDollPositions(Ref<UIDoll> cell, bool inTutorial) {
    for (const auto& slot : dollSlots) slot->Check(cell, inTutorial);
}

void ElementsInScene::ShowElementPosition(Ref<UIElement> cell, bool inTutorial) {
    for (const auto& slot : slots) slot->Check(cell, inTutorial);
}

template <class Place> static void LetNearestTake(const std::vector<Ref<Place>>& places, Vec2 picture) {
    const auto farness = [&](const Ref<Place>& place) {
        return place->Takes(picture) ? Distance(place->Outline().Center(), picture) : letGoReach;
    };
    const auto nearest = std::ranges::min_element(places, {}, farness);
    if (farness(*nearest) < letGoReach) (*nearest)->Reserve();
}

void ElementsInScene::TakeWhatIsLetGo(const UIBase& cell) {
    const Vec2 picture = cell.MovableObject()->Position();
    if (picture.y < stageEdge) return;
    LetNearestTake(slots, picture);
    LetNearestTake(dollSlots, picture);
}

bool ElementsInScene::HasPlaceFor(int element) const {
    return std::ranges::any_of(
        slots, [=](const auto& slot) { return slot->CheckNeedId(element) && !slot->Reserved(); });
}

void ElementsInScene::ShowInTheWayOf(int element) const {
    for (const auto& slot : slots)
        if (slot->CheckNeedId(element) && slot->Reserved()) GetClipElement(slot->Taken())->Hop();
}

/// On a narrow screen the tabs stand before the places at its edge.
static bool IsBehindTabs(Rect outline) {
    const Vec3 edge(outline.x, outline.Center().y, 0);
    return Engine::PointerDispatcher::IsOverUi(Engine::Camera::Main()->WorldToScreen(edge));
}

Ref<Transform> ElementsInScene::PlaceFor(Vec2 picture) const {
    const auto drawbacks = [&](const auto& place) {
        return std::tuple(!place->IsWaiting(), IsBehindTabs(place->Outline()),
                          Distance(Vec2(place->Middle()->Position()), picture));
    };
    const Ref<Slot> slot = *std::ranges::min_element(slots, {}, drawbacks);
    if (slot->IsWaiting()) return slot->Middle();
    const Ref<DollSlot> dollSlot = *std::ranges::min_element(dollSlots, {}, drawbacks);
    const Ref<Transform> middle = dollSlot->Middle();
    return dollSlot->Takes(middle->Position()) ? middle : nullptr;
}

void ElementsInScene::SetNewElementAction(Ref<ElementAction> element) {
    if (element->Foot())
        element->Get<Engine::SortingGroup>()->SetOrder(OrderOnFloor(element->Foot()->Position().y));
    SetClipElement({element->Id(), element});
}

void ElementsInScene::SetClipElement(const ClipElement& element) {
    if (GetClipElement(element.Id) == element.action) return;
    if (musicVideoTutorial->IsTutorialActive()) musicVideoTutorial->SetTapElement(element);
    elements.push_back(element);
}

void ElementsInScene::SetClipDoll(const ClipDoll& doll) {
    if (GetDollElement(doll.Character) == doll.action) return;
    if (musicVideoTutorial->IsTutorialActive()) musicVideoTutorial->SetDoll(doll);
    dolls.push_back(doll);
}

Ref<ElementAction> ElementsInScene::GetClipElement(int id) const {
    const auto found = std::ranges::find(elements, id, &ClipElement::Id);
    return found == elements.end() ? nullptr : found->action;
}

Ref<DollAction> ElementsInScene::GetDollElement(Character character) const {
    const auto found = std::ranges::find(dolls, character, &ClipDoll::Character);
    return found == dolls.end() ? nullptr : found->action;
}

Ref<DollAction> ElementsInScene::AnyDoll() const {
    const auto isFree = [](const ClipDoll& doll) { return doll.action->CurrentProps() == noProps; };
    const auto found = std::ranges::find_if(dolls, isFree);
    return found == dolls.end() ? nullptr : found->action;
}

void ElementsInScene::RemoveDoll(Character character) {
    const Ref<DollAction> doll = GetDollElement(character);
    if (!doll) return;
    Log::Message(Text(doll->object->name, " leaves the stage"));
    std::erase_if(dolls, [&](const ClipDoll& one) { return one.action == doll; });
    doll->Destroy();
}

void ElementsInScene::RemoveDollInSetState(Character character) {
    elementPanel->ResetSate(character);
    RemoveDoll(character);
}

void ElementsInScene::ClearAll() {
    startActions.clear();
    startDollActions.clear();
    timeScales.clear();
    for (const auto& element : std::exchange(elements, {})) Engine::Destroy(element.action->object);
    for (const auto& doll : std::exchange(dolls, {})) doll.action->Destroy();
    for (const auto& slot : slots) slot->ResetState();
    for (const auto& slot : dollSlots) slot->ResetState();
}

const std::vector<DataElementActions>& ElementsInScene::GetElementActions() {
    if (!startActions.empty()) return startActions;
    for (const auto& [id, element] : elements) {
        timeScales.push_back(element->GetTimeScale());
        startActions.push_back(
            {.Id = id, .Position = element->transform->Position(), .State = element->IsOn()});
    }
    return startActions;
}

const std::vector<DataDollActions>& ElementsInScene::GetDollActions() {
    if (!startDollActions.empty()) return startDollActions;
    for (const auto& [character, doll] : dolls) {
        timeScales.push_back(doll->GetTimeScale());
        startDollActions.push_back({.Character = character,
                                    .Position = doll->transform->Position(),
                                    .Animation = doll->IdleAnimation(),
                                    .Props = doll->CurrentProps()});
        doll->Animator().SetIdleAnimation();
    }
    return startDollActions;
}

void ElementsInScene::SetElementsToStartPosition() {
    for (const DataElementActions& entry : startActions) {
        const auto element = GetClipElement(entry.Id);
        if (!element) continue;
        element->transform->SetPosition(entry.Position);
        element->SetDefaultSate();
    }
}

void ElementsInScene::SetDollsToStartPosition() {
    for (const DataDollActions& entry : startDollActions) {
        const auto doll = GetDollElement(entry.Character);
        if (!doll) continue;
        doll->transform->SetPosition(entry.Position);
        doll->SetAnimation(entry.Animation, noProps);
    }
}

void ElementsInScene::BlockedMoving(bool value) {
    for (const auto& doll : dolls) doll.BlockAction(value);
}

void ElementsInScene::BlockedAction(bool value) {
    for (const auto& element : elements) element.BlockAction(value);
    BlockedMoving(value);
}

} // namespace RurerEdar::MusicVideo
