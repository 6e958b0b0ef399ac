/*
 * Opens a window from a resource, compares the typed text with the expected code, and then either
 * calls back with the scene's name or, on cancel, goes to that scene.
 */
#include "framework/debug/AccessGateWindow.h"

#include "framework/scenes/SceneLoader.h"

namespace KOZ::Utility {

COMPONENT(AccessGateWindow, Component, CheckValidPassword, CancelGate)

void AccessGateWindow::Open(std::string code, std::string returnToScene, Callback<std::string> onSuccess) {
    Ref<AccessGateWindow> window = Engine::Copy(*Resources::Load<AccessGateWindow>("Developer/AccessGate"));
    window->targetValue = std::move(code);
    window->returnToSceneOnCancel = std::move(returnToScene);
    window->onSuccess = std::move(onSuccess);
}

void AccessGateWindow::CheckValidPassword() {
    // The comparison is by text, so "0042" and "42" differ. Without a callback even the right code
    // does nothing.
    if (!onSuccess || passwordInput->GetText() != targetValue) return;
    DestroyWindow();
    onSuccess(returnToSceneOnCancel);
}

void AccessGateWindow::LoadFirstScene() {
    // With no scene to return to, cancelling just closes the window.
    if (returnToSceneOnCancel.empty())
        DestroyWindow();
    else
        SceneLoader::SwitchToScene(returnToSceneOnCancel);
}

} // namespace KOZ::Utility
