#pragma once

#include "engine/Engine.h"

/// Asks for the microphone when its scene starts, and goes on whatever the answer is.
class Permissions : public Component {
public:
    // For who wants an answer in the log.
    static void PermissionCallbacks_PermissionGranted(const std::string& name);
    static void PermissionCallbacks_PermissionDenied(const std::string& name);
    static void PermissionCallbacks_PermissionDeniedAndDontAskAgain(const std::string& name);

protected:
    void OnStarted() override;
};
