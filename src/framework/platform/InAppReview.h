#pragma once

namespace KOZ::Services {

/// Asks the player to rate the game.
class InAppReview {
public:
    /// Shows the game's page in the shop; nothing on devices without one.
    static void OpenBrowser();
};

} // namespace KOZ::Services
