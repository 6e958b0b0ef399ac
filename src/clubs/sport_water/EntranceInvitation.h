#pragma once

#include "location/core/doll/PersonageController.h"
#include "metagame/tutorials/IdleHint.h"

namespace Location {

/// After a club's lessons nothing says what comes next. Who touches nothing for a while, and sees an entrance
/// and a free doll of hers, is shown how she gets in. That comes again as soon as she waits again, and never
/// once she has done it. Its `IdleHint` stands beside it.
///
/// From one zone it is too far to pull the picture: when she is back from the game there and first waits,
/// view and doll are brought to the entrance. Once ever.
class EntranceInvitation : public Component {
public:
    FIELDS(key, lesson, untilBought, entrance, journeyKey, farZone, view, place)

protected:
    void OnCreated() override;
    void OnStarted() override;

private:
    using Move = Game::Tutorial::IdleHint::Move;

    Move Invite();
    /// No other lesson goes on, the panel is down, and no finger holds a thing.
    bool IsDue() const;
    /// So is the entrance. The one whom the view follows comes first.
    Ref<PersonageController> OwnDollInView() const;
    bool MayTravel() const;
    void Travel();
    void Finish();

    std::string key;          ///< is there once it has served
    std::string lesson;       ///< the key of the one that comes before
    bool untilBought = false; ///< until she has bought something; else until a doll is at an entrance
    Ref<Transform> entrance;  ///< where the hand leads her

    std::string journeyKey; ///< is there once they were brought; none: they never are
    CabinetType farZone = CabinetType::NONE;
    Ref<Object> view;     ///< entrance and `place` are in view from there, on any screen
    Ref<Transform> place; ///< where she waits

    Ref<Game::Tutorial::IdleHint> hint;
    Ref<PersonageController> doll; ///< whom the hand leads
    Ref<PersonageController> back; ///< who has come back from a game in this visit
    double arrival = 0;            ///< of view and doll
    double endTime = 0, nextTime = 0;
};

} // namespace Location
