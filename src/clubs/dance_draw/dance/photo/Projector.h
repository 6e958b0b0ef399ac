#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "location/life/things/held/HeldItem.h"
#include "location/life/things/switches/Switches.h"

namespace Location::RurerEdar {

/// The projector's beam, and its picture on the screen.
class ProjectorController : public Component {
public:
    void SetOn() { Shine(true); }
    void SetOff() { Shine(false); }
    /// The next of its pictures, in a ring; also while it is off.
    void ChangeImage();

    FIELDS(shine, imageOnTV, imageChanged, listPictures)

private:
    void Shine(bool on);

    Ref<Engine::SpriteRenderer> shine, imageChanged;
    Ref<Object> imageOnTV;
    std::vector<Ref<Engine::Sprite>> listPictures;
    size_t pictureIndex = 0;
};

/// Taps switch the projector on and off, with a click; it rattles meanwhile.
class ProjectorActivity : public SwitchActivity {
public:
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;
    void OnAction() override { projectorController->SetOn(); }
    void OnBreakAction() override { projectorController->SetOff(); }

    FIELDS(distanceSoundVolumeController, projectorController)

private:
    Ref<DistanceSoundVolumeController> distanceSoundVolumeController; ///< none: it doesn't rattle
    Ref<ProjectorController> projectorController;
    LoopSound rattle;
};

/// Dropped on the projector it flies home at once.
class ProjectorDiscActivity : public HeldItem {
protected:
    const ItemRules& Rules() const override;
};

/// Each disc brings the next picture.
class ProjectorTaker : public ActivityTaker {
public:
    void Action(Activity& target) override;

    FIELDS(projectorController)

private:
    Ref<ProjectorController> projectorController;
};

} // namespace Location::RurerEdar
