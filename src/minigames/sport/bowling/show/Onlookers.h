#pragma once

#include "engine/draw/Animator.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "minigames/sport/bowling/lane/SkittleSpawnController.h"
#include "minigames/sport/bowling/score/Bowler.h"

namespace Game::Bowling {

/// Both dolls beside the lane and the monster at its end: they are glad as soon as the first pin falls.
class Onlookers : public Component {
public:
    /// That bowler has thrown.
    void Watch(BowlerType bowler) { thrower = bowler; }
    /// The ball is off the lane: if nothing has fallen, she is sad.
    void SeeTheEnd();

protected:
    void OnFrame() override;

private:
    void Show(BowlerType doll, std::string_view move) const;

    Ref<SkittleSpawnController> pins;
    Ref<Engine::Animator> monster;                  ///< with the clip "Cheer"
    std::vector<Ref<Engine::SkeletonPlayer>> dolls; ///< by `BowlerType`
    std::string joy, applause, sorrow, idle;        ///< moves
    FIELDS(pins, monster, dolls, joy, applause, sorrow, idle)

    std::optional<BowlerType> thrower; ///< until something has happened
};

} // namespace Game::Bowling
