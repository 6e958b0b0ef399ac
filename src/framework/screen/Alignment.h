#pragma once

#include "engine/ui/Rectangle.h"

namespace KOZ {

enum class vAlignment { none, top, center, bottom, centerRelative };
enum class hAlignment { none, left, center, right, centerRelative };

/// Puts its object to an edge or the middle of what the main camera shows: once, and again when the window
/// changes. With `centerRelative` the
/// offset is a part of the way from the middle to the edge; `none` leaves that coordinate.
class Alignment : public Component {
public:
    bool awakeApply = true; ///< when it is created; else when it starts
    bool relative = false;  ///< both are `centerRelative`
    vAlignment vAlign = vAlignment::none;
    hAlignment hAlign = hAlignment::none;
    float xOffset = 0, yOffset = 0;

    void Apply();
    /// Where it belongs now.
    Vec3 CalculatePosition() const;
    /// The offsets with which it would belong there.
    Vec2 CalculateOffsetForPosition(Vec3 position) const;
    /// Takes the place where it stands as `centerRelative` in both directions.
    void GetRelativePosition();

    void OnCreated() override;
    void OnStarted() override {
        if (!awakeApply) Apply();
    }

    FIELDS(awakeApply, relative, vAlign, hAlign, xOffset, yOffset)

protected:
    virtual Rect Area() const;

private:
    /// Along one axis: where an offset of 0 lies, and how far one of 1 leads. No unit: it is not aligned.
    struct Scale {
        float zero = 0, unit = 0;
    };
    Scale Horizontal() const;
    Scale Vertical() const;
};

} // namespace KOZ

namespace KOZ::Utility {

/// The same inside the part of the screen that no notch covers.
class SafeAreaAlignment : public Alignment {
public:
    bool relativeSafeArea = true; ///< false: all that the camera shows
    FIELDS(relativeSafeArea)

protected:
    Rect Area() const override;
};

/// Keeps its rectangle, whose parent fills the screen, clear of notches.
class SafeAreaContainer : public Component {
public:
    bool ignoreX = false, ignoreY = false; ///< that direction is filled all the same
    bool fills = true; ///< all of the safe area; false: it keeps its anchors, and only moves out of a notch

    /// The same once, for any rectangle; while the screen has no size, as soon as it has one. Anchors of
    /// `own` that lie in the safe area stay.
    static void ApplySafeArea(Ref<Engine::Rectangle> container, bool ignoreX, bool ignoreY,
                              const Engine::Anchors& own = Engine::Anchors::Fill());

    void OnCreated() override;
    void OnFrame() override { Refresh(); }

    FIELDS(ignoreX, ignoreY, fills)

private:
    void Refresh();
    Rect lastSafeArea{0, 0, 0, 0};
    Engine::Anchors own = Engine::Anchors::Fill();
};

} // namespace KOZ::Utility
