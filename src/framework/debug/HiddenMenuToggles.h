#pragma once

namespace KOZ {

/// Puts the framework's own switches into the developer menu.
void RegisterHiddenMenuToggles();

} // namespace KOZ
