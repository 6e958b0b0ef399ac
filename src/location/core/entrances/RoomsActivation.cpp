#include "location/core/entrances/RoomsActivation.h"

#include "engine/device/Preferences.h"
#include "location/core/entrances/Rooms.h"

namespace Location {

namespace Preferences = Engine::Preferences;

COMPONENT(RoomEnterActivator, Component, Activate)

static std::string KeyOf(CabinetType room) { return Text("OpenedRoom_", Engine::EnumName(room)); }

void RoomsActivationController::OnActivate(CabinetType room) {
    SaveOpened(room);
    onOpen.Raise(room);
}

void RoomsActivationController::SaveOpened(CabinetType room) {
    Preferences::SetInt(KeyOf(room), 1);
    Preferences::Flush();
}

void RoomsActivationController::LoadActiveCabinets() {
    for (const CabinetType room : GetActiveCabinets()) onOpen.Raise(room);
}

bool RoomsActivationController::IsCabinetActive(CabinetType room) { return Preferences::Has(KeyOf(room)); }

std::vector<CabinetType> RoomsActivationController::GetActiveCabinets() {
    std::vector<CabinetType> opened;
    for (const auto& [name, number] : Engine::EnumNamesOf<CabinetType>().names)
        if (IsCabinetActive(CabinetType(number))) opened.push_back(CabinetType(number));
    return opened;
}

void RoomEnterActivator::Activate() {
    activate.Raise(type);
    RoomsActivationController::OnActivate(type);
}

void RoomEnterActivator::OnOpen(CabinetType room) {
    if (const auto door = Get<RoomEnterController>(); door && room == type) door->Activate(true);
}

} // namespace Location
