#pragma once

#include "foundation/widgets/pulses/HeadShake.h"
#include "location/core/ActivityTaker.h"
#include "location/life/things/switches/Switches.h"

namespace Location {

/// The lid of a bin.
class TrashController : public Component {
public:
    void Open();
    void Close();
    /// Shut, it shows where a finger has to tap first.
    void RattleLid();
    bool IsOpen() const { return isOpen; }

protected:
    void OnStarted() override { startCupPos = cup->LocalPosition().y; }

private:
    Ref<Transform> cup;
    float startCupPos = 0; ///< its height while it is shut
    bool isOpen = false;
    Game::Scripts::Components::HeadShake rattling;
    FIELDS(cup)
};

/// Taps open and shut it.
class TrashActivity : public SwitchActivity {
public:
    void OnAction() override { trashController->Open(); }
    void OnBreakAction() override { trashController->Close(); }

private:
    Ref<TrashController> trashController;
    FIELDS(trashController)
};

/// It takes things while it is open.
class TrashTaker : public ActivityTaker {
public:
    bool IsCanUsed(const Activity& target) override { return trashController->IsOpen(); }
    void OnRefused(const Activity& target) override;
    void Action(Activity& target) override;

private:
    Ref<TrashController> trashController;
    FIELDS(trashController)
};

} // namespace Location
