#pragma once

#include "engine/draw/Particles.h"
#include "engine/ui/Image.h"
#include "framework/scenes/Scenes.h"
#include "location/core/entrances/EntryPointController.h"

namespace Location {

class LocationUIController;

/// The round button over an entrance where a doll waits. It fills up; when it is full, or tapped, the game
/// begins. There is one for the whole club.
class PlayButtonController : public Component {
public:
    static inline Event<Vec3> show;           ///< it appears there
    static inline Event<> OnHide;             ///< nobody waits any more
    static inline Event<KOZ::Scenes> SwichTo; ///< the game begins now

    void OnButtonPlayClick();

protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    void OnEntryPoint(EntryPointController& entrance, PersonageController& doll);
    void OutPointEntry();
    Steps Appear(Vec3 at);
    void ShowOthers(bool show);

    Ref<LocationUIController> locationUIController; ///< makes room meanwhile; may be none
    Ref<Transform> buttonHolder;
    Ref<Engine::Image> filledImage;
    Ref<Transform> particleHolder; ///< goes round once while the button fills
    Ref<Engine::Particles> particle;
    float loadingTime = 3; ///< s
    float height = 6.6f;   ///< units over the entrance's point: clear of her head
    FIELDS(locationUIController, buttonHolder, filledImage, particleHolder, particle, loadingTime, height)

    CabinetType nextCabinet = CabinetType::NONE;
    Ref<PersonageController> targetDoll;
    Running appearing;
    bool clicked = false;
    Connections links;
};

} // namespace Location
