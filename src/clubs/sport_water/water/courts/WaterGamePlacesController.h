#pragma once

#include "location/core/IGamePlace.h"

namespace Location::WaterClub {

/// Makes a water-ball court on the nearest free spot when a doll who is on no place gets a water ball, or is
/// picked up with one and has none, and removes it when its dolls are gone. Its object's children are the
/// spots.
class WaterGamePlacesController : public Component {
public:
    FIELDS(activityType, takerType, gamePlaceTemplate)

protected:
    void OnStarted() override;
    void OnShown() override;
    void OnHidden() override;

private:
    struct Position {
        Ref<Transform> position;
        Ref<Object> place; ///< none: the spot is free
    };
    struct PlaceInitiatorPair {
        Ref<Object> place;
        std::vector<Ref<PersonageController>> initiators; ///< for whom it was made, and all who came to it

        bool IsOf(const PersonageController& doll) const;
    };

    void OnItemGiven(ActivityType kind, PersonageController& doll);
    void OnItemTaken(ActivityType kind, PersonageController& doll);
    void OnPlaceLeft(TakerType kind, PersonageController& doll);
    void OnPickedUp(PersonageController& doll);
    void OnLetGo(PersonageController&) { WidenCourts(false); }
    void ChangeInitiator(PersonageController& doll, Object& court);

    Position* GetNearPosition(const PersonageController& doll);
    void CreatePlace(PersonageController& doll);
    bool HasCourt(const PersonageController& doll) const;
    /// Wide ones take a doll over the free spots, too: in the pool beside them she would lose her ball. Who
    /// wishes to swim still gets there.
    void WidenCourts(bool wide);
    /// Her courts on which at most one doll stands.
    void DeletePlace(PersonageController& doll);
    void ClearPosition(const Object& court);

    ActivityType activityType = ActivityType::WATER_BALL;
    TakerType takerType = TakerType::WATER_BALL_PLACE;
    Ref<Object> gamePlaceTemplate;
    std::vector<PlaceInitiatorPair> pairs;
    std::vector<Position> positions;
};

} // namespace Location::WaterClub
