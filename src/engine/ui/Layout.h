#pragma once

#include "engine/draw/TextLayout.h"
#include "engine/ui/Rectangle.h"

namespace Engine {

/// What a layout has to know of one of its children.
class LayoutItem : public Component {
public:
    using Needs = Companions<Rectangle>;
    static constexpr bool onlyOne = true;

    bool isIgnored = false; ///< stands where it likes
    Vec2 size{-1, -1};      ///< that it gets; below 0: it keeps its own
    float share = 1;        ///< of the room that children fill together

    FIELDS(isIgnored, size, share)

protected:
    void OnCreated() override { Rectangle::Relink(); }
    void OnDestroyed() override { Rectangle::Relink(); }
};

/// Base of what gives rectangles their sizes and places. The work is done before each drawing, and only where
/// sizes, children or fields have changed: what code moved meanwhile stays there.
class Arranging : public Component {
public:
    using Needs = Companions<Rectangle>;

protected:
    friend class Layout;
    /// Takes its own size (axis 0 is the width) from what it holds; the inner ones come first.
    virtual void Fit(int axis) {}
    /// Places its children; the outer ones come first.
    virtual void Arrange(int axis) {}
    virtual void Forget() {}
    void OnShown() override;
    void OnHidden() override;
};

/// Places the children of its object inside its rectangle. Those that are not active or ignored don't count.
class Layout : public Arranging {
public:
    static constexpr bool onlyOne = true;

    Edges padding;
    float spacing = 0;
    TextAlign align = TextAlign::TopLeft; ///< of all children together

    /// What the children need, padding included.
    virtual float NeededSize(int axis) const = 0;
    /// Places its children now, also those that were moved since; their sizes and places can be read at once.
    void Rebuild();
    /// Brings all layouts up to date now.
    static void UpdateAll();

    FIELDS(padding, spacing, align)

protected:
    struct Child {
        Rectangle* rectangle;
        float size, share;
        bool operator==(const Child&) const = default;
    };
    /// The children that count.
    const std::vector<Child>& Children(int axis) const;
    /// True when this axis was arranged before out of the same.
    bool IsDone(int axis, const std::vector<Child>& children, std::initializer_list<float> values);
    /// Where the children's common box starts, counted from the lower left corner.
    float Start(int axis, float needed) const;
    void Forget() override { done[0] = done[1] = 0; }
    static void Put(Rectangle& child, int axis, float start, float size);

private:
    uint64_t done[2]{};
};

/// Children side by side, or one below the other.
class RowLayout : public Layout {
public:
    bool fillsAlong = false;  ///< the children share all the room of the row
    bool fillsAcross = false; ///< they get as high as the row, or as wide as the column
    float NeededSize(int axis) const override;

    FIELDS(fillsAlong, fillsAcross)

protected:
    virtual int Along() const = 0; ///< the axis
    void Arrange(int axis) override;
};
class HorizontalLayout : public RowLayout {
    int Along() const override { return 0; }
};
class VerticalLayout : public RowLayout {
    int Along() const override { return 1; }
};

/// Cells of one size in rows, as many as the width has room for.
class GridLayout : public Layout {
public:
    Vec2 cell{100, 100};
    int columns = 0; ///< 0: as many as fit

    float NeededSize(int axis) const override;

    FIELDS(cell, columns)

protected:
    void Arrange(int axis) override;

private:
    int Columns() const;
};

/// Makes its rectangle as large as what the layout, text or picture of the same object needs.
class FitContent : public Arranging {
public:
    static constexpr bool onlyOne = true;

    bool width = true, height = true;
    Vec2 smallest;

    FIELDS(width, height, smallest)

protected:
    void Fit(int axis) override;
};

} // namespace Engine
