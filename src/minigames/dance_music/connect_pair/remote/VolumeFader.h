#pragma once

#include "engine/draw/Camera.h"
#include "engine/input/Pointer.h"
#include "foundation/patterns/Observable.h"

namespace Game::RurerEdar::ConnectPair {

/// From a point of the screen to one of the world.
class IPositionConversion {
public:
    virtual ~IPositionConversion() = default;
    virtual Vec3 Convert(Vec3 screen) const = 0;
};

class ScreenToWorldPositionConversion : public IPositionConversion {
public:
    explicit ScreenToWorldPositionConversion(Ref<Engine::Camera> camera) : camera(std::move(camera)) {}
    Vec3 Convert(Vec3 screen) const override { return camera->ScreenToWorld(screen); }

private:
    Ref<Engine::Camera> camera;
};

/// The fader's knob.
class VolumeSwitch : public Component, public Engine::IDrag {
public:
    Event<Vec3> OnDragExecuted; ///< where on the screen the finger is
    void OnDrag(Engine::PointerEvent& event) override {
        OnDragExecuted.Raise({event.position.x, event.position.y, 0});
    }
};

/// A value from 0 to 1 that is dragged up and down. It tells of every setting, also of the same value.
class VolumeFader : public Component, public Scripts::Observable::IObservableValue<float> {
public:
    void Initialize(std::shared_ptr<IPositionConversion> conversion) {
        positionConversion = std::move(conversion);
    }
    const float& Value() const override { return value; }
    void SetValue(float to) override;

protected:
    void OnCreated() override { volumeSwitch->OnDragExecuted.Add(this, &VolumeFader::FollowFinger); }

private:
    void FollowFinger(Vec3 screen);

    Ref<Transform> minValue, maxValue; ///< the knob's ends
    Ref<VolumeSwitch> volumeSwitch;
    float value = 0;
    std::shared_ptr<IPositionConversion> positionConversion;
    FIELDS(minValue, maxValue, volumeSwitch)
};

} // namespace Game::RurerEdar::ConnectPair
