#pragma once

namespace Game::MiniGames {

/// Gives the player what she has won; it is saved when this returns. A game does so before it opens its end
/// panel, which only shows the diamonds.
void PayReward(int diamonds);

} // namespace Game::MiniGames
