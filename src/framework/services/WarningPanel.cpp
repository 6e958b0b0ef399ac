#include "framework/services/WarningPanel.h"

namespace KOZ {

// There is no template yet: panels are made and hidden, but nothing is seen of them.

Ref<WarningPanel> WarningPanel::Show(bool, bool) {
    if (Instance()) Instance()->HideMessage();
    return ServiceContainer::AddComponent<WarningPanel>();
}
Ref<WarningPanel> WarningPanel::Show(const std::string& message, bool aboveFade, bool isOrdered) {
    Ref<WarningPanel> panel = Show(aboveFade, isOrdered);
    panel->SetMessage(message);
    return panel;
}
Ref<WarningPanel> WarningPanel::ShowNoConnection(bool aboveFade, bool isOrdered) {
    return Show(aboveFade, isOrdered);
}
void WarningPanel::Hide() {
    if (Instance()) Instance()->HideMessage();
}
bool WarningPanel::IsShown() { return bool(Instance()); }

WarningPanel& WarningPanel::SetMessage(const std::string&) { return *this; }
WarningPanel& WarningPanel::OnAccept(Callback<>, bool) { return *this; }
WarningPanel& WarningPanel::OnCancel(Callback<>, bool) { return *this; }
WarningPanel& WarningPanel::SetToggle(const std::string&, Callback<bool>, bool) { return *this; }
std::optional<bool> WarningPanel::TryGetToggleValue() const { return std::nullopt; }
WarningPanel& WarningPanel::SetEndlessProgress(bool) { return *this; }
void WarningPanel::HideMessage() { Engine::DestroyNow(this); }

} // namespace KOZ
