#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

namespace Game::WinPanelModule::Scripts {

/// One row of a leaderboard. Positions count from 0.
class ScoreContainer : public Component {
public:
    void AsNotSelected(const std::string& ownerName, int position, const std::string& result);
    /// The row of the child who has just played.
    void AsSelected(const std::string& ownerName, int position, const std::string& result);
    /// Pale and empty.
    void AsClear();

private:
    void Show(const std::string& ownerName, int position, const std::string& result);
    bool HasIcon(int position) const { return position >= 0 && position < std::ssize(iconPosition); }

    Ref<Engine::Image> back;
    Ref<Engine::Sprite> selectedSprite, notSelectedSprite;
    Ref<Engine::Image> cup, icon;
    std::vector<Ref<Engine::Sprite>>
        iconPosition; ///< for the top places; the others get neither icon nor glow
    Ref<Engine::Label> nameText, scoreText;
    Ref<Engine::Image> lightImage; ///< glows behind the selected row
    FIELDS(back, selectedSprite, notSelectedSprite, cup, icon, iconPosition, nameText, scoreText, lightImage)
};

} // namespace Game::WinPanelModule::Scripts
