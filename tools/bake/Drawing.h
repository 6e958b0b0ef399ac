#pragma once

#include "engine/Engine.h"

namespace Bake {

/// Pixels cut to what is visible: red, green, blue, alpha; colours multiplied with alpha; top row first.
struct Picture {
    int width = 0, height = 0; // 0 when nothing was visible
    std::vector<uint8_t> rgba;
    float left = 0, top = 0; // where its top left corner lies in the drawing, in drawing units (y down)
    float scale = 1;         // pixels for each drawing unit
};

/// With a clear pixel on each side, or on the given ones: where colour reaches up to the edge, what is turned
/// gets jagged.
struct Sides {
    bool left = true, top = true, right = true, bottom = true;
};
Picture WithClearRim(const Picture& from, Sides on = {});

/// An SVG text that was read once and can be drawn often, whole or one group at a time.
/// Each thread needs its own. Shapes may reach beyond the viewBox; nothing is cut off.
class Drawing {
public:
    /// Filters take nearly all the time, and each works on the whole picture. Where they only shade and blur,
    /// as those of the kit do, they need no finer pixels than the result has. Icons are built out of theirs.
    enum class Filters { Fine, Coarse };

    /// `style` is CSS that colours the drawing's classes; the drawing's own styles win over it.
    /// Throws std::runtime_error when the text is no SVG.
    explicit Drawing(std::string_view svg, std::string_view style = "", Filters filters = Filters::Fine);
    ~Drawing();
    Drawing(Drawing&&) noexcept;

    struct Area {
        double left, top, width, height;
    };

    /// The viewBox, in drawing units.
    Area Bounds() const;

    /// False when no element has this id.
    bool Has(const std::string& id) const;

    /// Draws all, or only the element with the id `group`, which keeps its place in the drawing.
    Picture Draw(const std::string& group = "", float scale = 1) const;

private:
    struct Handle;
    std::unique_ptr<Handle> handle;
};

} // namespace Bake
