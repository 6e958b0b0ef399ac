#include "location/core/entrances/Rooms.h"

#include "engine/device/Preferences.h"
#include "foundation/economy/ResourceViewInteractive.h"
#include "framework/scenes/SceneLoader.h"
#include "location/core/entrances/PlayButtonController.h"

namespace Location {

namespace Preferences = Engine::Preferences;
using GameResources::AnimatedAccrualConsumption::ResourceViewInteractive;

COMPONENT(RoomEnterController, Component)

static std::string KeyOf(CabinetType room) { return Text("OpenedRoom_", Engine::EnumName(room)); }

bool RoomEnterController::IsOpen() const {
    return resourceBilling->Price() <= 0 || Preferences::Has(KeyOf(type));
}

void RoomEnterController::OnShown() {
    TouchChecker::endTap.Add(&links, [this] { OnTouchUp(); });
    EntryPointController::onPointEntry.Add(&links, [this] { isBlocked = true; });
    PlayButtonController::OnHide.Add(&links, [this] { isBlocked = false; });
    if (price) price->SetActive(!IsOpen());
}

void RoomEnterController::OnTouchUp() {
    if (TouchChecker::touchedObject != object || isBlocked) return;
    if (IsOpen())
        KOZ::SceneLoader::SwitchViaEmpty(scene);
    else
        Buy();
}

void RoomEnterController::Buy() {
    if (!resourceBilling->IsCanConsume()) return;
    {
        Preferences::Group together;
        if (!resourceBilling->Buy()) return;
        Preferences::SetInt(KeyOf(type), 1);
        Preferences::Flush();
    }
    ResourceViewInteractive::Consume(resourceBilling->Price(), resourceBilling->ResourceType(),
                                     transform->Position());
    if (price) price->SetActive(false);
    onOpen.Raise(type);
}

} // namespace Location
