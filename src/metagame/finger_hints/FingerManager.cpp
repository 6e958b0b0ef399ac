/*
 * Lends out hands from one loaded template and keeps a list of hints that can be stopped together.
 * A borrower gets a free hand, reset to the template's look, or a new copy when all are taken, so
 * the pool grows only on demand. The lists hold references that can go empty when their objects
 * end, so they are cleared of these or checked before use.
 */
#include "metagame/finger_hints/FingerManager.h"

#include "metagame/finger_hints/FingerTutorial.h"
#include "metagame/finger_hints/FingerUtils.h"

namespace KOZ_Tutorials {

void FingerManager::Init() {
    if (fingerTemplate) return;
    fingerTemplate = Resources::Load<Finger>(TEMPLATE_PATH);
    FingerUtils::Init(fingerTemplate->skeleton->data);
}

Ref<Finger> FingerManager::GetAvaliableFinger() {
    Init(); // the template may have been unloaded with an earlier scene
    // This must come before the search, which asks every entry whether it is free without checking
    // for null.
    std::erase(fingerList, nullptr);
    const auto free =
        std::ranges::find_if(fingerList, [](const Ref<Finger>& it) { return it->IsAvaliable(); });
    if (free == fingerList.end()) return CreateNewFinger();
    Ref<Finger> finger = *free;
    MakeLikeNew(*finger);
    finger->Occupy();
    return finger;
}

Ref<Finger> FingerManager::CreateNewFinger() {
    Ref<Finger> finger = Engine::Copy(*fingerTemplate);
    fingerList.push_back(finger);
    finger->Hide();
    finger->Occupy();
    return finger;
}

bool FingerManager::IsAnyShown(const Ref<Finger>& but) {
    return std::ranges::any_of(fingerList,
                               [&](const Ref<Finger>& it) { return it && it != but && it->IsShown(); });
}

void FingerManager::Fit(float times) {
    for (const Ref<Finger>& finger : fingerList)
        if (finger) finger->Fit(times);
}

/// Whoever had it before may have turned it over, frozen it or hung it on a button.
void FingerManager::MakeLikeNew(Finger& finger) {
    // Detaching comes first because it leaves the hand where it is in the world; the angle and
    // scale set next then count from the scene's root.
    finger.SetParent(nullptr);
    finger.SetEulerAngle({});
    // SetScale multiplies by the factor from Fit, so a closer view still applies to a reused hand.
    finger.SetScale(fingerTemplate->transform->Scale());
    finger.SetTimeScale(1);
    finger.SetFingerLayer(fingerTemplate->object->layer);
    finger.SetSortingLayer(fingerTemplate->sortingGroup->Layer());
    finger.SetSortingOrder(fingerTemplate->sortingGroup->Order());
}

void FingerManager::Add(FingerTutorial& tutorial) { allTutorials.emplace_back(&tutorial); }

void FingerManager::KillAll() {
    // The list is swapped out before the loop, so a hint that is added while others stop goes into
    // the new list and is not stopped in this round.
    for (const Ref<FingerTutorial>& tutorial : std::exchange(allTutorials, {}))
        if (tutorial) tutorial->Stop();
}

} // namespace KOZ_Tutorials
