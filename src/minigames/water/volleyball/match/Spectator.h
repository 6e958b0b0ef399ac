#pragma once

#include "engine/skeleton/SkeletonPlayer.h"
#include "metagame/minigame_frame/frame/Contestant.h"

namespace Game::WaterClub::Volleyball::Scripts {

/// A doll on the beach, like the template "MiniGame/Doll".
class Spectator : public Component {
public:
    void Cheer();
    void OnStarted() override;

private:
    /// The first, or the last when the first is on the court as the player's doll.
    std::vector<MiniGames::Contestant::Character> masters;
    std::string watching = "idle_1", cheering = "clapping"; ///< moves
    FIELDS(masters, watching, cheering)
};

} // namespace Game::WaterClub::Volleyball::Scripts
