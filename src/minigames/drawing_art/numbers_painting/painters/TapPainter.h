#pragma once

#include "engine/draw/Camera.h"
#include "minigames/drawing_art/numbers_painting/Core.h"

namespace Game::DrawClub::NumbersPainting {

/// Colours a region of the chosen number when it, or a place close beside it, is tapped.
class TapPainter : public Component {
public:
    Event<int> OnOtherNumber; ///< the tapped region is white, but of this number, which is not chosen
    Event<Vec2> OnRubbed;     ///< a finger has slid onto another white region, there

    void Initialize(Ref<ICurrentColor> currentColor) { this->currentColor = std::move(currentColor); }

    void OnFrame() override;
    void OnHidden() override { isTouching = false; }

private:
    void PaintAt(Vec2 screen);
    /// The white region of the chosen number that is nearest to there, within a finger's reach.
    Ref<IColorable> Beside(Vec2 point) const;
    void RubAt(Vec2 screen);
    bool IsWanted(const IColorable& region) const;

    Ref<ICurrentColor> currentColor;
    bool isTouching = false;
    bool isPress = false; ///< that finger has been alone, and there, since it came down
    double touchStartTime = 0;
    Vec2 touchStartPosition;
    Ref<IColorable> rubbed;

    Ref<Engine::Camera> camera;
    float maxDurationForTap = 0.4f; ///< s
    float maxDistanceForTap = 40;   ///< pixels
    FIELDS(camera, maxDurationForTap, maxDistanceForTap)
};

} // namespace Game::DrawClub::NumbersPainting
