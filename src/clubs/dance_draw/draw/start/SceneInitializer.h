#pragma once

#include "clubs/dance_draw/draw/printer/PrinterMachine.h"
#include "location/core/scene/SceneInitializerLocationBase.h"

namespace Location::DrawClub {

/// Starts the draw club, and greets the player.
class SceneInitializer : public SceneInitializerLocationBase {
protected:
    void OnCreated() override;
    void OnStarted() override;

private:
    Ref<PrinterMachineController> printerMachineController; ///< may be none
    FIELDS(printerMachineController)
};

} // namespace Location::DrawClub
