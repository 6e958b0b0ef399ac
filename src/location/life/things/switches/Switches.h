#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "location/core/StationaryActivity.h"

namespace Location {

/// A thing that is tapped on and off. Heirs say what that does; scene files may also call the two operations,
/// which leave `isActive` alone.
class SwitchActivity : public StationaryActivity {
public:
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;

    virtual void OnAction() = 0;
    virtual void OnBreakAction() = 0;
};

/// A switch for whatever the scene binds to it.
class TapableActivity : public SwitchActivity {
public:
    Event<> OnState, OffState; ///< never the same twice in a row

    void OnAction() override;
    void OnBreakAction() override;

    FIELDS(OnState, OffState)

private:
    bool isOn = false;
};

/// A lamp with two pictures.
class LampSpriteChanger : public Component {
public:
    void On() { image->sprite = on; }
    void Off() { image->sprite = off; }

private:
    Ref<Engine::SpriteRenderer> image;
    Ref<Engine::Sprite> on, off;
    FIELDS(image, on, off)
};

/// A light that is its object's sprite.
class LigthClick : public Component {
public:
    bool IsOn = false;

    void Activate(bool activate);

    FIELDS(IsOn)
};

/// The shadow of a thing that leaves the ground.
class ShadowHider : public Component {
public:
    void Show(bool show) { shadow->SetActive(show); }

private:
    Ref<Object> shadow;
    FIELDS(shadow)
};

/// Stays where another object is.
class UICameraFollow : public Component {
protected:
    void OnFrame() override;

private:
    Ref<Transform> objFollow;
    FIELDS(objFollow)
};

} // namespace Location
