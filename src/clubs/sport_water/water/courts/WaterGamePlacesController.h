#pragma once

#include "location/core/IGamePlace.h"

namespace Location::WaterClub {

/// Makes a water-ball court on the nearest free spot when a doll who is on no place gets a water ball, and
/// removes it when its dolls are gone. Its object's children are the spots.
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
    };

    void OnItemGiven(ActivityType kind, PersonageController& doll);
    void OnItemTaken(ActivityType kind, PersonageController& doll);
    void OnPlaceLeft(TakerType kind, PersonageController& doll);
    void ChangeInitiator(PersonageController& doll, Object& court);

    Position* GetNearPosition(const PersonageController& doll);
    void CreatePlace(PersonageController& doll);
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
