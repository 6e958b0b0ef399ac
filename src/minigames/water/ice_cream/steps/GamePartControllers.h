#pragma once

#include "engine/physics/Collider.h"
#include "minigames/water/ice_cream/recipe/IceCreamData.h"

namespace IceCream {

class IGamePartElementController {
public:
    virtual ~IGamePartElementController() = default;
    virtual void DisablePart() = 0;
    virtual void EnablePart() = 0;
    virtual void DisableHint() = 0;
    virtual void EnableHint() = 0;
};

/// Switches a tool on the counter, and the marker that invites to take it.
class AGamePartController : public Component, public IGamePartElementController {
public:
    bool needHint = false; ///< its step waits to be done

    AssemblyState PartType() const { return partType; }

    FIELDS(partType)

private:
    AssemblyState partType = AssemblyState::CORN_STATE;
};

class GeneralGamePartController : public AGamePartController {
public:
    void DisablePart() override { SetUsable(false); }
    void EnablePart() override { SetUsable(true); }
    void DisableHint() override { hint->SetActive(false); }
    void EnableHint() override { hint->SetActive(true); }

    FIELDS(mainCollider, hint)

protected:
    virtual void SetUsable(bool on) { mainCollider->SetEnabled(on); }

private:
    Ref<Engine::Collider> mainCollider;
    Ref<Object> hint;
};

/// A bottle has a second collider, at its nozzle.
class BottleGamePartController : public GeneralGamePartController {
public:
    FIELDS(triggerCollider)

protected:
    void SetUsable(bool on) override;

private:
    Ref<Engine::Collider> triggerCollider;
};

} // namespace IceCream
