#pragma once

#include "clubs/dance_draw/draw/bottles/ABottleFiller.h"
#include "location/core/StationaryActivity.h"

namespace Location::DrawClub {

/// The colour of one field of the chart: whatever its picture shows now.
class DiagramColoredItemController : public Component {
public:
    Color GetSpriteColor() const { return spriteRenderer->color; }

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
    FIELDS(spriteRenderer)
};

/// That field under a finger. Every tap counts.
class DiagramColoredItemActivity : public StationaryActivity {
public:
    static inline Event<Color> tapOn;

    void Action(ActivityTaker* place) override;

private:
    Ref<DiagramColoredItemController> controller;
    FIELDS(controller)
};

/// Fills the bottle below it with the colour of the field that is tapped.
class DiagramColorsTapController : public ABottleFiller {
public:
    void TapOn(bool on) { ShowStream(on, TakerType::COLORS_MIXER_TAP); }

protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }
    void OnBottleChanged() override { TapOn(false); }

private:
    void OnColor(Color color);
    Steps StopSoon();

    Running delayStopRoutine;
    Connections links;
};

} // namespace Location::DrawClub
