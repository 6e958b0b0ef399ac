#include "minigames/water/ice_cream/steps/FingerHelper.h"

#include "foundation/widgets/drags/DragObjectController.h"

namespace IceCream {

using namespace KOZ_Tutorials;

COMPONENT(FingerHelper, Component)

constexpr float dragTime = 2; // s
constexpr float fingerScale = 0.4f;
constexpr int fingerOrder = 1000;
constexpr int endless = -1;

void FingerHelper::OnCreated() {
    if (instance)
        Destroy(this);
    else
        instance = this;
}

void FingerHelper::OnShown() {
    DragObjectController::onDragBegin.Add(this, &FingerHelper::StopFinger);
    DragObjectController::onDragEnd.Add(this, &FingerHelper::StopFinger);
}

void FingerHelper::OnHidden() {
    DragObjectController::onDragBegin.Remove(this, &FingerHelper::StopFinger);
    DragObjectController::onDragEnd.Remove(this, &FingerHelper::StopFinger);
}

void FingerHelper::StartDragNDropFinger(Vec3 startPoint, Vec3 endPoint, float delay) {
    if (std::exchange(dragPlayed, true)) return;
    CancelCalls(); // a tap that is still to come would point at a button that has gone
    fingerTutorial.emplace(DragNDrop(startPoint, endPoint, dragTime).SetDelay(delay).SetLoops(endless));
    PlayOn("OverDefault");
}

void FingerHelper::StartTapFinger(float delay) {
    if (!std::exchange(tapPlayed, true)) CallAfter(delay, &FingerHelper::ShowTap);
}

void FingerHelper::ShowTap() {
    fingerTutorial.emplace(Tap(tapPoint).SetParent(tapPoint).SetLoops(endless));
    fingerTutorial->GetFinger()->SetFingerLayer(Engine::Layers::Find("UI"));
    PlayOn("UI");
}

void FingerHelper::PlayOn(const std::string& sortingLayer) {
    Finger& finger = *fingerTutorial->GetFinger();
    finger.SetSortingLayer(sortingLayer);
    finger.SetSortingOrder(fingerOrder);
    finger.SetScale(fingerScale);
    fingerTutorial->Play();
    if (isWaiting) fingerTutorial->Hide();
}

void FingerHelper::StopFinger() {
    tapPlayed = dragPlayed = false;
    fingerTutorial.reset();
}

void FingerHelper::Wait(bool does) {
    isWaiting = does;
    if (!fingerTutorial) return;
    if (does)
        fingerTutorial->Hide();
    else
        fingerTutorial->Show();
}

} // namespace IceCream
