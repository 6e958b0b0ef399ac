#pragma once

#include "foundation/economy/ResourceBilling.h"
#include "location/core/doll/PersonageController.h"

namespace Location {

/// An entrance to a game or room. Put a doll on its place and the play button appears. It notes in
/// CharacterTransferInfo who went where. One doll waits at a time in the whole club: the next one sends her
/// off.
class EntryPointController : public Component {
public:
    static inline Event<> onPointEntry;                                            ///< first
    static inline Event<EntryPointController&, PersonageController&> onEntryPoint; ///< then
    static inline Event<> outPointEntry;                                           ///< she has left it

    CabinetType nextCabinet = CabinetType::NONE;
    PersonagePosition position = PersonagePosition::STAY; ///< how she waits there
    Ref<Transform> playButtonPosition;                    ///< the ground below it; she comes back there
    Ref<GameResources::ResourceBilling> resourceBilling;  ///< for whoever shows a price; nobody takes it

    void Entry(PersonageController& doll);
    void Exit();
    void ShowObjects(bool active);
    /// 0 without a `resourceBilling`.
    int Price() const { return resourceBilling ? resourceBilling->Price() : 0; }

    FIELDS(nextCabinet, position, playButtonPosition, resourceBilling, objectsToHide)

protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    void ShowIfFree() { ShowObjects(!waiting && !isClosed); }
    /// The fitting room is for dolls that the player made.
    void CloseTo(PersonageController& doll, bool close);

    std::vector<Ref<Object>> objectsToHide; ///< while a doll is there, and while it is closed
    Ref<PersonageController> waiting;
    bool isClosed = false;
    Connections links;
};

/// Brings the player back to the entrance through which a doll has left.
class BackToLocationController : public Component {
public:
    static inline Event<LocationType, Vec3> onBackToCabinet;
    static inline Event<PersonageController&> onBackToCabinetPersonage; ///< then she stands there

    /// Where that entrance's play button stands; none when the club has no such entrance.
    static Ref<Transform> GetPositions(CabinetType cabinet);

    void FocusOnLastCabinet();
    void SetPersonageOnPosition();

private:
    Ref<Transform> defaultPosition; ///< where the camera looks otherwise; none: it stays
    FIELDS(defaultPosition)
};

} // namespace Location
