#pragma once

#include "engine/ui/Image.h"

namespace Game::MiniGames {

/// Gives the player's and the opponent's side of a screen their colours, and both their backdrop, when it
/// starts.
class VisualAppearance : public Component {
public:
    void ChangePlayerPartColor(Color color);
    void ChangeOpponentPartColor(Color color);
    /// Without a picture the backdrop is a plain surface.
    void SetBackground() { backgroundImage->SetSprite(backgroundSprite); }

protected:
    void OnStarted() override;

private:
    Color playerPartColor{1, 1, 1, 1}, opponentPartColor{1, 1, 1, 1};
    Ref<Engine::Sprite> backgroundSprite;
    std::vector<Ref<Engine::Image>> playerShineImages, opponentShineImages;
    Ref<Engine::Image> backgroundImage;
    FIELDS(playerPartColor, opponentPartColor, backgroundSprite, playerShineImages, opponentShineImages,
           backgroundImage)
};

} // namespace Game::MiniGames
