#include "framework/spare/store/UpdateAppButton.h"

namespace KOZ {

COMPONENT(UpdateAppButton, Component)

void UpdateAppButton::OnCreated() {
    if (!CheckVersionModule::IsAvailableUpdateApp()) object->SetActive(false);
}

} // namespace KOZ
