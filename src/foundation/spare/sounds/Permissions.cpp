#include "foundation/spare/sounds/Permissions.h"

#include "engine/device/Permission.h"

COMPONENT(Permissions, Component)

void Permissions::OnStarted() { Engine::Permission::Request("android.permission.RECORD_AUDIO"); }

void Permissions::PermissionCallbacks_PermissionGranted(const std::string& name) {
    Log::Message(name + " PermissionCallbacks_PermissionGranted");
}

void Permissions::PermissionCallbacks_PermissionDenied(const std::string& name) {
    Log::Message(name + " PermissionCallbacks_PermissionDenied");
}

void Permissions::PermissionCallbacks_PermissionDeniedAndDontAskAgain(const std::string& name) {
    Log::Message(name + " PermissionDeniedAndDontAskAgain");
}
