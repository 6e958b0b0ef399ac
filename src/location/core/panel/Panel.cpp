#include "location/core/panel/Panel.h"

#include "location/NotBuilt.h"

namespace Game::Characters_UI::Scripts {

void Panel::ShowPanel() { ::Location::NotBuilt(); }
void Panel::HidePanel() { ::Location::NotBuilt(); }
void Panel::Show() { ::Location::NotBuilt(); }
void Panel::Hide() { ::Location::NotBuilt(); }
void Panel::Button_OnShowHide() { ::Location::NotBuilt(); }
void Panel::Button_OnCreateAvatar() { ::Location::NotBuilt(); }
void Panel::OnCreated() { ::Location::NotBuilt(); }
void Panel::OnShown() { ::Location::NotBuilt(); }
void Panel::OnHidden() { ::Location::NotBuilt(); }

} // namespace Game::Characters_UI::Scripts
