#include "framework/platform/WaitAllowInternet.h"

#include "framework/localization/Languages.h"

namespace KOZ {

using Engine::Device::Reachability;

bool WaitAllowInternet::Advance() {
    const Reachability now = Engine::Device::Internet();
    const bool isAllowed =
        now == Reachability::LocalNetwork || (now == Reachability::CarrierNetwork && !isUseWiFiOnly);
    if (isAllowed || (isStillWanted && !isStillWanted())) {
        HidePanel();
        return false;
    }
    if (current != now) {
        current = now;
        HidePanel(); // the next step shows the one that fits
    } else if (isDisplayDialog && !isDisplayDialog()) {
        HidePanel();
    } else if (!dialogVisible) {
        ShowPanel();
    }
    return true;
}

std::string WaitAllowInternet::LangTextWaitNetworcConnection() {
    return Languages::Choose("Waiting for network connection", "Ожидание сетевого подключения");
}

void WaitAllowInternet::ShowPanel() {
    dialogVisible = true;
    panel = WarningPanel::Show(true, true);
    if (current == Reachability::NotReachable) {
        panel->SetMessage(LangTextWaitNetworcConnection());
        panel->SetEndlessProgress();
        return;
    }
    const auto accept = [panel = panel] {
        isUseWiFiOnly = panel->TryGetToggleValue().value_or(isUseWiFiOnly);
    };
    panel
        ->SetMessage(
            Languages::Choose("Recommended to use WiFi only", "Рекомендуется использовать только сеть WiFi"))
        .SetToggle(Languages::Choose("Using WiFi only", "Использовать WiFi сеть"))
        .OnAccept({panel.Get(), accept})
        .OnCancel({panel.Get(), [] { isUseWiFiOnly = false; }});
}

void WaitAllowInternet::HidePanel() {
    if (panel) panel->HideMessage();
    panel = nullptr;
    dialogVisible = false;
}

} // namespace KOZ
