#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "foundation/widgets/drags/DragObjectController.h"
#include "minigames/water/ice_cream/Annonciators.h"

#include <span>

namespace IceCream {

/// Where the parts of one step are shown. Each empty slot of a cone, topping or sprinkle reports its step, so
/// those have exactly one.
struct StandIceCreamPartsData {
    AssemblyState stateType = AssemblyState::CORN_STATE;
    std::vector<Ref<Object>> partObject;

    FIELDS(stateType, partObject)
};

struct EmptySlot {
    Ref<Object> object;
    size_t number = 0; ///< counted through all steps
};

/// Takes the parts, keeps the player's recipe, and tells when a step is complete. A part may be replaced at
/// any time; that completes nothing. A slot with an Animator plays its clip "Fill" as another picture comes.
class StandController : public Component, public IStandAnnonciator {
public:
    /// A cone, a topping or a sprinkle.
    void SetTargetPart(const IceCreamData::Part& partData);
    /// Where a ball shall go that is held at this point: to the nearest empty slot, unless it is held over
    /// another ball. None without slots.
    Ref<Object> BallSlotFor(Vec2 point) const;
    /// Into the slot that is nearest to `partTransform`.
    void SetTargetBall(const IceCreamData::Part& partData, const Transform& partTransform);
    static void PlaySoundPart(AssemblyState state);
    /// The first slot that waits for its part; none when all are filled.
    std::optional<EmptySlot> NextSlot() const;
    bool HasBalls() const { return ballsCounter > 0; }

    FIELDS(parts, shadow, userDataChanged)

protected:
    void OnCreated() override { dataUserVariant.Initialize(); }

private:
    std::span<const Ref<Object>> SlotsOf(AssemblyState state) const;
    bool IsEmpty(const Object& slot) const;

    std::vector<StandIceCreamPartsData> parts;
    Ref<Engine::Sprite> shadow; ///< marks an empty ball slot; the same as `BallShadow`'s

    IceCreamData dataUserVariant;
    int ballsCounter = 0;
};

/// Hands what is dropped on it to the stand; a ball comes from right over the slot that it shall get.
class StandDropController : public DropObjectController {
public:
    FIELDS(standController)

protected:
    void OnDropAction(Object& droppedObject) override;

private:
    Ref<StandController> standController;
};

/// A bottle that is carried into its trigger pours.
class StandCollisionChecker : public Component {
public:
    void OnContactEnter(const Engine::Contact& contact) override;

    FIELDS(standController)

private:
    Ref<StandController> standController;
};

/// Lights up the slot that a dragged ball shall get, and draws the ball into it from close by.
class BallTarget : public Component {
public:
    void OnFrame() override;

    FIELDS(standController, mark)

private:
    Ref<StandController> standController;
    Ref<Object> mark;
};

/// Shows where balls are wanted.
class BallShadow : public Component {
public:
    void OnShadows();

    FIELDS(ballRenders, shadow)

private:
    std::vector<Ref<Engine::SpriteRenderer>> ballRenders;
    Ref<Engine::Sprite> shadow;
};

} // namespace IceCream
