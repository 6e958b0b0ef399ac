#pragma once

#include "engine/draw/Camera.h"
#include "minigames/drawing_art/numbers_painting/Core.h"

namespace Game::DrawClub::NumbersPainting {

/// Colours a region of the chosen number when it, or a place close beside it, is tapped.
class TapPainter : public Component {
public:
    Event<int> OnOtherNumber; ///< the tapped region is white, but of this number, which is not chosen

    void Initialize(Ref<ICurrentColor> currentColor) { _currentColor = std::move(currentColor); }

    void OnFrame() override;
    void OnHidden() override { _isTouching = false; }

private:
    void PaintAt(Vec2 screen);
    /// The white region of the chosen number that is nearest to there, within a finger's reach.
    Ref<IColorable> Beside(Vec2 point) const;
    bool IsWanted(const IColorable& region) const;

    Ref<ICurrentColor> _currentColor;
    bool _isTouching = false;
    double _touchStartTime = 0;
    Vec2 _touchStartPosition;

    Ref<Engine::Camera> _camera;
    float _maxDurationForTap = 0.4f; ///< s
    float _maxDistanceForTap = 40;   ///< pixels
    FIELDS(_camera, _maxDurationForTap, _maxDistanceForTap)
};

} // namespace Game::DrawClub::NumbersPainting
