#pragma once

#include "location/core/camera/CameraFollow.h"
#include "metagame/tutorials/IdleHint.h"

namespace Location {

/// After a club's lessons nothing says what comes next. Who touches nothing for a while is shown an entrance,
/// her doll before it, and how she gets in. That ends when she does something, comes again as soon as she
/// waits again, though it takes her back from elsewhere more and more rarely, and never once she has done it.
/// Its `IdleHint` stands beside it.
class EntranceInvitation : public Component {
public:
    FIELDS(key, lesson, untilBought, cameraFollow, entrance, view, place)

protected:
    void OnStarted() override;

private:
    using Move = Game::Tutorial::IdleHint::Move;

    Move Invite();
    /// Whom the view follows, or the one that the player made first.
    Ref<PersonageController> FavouriteDoll() const;
    bool IsDue() const;
    /// So is the entrance.
    bool IsInView(const PersonageController& one) const;
    void BringIntoView();
    void ClearWay();
    void HoldDolls();
    void Finish();

    std::string key;          ///< is there once it has served
    std::string lesson;       ///< the key of the one that comes before
    bool untilBought = false; ///< until she has bought something; else until a doll is at an entrance
    Ref<CameraFollow> cameraFollow;
    Ref<Transform> entrance; ///< where the hand leads her
    Ref<Object> view;        ///< entrance and `place` are in view from there, on any screen
    Ref<Transform> place;    ///< where she waits, if she was elsewhere

    Ref<Game::Tutorial::IdleHint> hint;
    Ref<PersonageController> doll;
    float pause = 3;      ///< s until it may take her back here; each doubles the last
    double nextTime = 0;  ///< when it may
    double lastAsked = 0; ///< by the hint: in each frame of a time without touches
    double idleSince = 0; ///< when that time began
    double arrival = 0;   ///< of the view, if it takes her back
    double nextClearing = 0;
};

} // namespace Location
