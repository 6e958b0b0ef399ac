/*
 * Counts taps on an object and, once enough fall within one time window, replaces the scene with a
 * bare one that asks for the code. The name of the scene left goes to the access window together
 * with the code and ShowWindow, and from ShowWindow on to the menu.
 */
#include "framework/debug/HiddenInformation.h"

#include "engine/draw/Camera.h"
#include "engine/physics/Collider.h"
#include "framework/KOZSettings.h"
#include "framework/debug/AccessGateWindow.h"
#include "framework/debug/HiddenWindow.h"

namespace KOZ {

COMPONENT(HiddenInformation, Component)

constexpr int tapsNeeded = 6;
constexpr float timeForTaps = 8; // s from the first one
constexpr Color menuColor{140 / 255.f, 57 / 255.f, 57 / 255.f, 1};

void HiddenInformation::OnPointerClick(Engine::PointerEvent&) {
    if (!Get<Engine::Collider>()) CountTap(); // else the press has counted
}

void HiddenInformation::CountTap() {
    if (!active || KOZSettings::Settings().developer_menu_code.empty()) return;
    // The first tap alone starts the clock: taps at 0 s and 7 s count together, one at 9 s begins
    // a new count.
    if (clicksInRow == 0) CallAfter(timeForTaps, &HiddenInformation::ClearCountClicks);
    if (++clicksInRow < tapsNeeded) return;
    // A clock left running would wipe a later count too early.
    CancelCalls();
    ClearCountClicks();
    ShowAccessWindow();
}

void HiddenInformation::ShowAccessWindow() {
    Ref<Engine::Scene> left = Engine::Scene::Active();
    Engine::Scene::SetActive(*Engine::Scene::New("HiddenMenu"));
    Engine::Scene::Unload(*left);
    Object::New<Engine::Camera>("Camera")->clearColor = menuColor;
    Utility::AccessGateWindow::Open(KOZSettings::Settings().developer_menu_code, left->name, &ShowWindow);
}

void HiddenInformation::ShowWindow(std::string backToScene) {
    isOpened = true;
    HiddenWindow::Show(std::move(backToScene));
}

} // namespace KOZ
