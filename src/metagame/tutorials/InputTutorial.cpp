#include "metagame/tutorials/InputTutorial.h"

#include "framework/audio/AudioController.h"

namespace Game::Tutorial {

COMPONENT(InputTutorial, Component, ClearAll)

void InputTutorial::ActivateNewTutorial(const Ref<Transform>& target, const Ref<Transform>& parent) {
    auto& hint = fingerTutorials.emplace_back(KOZ_Tutorials::Tap(target).SetParent(target).SetLoops(-1));
    hint.Play();

    KOZ_Tutorials::Finger& finger = *hint.GetFinger();
    finger.SetSortingOrder(1);
    finger.SetSortingLayer("UI");
    if (parent) finger.SetParent(parent);
    finger.SetScale(fingerScale);
    finger.SetEulerAngle({0, 0, 180});
    KOZ::AudioController::PlaySound("SFX_finger");
}

} // namespace Game::Tutorial
