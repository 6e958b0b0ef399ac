#pragma once

#include "engine/ui/InputField.h"

namespace KOZ::Utility {

/// Asks for a code of digits. A wrong one changes nothing.
class AccessGateWindow : public Component {
public:
    /// `onSuccess` gets the scene's name; "Cancel" returns to that scene, or only closes the window when the
    /// name is empty.
    static void Open(std::string code, std::string returnToScene, Callback<std::string> onSuccess);

    void CheckValidPassword();
    void CancelGate() { LoadFirstScene(); }
    void LoadFirstScene();
    void DestroyWindow() { Engine::Destroy(object); }

    FIELDS(passwordInput)

private:
    Ref<Engine::InputField> passwordInput;
    std::string targetValue;
    std::string returnToSceneOnCancel;
    Callback<std::string> onSuccess;
};

} // namespace KOZ::Utility
