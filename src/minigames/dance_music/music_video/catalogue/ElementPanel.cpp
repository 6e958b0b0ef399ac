#include "minigames/dance_music/music_video/catalogue/ElementPanel.h"

#include "engine/draw/Pictures.h"
#include "engine/input/Fingers.h"
#include "minigames/dance_music/music_video/flow/MusicVideoTutorial.h"

namespace RurerEdar::MusicVideo {

COMPONENT(ElementPanel, Component, ShowBottomPanel, HideBottomPanel)

constexpr float placesTime = 5;                         // s after the last tap; one on a card shows them
constexpr size_t firstDollCell = 5, secondDollCell = 2; // of the lesson's dolls

void ElementPanel::OnCreated() {
    togglesController->OnSelected.Add(this, &ElementPanel::TogglesController_OnSelected);
}

void ElementPanel::Init() {
    if (elementsUI.empty()) CreateCells();
    ResetState();
    ShowBottomPanel();
    if (musicVideoTutorial->IsTutorialActive()) TutorialSteps();
}

void ElementPanel::CreateCells() {
    for (const Element& element : data->elements) {
        const Ref<UIElement> cell = elementsUI.emplace_back(Copy(*elementUI, parentUI.Get()));
        cell->SetElement(element);
        cell->SpawnPosition.Add(this, &ElementPanel::CreateElement);
        cell->OnElementSelect.Add(this, &ElementPanel::ElementSelect);
        cell->OnElementOutSelect.Add(this, &ElementPanel::ElementOutSelect);
        cell->OnTapped.Add(this, [this, cell] { PointOutPlaces(cell, nullptr); });
        cell->OnLetGo.Add(this, [this, cell] {
            if (!IsRefused(*cell)) sceneElements->TakeWhatIsLetGo(*cell);
        });
    }
    for (const Doll& doll : data->dolls) {
        const Ref<UIDoll> cell = dollsUI.emplace_back(Copy(*dollUI, parentUI.Get()));
        cell->SetElement(doll);
        cell->SpawnPosition.Add(this, &ElementPanel::CreateDoll);
        cell->OnDollSelect.Add(this, &ElementPanel::DollSelect);
        cell->OnDollOutSelect.Add(this, &ElementPanel::DollOutSelect);
        cell->OnDollChange.Add(this, &ElementPanel::DollChange);
        cell->OnTapped.Add(this, [this, cell] { PointOutPlaces(nullptr, cell); });
        cell->OnLetGo.Add(this, [this] { sceneElements->TakeWhatIsLetGo(*held); });
    }
    Engine::Pictures::PrepareHidden(); // most wait behind the other tabs
}

void ElementPanel::TutorialSteps() {
    using namespace Lesson;
    for (const auto& cell : elementsUI)
        cell->SetOnScene(cell->ID() != firstLight && cell->ID() != secondLight && cell->ID() != instrument);
    for (const auto& cell : dollsUI)
        cell->SetOnScene(cell->GetDoll().character != firstDoll && cell->GetDoll().character != secondDoll);
    musicVideoTutorial->SetPositions(dollsUI.at(firstDollCell), dollsUI.at(secondDollCell),
                                     elementsUI.at(instrument), elementsUI.at(firstLight),
                                     elementsUI.at(secondLight));
}

void ElementPanel::ResetState() {
    for (const auto& cell : elementsUI) cell->ResetState();
    for (const auto& cell : dollsUI) cell->ResetState();
    ShowWhatHasPlace();
    togglesController->SetIsOn(Category::Other);
}

void ElementPanel::ResetSate(Character character) {
    for (const auto& cell : dollsUI)
        if (cell->GetDoll().character == character) cell->ResetState();
}

void ElementPanel::ShowBottomPanel() {
    List().horizontal = true;
    panel->ShowPanel();
}

void ElementPanel::HideBottomPanel() {
    if (held) held->MoveBack();
    HidePlaces();
    List().horizontal = false;
    isActivateButton = false;
    showCompleteButton->Clear();
    panel->HidePanel();
}

void ElementPanel::TogglesController_OnSelected(Category category) {
    if (held) held->MoveBack(); // a cell that is hidden would never hear of its drag's end
    HidePlaces();
    for (const auto& cell : elementsUI) cell->object->SetActive(cell->GetElement().category == category);
    for (const auto& cell : dollsUI) cell->object->SetActive(cell->GetDoll().category == category);
    List().Stop();
    List().SetHorizontalPosition(0);
}

Ref<Transform> ElementPanel::FirstDollInView() const {
    const auto isShown = [](const Ref<UIDoll>& cell) { return cell->object->IsShown(); };
    const auto first = std::ranges::find_if(dollsUI, isShown);
    return first == dollsUI.end() ? nullptr : Ref((*first)->transform);
}

void ElementPanel::PointOutPlaces(Ref<UIElement> element, Ref<UIDoll> doll) {
    if (!List().horizontal) return; // another picture is held
    HidePlaces();
    if (element && IsRefused(*element)) return;
    held = element ? Ref<UIBase>(element) : Ref<UIBase>(doll);
    ShowPlaces(element, doll);
    Start(placesAreShown, HidePlacesLater());
}

Steps ElementPanel::HidePlacesLater() {
    for (float left = placesTime; left > 0; left -= Time::Delta()) {
        co_await NextFrame();
        if (Engine::FirstFinger::IsTap()) left = placesTime; // perhaps on one of them
    }
    HidePlaces();
}

void ElementPanel::HidePlaces() {
    Stop(placesAreShown);
    ShowPlaces(nullptr, nullptr);
}

bool ElementPanel::IsRefused(const UIElement& cell) const {
    if (sceneElements->HasPlaceFor(cell.ID())) return false;
    sceneElements->ShowInTheWayOf(cell.ID());
    return true;
}

void ElementPanel::ShowWhatHasPlace() {
    for (const auto& cell : elementsUI) cell->SetHasPlace(sceneElements->HasPlaceFor(cell->ID()));
}

void ElementPanel::ShowPlaces(Ref<UIElement> element, Ref<UIDoll> doll) {
    const bool inLesson = musicVideoTutorial->IsTutorialActive();
    sceneElements->ShowElementPosition(element, inLesson);
    sceneElements->ShowDollPositions(doll, inLesson);
}

void ElementPanel::Lift(UIBase& cell) {
    Stop(placesAreShown); // they stay until she lets go
    held = &cell;
    cell.MovableObject()->object->SetParent(selected.Get());
}

void ElementPanel::ElementSelect(UIElement& cell) {
    sceneElements->ShowElementPosition(&cell, musicVideoTutorial->IsTutorialActive());
    Lift(cell);
}

void ElementPanel::ElementOutSelect() {
    sceneElements->HideElementPosition();
    held->GetUIItem()->DefaultTransform();
}

void ElementPanel::DollSelect(UIDoll& cell) {
    sceneElements->ShowDollPositions(&cell, musicVideoTutorial->IsTutorialActive());
    Lift(cell);
}

void ElementPanel::DollOutSelect() {
    sceneElements->HideDollPositions();
    held->GetUIItem()->DefaultTransform();
}

void ElementPanel::CreateElement(const Element& element, Vec3 position) {
    sceneElements->SetNewElementAction(CopyAt(*element.original, position));
    ShowWhatHasPlace();
    if (!musicVideoTutorial->IsTutorialActive()) return;
    musicVideoTutorial->NextStep();
    if (musicVideoTutorial->IsAt(Lesson::placeSecondLight)) musicVideoTutorial->UnLockElement();
    if (musicVideoTutorial->IsAt(Lesson::record)) musicVideoTutorial->ShowRecordButton();
}

void ElementPanel::CreateDoll(const Doll& doll, Vec3 position, int order) {
    const Ref<DollAction> made = CopyAt(*doll.original, position);
    made->SetOrder(order);
    sceneElements->SetNewDollAction(made);
    if (musicVideoTutorial->IsTutorialActive()) {
        musicVideoTutorial->NextStep();
        musicVideoTutorial->UnBlockDoll();
    } else if (!std::exchange(isActivateButton, true)) {
        showCompleteButton->Init();
    }
}

} // namespace RurerEdar::MusicVideo
