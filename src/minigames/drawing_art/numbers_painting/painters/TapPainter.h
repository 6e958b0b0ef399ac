#pragma once

#include "engine/draw/Camera.h"
#include "engine/input/Fingers.h"
#include "minigames/drawing_art/numbers_painting/Core.h"

namespace Game::DrawClub::NumbersPainting {

/// Colours a region of the chosen number when it, or a place close beside it, is tapped. The finger may slip,
/// as on a bus: what it came down on counts. Each finger does so by itself: two children may paint together.
class TapPainter : public Component {
public:
    Event<int> OnOtherNumber; ///< the tapped region is white, but of this number, which is not chosen
    Event<Vec2> OnRubbed;     ///< a finger has slid onto another white region, there

    void Initialize(Ref<ICurrentColor> currentColor) { this->currentColor = std::move(currentColor); }

    void OnFrame() override;
    void OnHidden() override { presses.clear(); }

private:
    struct Press {
        Vec2 place; ///< of the picture, where it came down
        double start = Time::Now();
        bool isStill = true; ///< it has been there since, and moved no picture
        bool maySlip = true; ///< it pinches nothing, and has not pulled the picture along
        Ref<IColorable> rubbed;
    };

    void Follow(Press& press, const Engine::Finger& finger);
    /// Where it came down, or no farther off than it may slip.
    bool IsThere(const Press& press, const Engine::Finger& finger) const;
    bool IsTap(const Press& press, const Engine::Finger& finger) const;
    void PaintAt(Vec2 point);
    /// The white region of the chosen number that is nearest to there, within a finger's reach.
    Ref<IColorable> Beside(Vec2 point) const;
    void RubAt(Vec2 screen, Ref<IColorable>& rubbed);
    bool IsWanted(const IColorable& region) const;

    Ref<ICurrentColor> currentColor;
    std::map<int, Press> presses; ///< by finger

    Ref<Engine::Camera> camera;
    float maxDurationForTap = 0.4f; ///< s
    float maxDistanceForTap = 40;   ///< pixels; on a phone these are 2 mm, and more is a slip
    FIELDS(camera, maxDurationForTap, maxDistanceForTap)
};

} // namespace Game::DrawClub::NumbersPainting
