#pragma once

#include "engine/draw/Particles.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "framework/scenes/Scenes.h"
#include "location/core/entrances/EntryPointController.h"

namespace Location {

class LocationUIController;

/// The round button over an entrance where a doll waits. It fills up; when it is full, or tapped, the game
/// begins.
class PlayButtonController : public Component {
public:
    static inline Event<Vec3> show; ///< it appears there
    static inline Event<> OnHide;
    static inline Event<> enterFailure;
    static inline Event<KOZ::Scenes> SwichTo; ///< the game begins now

    Ref<LocationUIController> locationUIController;

    void SetCamera(Ref<Engine::Camera> camera) { canvas->SetCamera(camera); }
    void OnButtonPlayClick();
    void EnterFailure();

protected:
    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;

private:
    void OnEntryPoint(EntryPointController& entrance, PersonageController& doll);
    void OutPointEntry();
    void Appear(Vec3 at);
    void Fill();
    void Stop();
    void Hide();

    Ref<Engine::Canvas> canvas;
    Ref<Engine::Image> filledImage;
    Ref<Transform> buttonHolder, particleHolder;
    Ref<Object> pathHolder; ///< its children are the way of the sparks
    Ref<Engine::Particles> particle;
    float loadingTime = 3; ///< s
    FIELDS(canvas, filledImage, buttonHolder, particleHolder, pathHolder, particle, loadingTime)

    KOZ::Scenes nextCabinetType = KOZ::Scenes::MainMenu;
    Ref<PersonageController> targetDoll;
    Running appearing;
    bool clicked = false;
};

} // namespace Location
