#pragma once

#include "engine/skeleton/WorldSkeleton.h"
#include "foundation/widgets/drags/DragObjectController.h"

namespace IceCream {

/// The doll who came from the club: she walks up to the stand, and is glad or sad about what she gets. A
/// tap cheers her, too.
class ClientController : public Component, public Engine::IPointerDown {
public:
    static inline Event<> clientInPosition, clientTakeIceCream;

    /// She has it in her hand from now on.
    void Take(const Object& iceCream);
    void Joy();
    /// It is ice cream all the same, so she tries it.
    void Sad();
    void OnPointerDown(Engine::PointerEvent&) override;
    void PostEventClientInPosition() { clientInPosition.Raise(); }
    void PostEventIceCreamTaken() { clientTakeIceCream.Raise(); }

    FIELDS(skeletonAnimation, hand, xPosition, onJoy)

protected:
    void OnCreated() override;
    void OnStarted() override;

private:
    Steps Announce();
    Steps WalkIn();
    void React(std::string_view move);
    void Taste();

    Ref<Engine::WorldSkeleton> skeletonAnimation;
    Ref<Object> hand;
    float xPosition = 0; ///< where she stops
    Event<> onJoy;       ///< for what the scene shows with it
};

/// Takes the finished ice cream, and nothing else.
class ClientDropController : public DropObjectController {
public:
    FIELDS(clientController)

protected:
    void OnDropAction(Object& droppedObject) override;

private:
    Ref<ClientController> clientController;
};

} // namespace IceCream
