#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/draw/Trail.h"
#include "engine/tween/Tween.h"
#include "location/core/camera/CameraHold.h"

namespace Location::DrawClub {

/// Paints a figure: a soft line follows the finger over it, and at the end the whole figure takes the line's
/// colour. The club's picture stands still from the line's start until that finger leaves.
class PaintingProcess : public Component {
public:
    static inline Event<> startPaint; ///< a line starts
    static inline Event<> endPaint;   ///< a painting ends, with or without a line

    /// The line starts as soon as a finger is over the figure that carries nothing but the spray.
    void StartPaint();
    void FinishPaint();
    bool IsPainting() const { return isInternalInput; }
    /// The figure takes the colour of the line, if there is one, and the line goes. The painting goes on.
    void FinishColor();

    /// Of the next line. A fade that runs turns towards it.
    void SetColor(Color color);
    /// The figure fades to that colour, without a line.
    void Colored(float time);
    void BreakColored() { coloring.Kill(); }
    /// Lines keep to where the figure is now.
    void SetBoundsPositions();

    /// The line that is being drawn, or none.
    Ref<Engine::Trail> TryGetTrail() const { return trailRenderer; }
    /// These two change that line; there must be one.
    void SetColorToGradient(Color color);
    void SetSize(float size);

protected:
    void OnFrame() override;

private:
    Vec3 Nozzle() const;
    void CreateTrail(Vec3 point);

    Ref<Object> trailPrefab;
    Ref<Engine::SpriteRenderer> targetSprite;
    float currentSize = 5; ///< of the line, in tenths of a unit
    float margin = 0;      ///< units that the line may go beyond the figure
    float offset = 0;      ///< units that it is left of the finger
    FIELDS(trailPrefab, targetSprite, currentSize, margin, offset)

    Color targetColor;
    Engine::Tween coloring;
    Ref<Engine::Trail> trailRenderer;
    Vec2 min, max;                ///< of the line's area
    bool trailCreated = false;    ///< each painting has one line at most
    bool isInternalInput = false; ///< it follows the finger
    CameraHold hold;
};

} // namespace Location::DrawClub
