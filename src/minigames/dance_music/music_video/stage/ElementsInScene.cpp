#include "minigames/dance_music/music_video/stage/ElementsInScene.h"

#include "minigames/dance_music/music_video/catalogue/ElementPanel.h"
#include "minigames/dance_music/music_video/flow/MusicVideoTutorial.h"

namespace RurerEdar::MusicVideo {

COMPONENT(ElementsInScene, Component)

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

void ElementsInScene::SetNewElementAction(Ref<ElementAction> element) {
    if (musicVideoTutorial->IsTutorialActive()) musicVideoTutorial->SetTapElement(element);
    elements.push_back(element);
}

void ElementsInScene::SetNewDollAction(Ref<DollAction> doll) {
    if (musicVideoTutorial->IsTutorialActive()) musicVideoTutorial->SetDoll(doll);
    dolls.push_back(doll);
}

Ref<ElementAction> ElementsInScene::GetClipElement(int id) const {
    const auto found = std::ranges::find(elements, id, &ElementAction::Id);
    return found == elements.end() ? nullptr : *found;
}

Ref<DollAction> ElementsInScene::GetDollElement(Character character) const {
    const auto found = std::ranges::find(dolls, character, &DollAction::GetCharacter);
    return found == dolls.end() ? nullptr : *found;
}

void ElementsInScene::RemoveDoll(Character character) {
    const Ref<DollAction> doll = GetDollElement(character);
    if (!doll) return;
    Log::Message(Text(doll->object->name, " leaves the stage"));
    std::erase(dolls, doll);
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
    for (const auto& element : std::exchange(elements, {})) Engine::Destroy(element->object);
    for (const auto& doll : std::exchange(dolls, {})) doll->Destroy();
    for (const auto& slot : slots) slot->ResetState();
    for (const auto& slot : dollSlots) slot->ResetState();
}

const std::vector<DataElementActions>& ElementsInScene::GetElementActions() {
    if (!startActions.empty()) return startActions;
    for (const auto& element : elements) {
        timeScales.push_back(element->GetTimeScale());
        startActions.push_back(
            {.Id = element->Id(), .Position = element->transform->Position(), .State = element->IsOn()});
    }
    return startActions;
}

const std::vector<DataDollActions>& ElementsInScene::GetDollActions() {
    if (!startDollActions.empty()) return startDollActions;
    for (const auto& doll : dolls) {
        timeScales.push_back(doll->GetTimeScale());
        startDollActions.push_back({.Character = doll->GetCharacter(),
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
    for (const auto& doll : dolls) doll->BlockedAction(value);
}

void ElementsInScene::BlockedAction(bool value) {
    for (const auto& element : elements) element->BlockedAction(value);
    BlockedMoving(value);
}

} // namespace RurerEdar::MusicVideo
