#pragma once

#include "engine/draw/Particles.h"
#include "engine/draw/SpriteRenderer.h"
#include "location/core/MovableActivity.h"

namespace Location::DrawClub {

/// The pump's gauge: a needle, and three segments that go dark one after the other.
class PatrolIndicator : public Component {
public:
    /// Full at once; the needle takes a moment.
    void FillUp();
    void ResetIndicator();
    /// Empties in so many seconds.
    void FillDown(float time);

protected:
    void OnStarted() override { FillUp(); }

private:
    Steps FillDownIndicator(float time);
    void TurnNeedle(float angle, float seconds);
    auto Segments() const {
        return std::array{SpriteRendererItem1, SpriteRendererItem2, SpriteRendererItem3};
    }

    Ref<Engine::SpriteRenderer> SpriteRendererItem1, SpriteRendererItem2, SpriteRendererItem3; ///< 1 is first
    Ref<Transform> arrow;
    Ref<Engine::Particles> particleEffect; ///< plays while it is full
    Color fullColor, middleColor, emptyColor;
    Running fill;
    FIELDS(SpriteRendererItem1, SpriteRendererItem2, SpriteRendererItem3, arrow, particleEffect, fullColor,
           middleColor, emptyColor)
};

/// Turns the nozzle's picture, which is drawn pointing to the right.
class PatrolPistolControler : public Component {
public:
    void Rotate(bool toRight) { pistol->SetLocalAngles({0, toRight ? 0.f : 180.f, 0}); }

private:
    Ref<Transform> pistol;
    FIELDS(pistol)
};

/// The nozzle. It points at the pump while it hangs there, and else at the taxi on its left.
class PatrolPistolActivity : public MovableActivity {
public:
    void OnDragStart() override;
    void OnDragEnd() override;
    void BackOnStart() override;
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;

protected:
    void Initialize() override;

private:
    Ref<PatrolPistolControler> controler;
    Ref<PatrolIndicator> indicator;
    /// How far its hose reaches, in the world.
    float overrideMAXx = 0, overrideMINx = 0, overrideMAXy = 0, overrideMINy = 0;
    FIELDS(controler, indicator, overrideMAXx, overrideMINx, overrideMAXy, overrideMINy)
};

} // namespace Location::DrawClub
