#pragma once

#include "location/core/doll/PersonageController.h"

namespace Location {

/// An entrance to a game or room. Put a doll on its place and the play button appears. It notes in
/// CharacterTransferInfo who went where.
class EntryPointController : public Component {
public:
    static inline Event<> onPointEntry;                                            ///< first
    static inline Event<EntryPointController&, PersonageController&> onEntryPoint; ///< then
    static inline Event<> outPointEntry;                                           ///< she has left it

    LocationType location = LocationType::NONE;
    CabinetType nextCabinet = CabinetType::NONE;
    PersonagePosition position = PersonagePosition::STAY; ///< how she waits there
    Ref<Transform> playButtonPosition;                    ///< also where she comes back to

    void Entry(PersonageController& doll);
    void Exit();

    FIELDS(location, nextCabinet, position, playButtonPosition, objectsToHide)

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    void ShowObjects(bool show);
    void OnDollPicked(PersonageController& doll);
    void OnDollLetGo(PersonageController& doll);

    std::vector<Ref<Object>> objectsToHide; ///< while a doll is there
    bool isHidden = false; ///< the fitting room's door, closed to a master who is being carried
};

/// Brings the player back to the entrance through which a doll has left.
class BackToLocationController : public Component {
public:
    static inline Event<LocationType, Vec3> onBackToCabinet;

    void FocusOnLastCabinet();
    void SetPersonageOnPosition();

private:
    Ref<Transform> defaultPosition; ///< where the camera looks otherwise
    Ref<Transform> backPosition;
    FIELDS(defaultPosition)
};

} // namespace Location
