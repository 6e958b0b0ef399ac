#pragma once

#include "engine/Engine.h"

namespace Engine {

class Camera;
class Canvas;
class ClipArea;
class LayoutItem;
class Veil;

/// Distances from a rectangle's edges. Texts give one number for all, or [left, top, right, bottom].
struct Edges {
    float left = 0, top = 0, right = 0, bottom = 0;

    float Along(int axis) const { return axis ? top + bottom : left + right; }
    Rect Grow(const Rect& by) const {
        return {by.x - left, by.y - bottom, by.width + left + right, by.height + top + bottom};
    }
    Rect Shrink(const Rect& by) const {
        return {by.x + left, by.y + bottom, by.width - left - right, by.height - top - bottom};
    }
    bool operator==(const Edges&) const = default;
};
template <> struct FieldTraits<Edges> {
    static void Read(Edges& field, const Value& from, Reading& reading);
    static void Write(const Edges& field, std::string& to);
};

/// To which points of its parent a rectangle's corners are fastened: 0,0 is the lower left corner, 1,1 the
/// upper right one. Texts say "TopLeft", "Top" … "BottomRight" for a point, "FillTop", "FillBottom",
/// "FillLeft", "FillRight" for a whole edge, "FillWidth" and "FillHeight" for a band through the middle,
/// "Fill" for everything, or [left, bottom, right, top].
struct Anchors {
    Vec2 min{0.5f, 0.5f}, max{0.5f, 0.5f};

    static constexpr Anchors At(Vec2 point) { return {point, point}; }
    static constexpr Anchors Fill() { return {{0, 0}, {1, 1}}; }
    bool operator==(const Anchors&) const = default;
};
template <> struct FieldTraits<Anchors> {
    static void Read(Anchors& field, const Value& from, Reading& reading);
    static void Write(const Anchors& field, std::string& to);
};

/// Gives an object a size, and a place in its parent's rectangle that follows when the parent or the screen
/// changes. Its transform then counts from the anchors: "at" in a text is how far the pivot lies from there.
/// Where the parent has no rectangle it counts from the parent's origin, as usual.
///
///     "Back": { "anchors": "TopLeft", "at": [80, -80], "size": [96, 96], "Image": { "sprite":
///     "ui/button_back" } }
class Rectangle final : public Component, public Placement {
public:
    static constexpr bool onlyOne = true;

    const Anchors& GetAnchors() const { return anchors; }
    void SetAnchors(const Anchors& to);
    /// The point of the rectangle that it stands on and turns about: 0,0 is its lower left corner, 1,1 the
    /// upper right one.
    Vec2 Pivot() const { return pivot; }
    void SetPivot(Vec2 to);

    /// From the anchors to the pivot.
    Vec2 AnchoredPosition() const { return transform->LocalPosition() - Origin(); }
    void SetAnchoredPosition(Vec2 to);

    /// What it really measures, in its own units.
    Vec2 Size() const;
    void SetSize(Vec2 to);
    void SetWidth(float to) { SetSize({to, Size().y}); }
    void SetHeight(float to) { SetSize({Size().x, to}); }
    /// How much larger it is than the room between its anchors; "size" in texts.
    Vec2 SizeDelta() const { return sizeDelta; }
    void SetSizeDelta(Vec2 to);

    /// From the anchors to its lower left and its upper right corner.
    Vec2 OffsetMin() const { return AnchoredPosition() - pivot * sizeDelta; }
    Vec2 OffsetMax() const { return AnchoredPosition() + (Vec2(1, 1) - pivot) * sizeDelta; }
    void SetOffsets(Vec2 min, Vec2 max);
    /// Covers all of its parent.
    void FillParent();

    /// In its own space, where 0,0 is the pivot.
    Rect Area() const {
        const Vec2 size = Size();
        return {-pivot.x * size.x, -pivot.y * size.y, size.x, size.y};
    }
    /// Lower left, upper left, upper right, lower right.
    std::array<Vec3, 4> WorldCorners() const;
    /// A point of the screen (pixels, y up) in its own space, as `camera` shows it; none: over all cameras.
    Vec2 ScreenToLocal(Vec2 screen, const Camera* camera) const;
    Vec2 ScreenToLocal(Vec2 screen) const;
    bool Contains(Vec2 screen) const { return Area().Contains(ScreenToLocal(screen)); }

    /// None when the object's parent has no rectangle.
    Maybe<Rectangle> Parent() const { return GetLinks().parent; }
    /// The nearest canvas at or above it.
    Maybe<Canvas> GetCanvas() const { return GetLinks().canvas; }

    /// The rectangle of an object, without a search; none when it has none.
    static Maybe<Rectangle> Of(const Object& object) {
        return dynamic_cast<Rectangle*>(const_cast<Placement*>(object.transform->GetPlacement()));
    }

    FIELDS(anchors, pivot, As(sizeDelta, "size"))

    // ---- for the UI's own parts ----

    /// What stands around it, found anew after each change of the hierarchy.
    struct Links {
        unsigned objects = 0, parts = 0;
        Rectangle* parent = nullptr;
        Canvas* canvas = nullptr;
        Canvas* outerCanvas = nullptr; ///< the next one, for the rectangle of a canvas
        ClipArea* clip = nullptr;      ///< that cuts it
        ClipArea* ownClip = nullptr;
        Veil* veil = nullptr; ///< the innermost; the others follow by `Veil::outer`
        LayoutItem* item = nullptr;
    };
    const Links& GetLinks() const {
        if (links.objects != Object::Arrangement() || links.parts != parts) FindLinks();
        return links;
    }
    /// One of those parts has come or gone.
    static void Relink() { ++parts; }

    ~Rectangle() override;

protected:
    void OnAdded() override;
    void OnFieldsSet() override;

private:
    Vec3 Origin() const override;
    bool Place(Vec3& position, Quaternion& turn, Vec3& scale) const override;
    void FindLinks() const;

    Anchors anchors;
    Vec2 pivot{0.5f, 0.5f};
    Vec2 sizeDelta;
    mutable Links links;
    static inline unsigned parts = 1;
};

/// A point of the world in the space of `place`, whose z axis is ignored.
Vec2 FlatLocal(const Matrix& place, Vec2 world);

} // namespace Engine
