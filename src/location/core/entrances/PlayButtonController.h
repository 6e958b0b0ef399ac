#pragma once

#include "engine/draw/Particles.h"
#include "engine/ui/Control.h"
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
    static inline Event<> OnHide;             ///< it goes away
    static inline Event<KOZ::Scenes> SwichTo; ///< the game begins now
    static inline Event<> enterFailure;       ///< it has gone away, and no game begins
    Event<> OnInitialized;                    ///< it knows who wants to go where

    // ---- what an entrance brings about, in this order ----

    void InitializeOnPlay(KOZ::Scenes scene, PersonageController& doll);
    /// Appears over that point once the camera is there, and plays.
    void Show(Vec3 worldPosition);
    /// Fills up, then clicks itself once no finger carries anything, and 2 s after one has let go of a doll.
    void Play();
    /// Counts once, until `EnterFailure`.
    void OnButtonPlayClick();
    /// Holds the doll and goes. It costs nothing.
    void TryToBuy();
    void GoToScene();

    /// Empty, and nothing more comes by itself.
    void Stop();
    void Hide();

    // ---- for scenes that put something between the click and the game ----

    void Action() { TryToBuy(); }
    void EnterSuccess() { GoToScene(); }
    /// Hides it; the doll can be taken away, and the button can be clicked again.
    void EnterFailure();
    /// In 3 s.
    void GoToSceneDelay();
    /// From now on a plain button without its ring, which waits for a tap.
    void OnPlayFinish();

protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    void OnEntryPoint(EntryPointController& entrance, PersonageController& doll);
    void OutPointEntry();
    Steps Settle(KOZ::Scenes scene, Ref<PersonageController> doll, Vec3 at);
    Steps Appear(Vec3 at);
    Steps Begin();
    void ShowOthers(bool show);

    Ref<LocationUIController> locationUIController; ///< makes room meanwhile; may be none
    Ref<Transform> buttonHolder;
    Ref<Engine::Button> button;
    Ref<Engine::Image> filledImage, backImage; ///< the ring, and its track
    Ref<Transform> particleHolder;             ///< goes round once while the button fills
    Ref<Engine::Particles> particle;
    float loadingTime = 3; ///< s
    float height = 6.6f;   ///< units over the entrance's point: clear of her head
    FIELDS(locationUIController, buttonHolder, button, filledImage, backImage, particleHolder, particle,
           loadingTime, height)

    KOZ::Scenes nextScene = KOZ::Scenes::None;
    Ref<PersonageController> targetDoll;
    Running settling, appearing;
    bool clicked = false;
    Connections links;
};

} // namespace Location
