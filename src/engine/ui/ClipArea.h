#pragma once

#include "engine/ui/Rectangle.h"

namespace Engine {

class DrawList;

/// Nothing below it is seen, or can be touched, outside its rectangle.
class ClipArea : public Component {
public:
    using Needs = Companions<Rectangle>;
    static constexpr bool onlyOne = true;

    Edges insets; ///< by how much less is seen

    Rect Area() const { return insets.Shrink(Rectangle::Of(*object)->Area()); }
    /// The one around this one.
    const ClipArea* Outer() const { return Rectangle::Of(*object)->GetLinks().clip; }

    /// False when it, or one around it, cuts this point of the world off.
    bool Shows(Vec2 world) const;
    /// Clips what is drawn next, where `bounds` reaches beyond it; gives the number of `Unclip` calls that
    /// are then due, or -1 when nothing of it can be seen.
    int Clip(DrawList& list, const Rect& bounds) const;

    FIELDS(insets)

protected:
    void OnCreated() override { Rectangle::Relink(); }
    void OnDestroyed() override { Rectangle::Relink(); }
};

} // namespace Engine
