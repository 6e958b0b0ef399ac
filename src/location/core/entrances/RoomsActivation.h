#pragma once

#include "engine/Engine.h"
#include "foundation/Kinds.h"

namespace Location {

/// Which rooms have been opened. That is for good, and the same in all scenes.
class RoomsActivationController {
public:
    static inline Event<CabinetType> onOpen; ///< its doors unlock

    /// Keeps it as opened, and tells so.
    static void OnActivate(CabinetType room);
    /// Only keeps it, at once on the device.
    static void SaveOpened(CabinetType room);
    /// Tells of each opened room once more.
    static void LoadActiveCabinets();

    static bool IsCabinetActive(CabinetType room);
    static std::vector<CabinetType> GetActiveCabinets();
};

/// Says which room the door on its object belongs to, and unlocks it when that room is opened.
class RoomEnterActivator : public Component {
public:
    static inline Event<CabinetType> activate; ///< a door to it has been paid

    CabinetType type = CabinetType::NONE;

    /// Opens the room.
    void Activate();

    FIELDS(type)

protected:
    void OnShown() override { RoomsActivationController::onOpen.Add(this, &RoomEnterActivator::OnOpen); }
    void OnHidden() override { RoomsActivationController::onOpen.Remove(this, &RoomEnterActivator::OnOpen); }

private:
    void OnOpen(CabinetType room);
};

} // namespace Location
