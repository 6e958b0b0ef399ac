#pragma once

#include "metagame/minigame_frame/frame/Contestant.h"

namespace Game::Bowling {

using MiniGames::Contestant;

/// A place in the crowd.
struct Point {
    std::string animation;
    Ref<Transform> position;
    bool XFlip = false;
    int Order = 0;
    bool isSelected = false;

    FIELDS(animation, position, XFlip, Order)
};

/// Gives out each place in the crowd once.
class AnimationPosition : public Component {
public:
    /// None when all are taken.
    std::optional<Point> GetRandom();

private:
    std::vector<Point> points;
    FIELDS(points)
};

/// A doll of the crowd.
class CutSceneDoll : public Component {
public:
    void Initialize(Contestant::Character character);
    /// She goes to a free place; without one she stays away for good.
    void GetRandomAnimationPosition();
    void SetAnimation(std::string_view name);
    void SetVisible(bool visible) { object->SetActive(visible && hasPlace); }

protected:
    void OnStarted() override;

private:
    Ref<AnimationPosition> animationPosition;
    Contestant::Character look = Contestant::Character::Avatar; ///< who she is unless she is told
    bool isDressed = false, hasPlace = true;
    FIELDS(animationPosition, look)
};

} // namespace Game::Bowling
