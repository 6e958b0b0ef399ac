#include "Drawing.h"
#include "engine/data/Text.h"

#include <librsvg/rsvg.h>
#include <stdexcept>

using Engine::Text;

namespace Bake {

constexpr int rimOfFilters = 24;   // pixels that are tried first around the shapes, for blurs and shadows
constexpr int widestRim = 24 * 16; // no blur is as wide as that
constexpr int largestSurface = 16000;
constexpr int smoothness = 3; // each pixel is the mean of this many squared
// Whatever is half clear gets a surface of its own, as large as all; small ones stay in the processor's
// cache.
constexpr int bandPixels = 40000;
/// Leaves of a drawing what has sharp rims.
constexpr const char* shapesOnly =
    "[filter] { filter: none !important } [filter*=blur] { display: none !important }";

namespace {

std::string TakeMessage(GError* error) {
    std::string message = error ? error->message : "unknown fault";
    g_clear_error(&error);
    while (!message.empty() && message.back() == '\n') message.pop_back();
    return message;
}

struct Surface {
    Surface(int width, int height)
        : surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height)),
          context(cairo_create(surface)) {
        if (cairo_status(context) != CAIRO_STATUS_SUCCESS) {
            std::string message = cairo_status_to_string(cairo_status(context));
            Free();
            throw std::runtime_error(Text("no room for ", width, "x", height, " pixels: ", message));
        }
    }
    ~Surface() { Free(); }
    Surface(const Surface&) = delete;

    void Free() {
        cairo_destroy(context);
        cairo_surface_destroy(surface);
    }

    const uint32_t* Row(int y) const {
        const unsigned char* data = cairo_image_surface_get_data(surface);
        return reinterpret_cast<const uint32_t*>(data +
                                                 ptrdiff_t(y) * cairo_image_surface_get_stride(surface));
    }

    cairo_surface_t* surface;
    cairo_t* context;
};

/// Whole pixels of the result.
struct Frame {
    int left, top, right, bottom;

    int Width() const { return right - left; }
    int Height() const { return bottom - top; }
    bool operator==(const Frame&) const = default;
};

Frame Around(const Drawing::Area& area, double scale, int rim) {
    return {int(std::floor(area.left * scale)) - rim, int(std::floor(area.top * scale)) - rim,
            int(std::ceil((area.left + area.width) * scale)) + rim,
            int(std::ceil((area.top + area.height) * scale)) + rim};
}

/// Each pixel becomes the mean of `step` squared ones of the surface.
std::vector<uint8_t> Shrink(const Surface& from, int width, int height, int step) {
    std::vector<uint8_t> rgba(size_t(width) * height * 4);
    std::vector<uint32_t> sums(size_t(width) * 4);
    const uint32_t count = step * step;
    for (int y = 0; y < height; ++y) {
        std::fill(sums.begin(), sums.end(), count / 2);
        for (int line = 0; line < step; ++line) {
            const uint32_t* pixel = from.Row(y * step + line);
            for (int x = 0; x < width; ++x)
                for (int i = 0; i < step; ++i, ++pixel) {
                    sums[x * 4] += *pixel >> 16 & 255;
                    sums[x * 4 + 1] += *pixel >> 8 & 255;
                    sums[x * 4 + 2] += *pixel & 255;
                    sums[x * 4 + 3] += *pixel >> 24;
                }
        }
        uint8_t* out = &rgba[size_t(y) * width * 4];
        for (int i = 0; i < width * 4; ++i) out[i] = uint8_t(sums[i] / count);
    }
    return rgba;
}

/// The smallest frame that holds all visible pixels; empty when there are none.
Frame Visible(const std::vector<uint8_t>& rgba, int width, int height) {
    Frame seen{width, height, 0, 0};
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x)
            if (rgba[(size_t(y) * width + x) * 4 + 3]) {
                seen.left = std::min(seen.left, x);
                seen.right = std::max(seen.right, x + 1);
                seen.top = std::min(seen.top, y);
                seen.bottom = y + 1;
            }
    return seen.right ? seen : Frame{};
}

/// A text that the drawing library has read.
class Document {
public:
    Document(std::string_view svg, std::string_view style) {
        GError* error = nullptr;
        handle = rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(svg.data()), svg.size(), &error);
        if (!handle) throw std::runtime_error(Text("not a drawing: ", TakeMessage(error)));
        const auto* css = reinterpret_cast<const guint8*>(style.data());
        if (!style.empty() && !rsvg_handle_set_stylesheet(handle, css, style.size(), &error)) {
            g_object_unref(handle);
            throw std::runtime_error(Text("bad style: ", TakeMessage(error)));
        }
    }
    ~Document() { g_object_unref(handle); }
    Document(const Document&) = delete;

    operator RsvgHandle*() const { return handle; }

private:
    RsvgHandle* handle;
};

/// The same drawing with another viewBox. The library cuts filters off where the viewBox ends.
std::string Seen(std::string svg, const Drawing::Area& area) {
    const size_t start = svg.find("<svg");
    for (const std::string_view name : {" viewBox=\"", " width=\"", " height=\""}) {
        const size_t at = svg.find(name, start);
        if (at < svg.find('>', start)) svg.erase(at, svg.find('"', at + name.size()) + 1 - at);
    }
    return svg.insert(start + 4,
                      Text(" viewBox=\"", area.left, " ", area.top, " ", area.width, " ", area.height, "\""));
}

/// The pixels of a frame, each the mean of `step` squared ones. `layer` is "#id", or none for all.
std::vector<uint8_t> Render(const std::string& svg, std::string_view style, const char* layer,
                            const Frame& frame, double scale, int step) {
    const Surface surface(frame.Width() * step, frame.Height() * step);
    const RsvgRectangle viewport{0, 0, double(frame.Width()) * step, double(frame.Height()) * step};
    const Document part(
        Seen(svg, {frame.left / scale, frame.top / scale, frame.Width() / scale, frame.Height() / scale}),
        style);
    GError* error = nullptr;
    if (!rsvg_handle_render_layer(part, surface.context, layer, &viewport, &error))
        throw std::runtime_error(Text("cannot be drawn: ", TakeMessage(error)));
    cairo_surface_flush(surface.surface);
    return Shrink(surface, frame.Width(), frame.Height(), step);
}

/// The same in fine pixels, for a drawing without filters, which alone reach from one band into the next.
std::vector<uint8_t> RenderInBands(const std::string& svg, std::string_view style, const char* layer,
                                   const Frame& frame, double scale) {
    const int height = std::max(1, bandPixels / frame.Width());
    std::vector<uint8_t> rgba;
    for (int top = frame.top; top < frame.bottom; top += height) {
        const Frame band{frame.left, top, frame.right, std::min(top + height, frame.bottom)};
        const std::vector<uint8_t> part = Render(svg, style, layer, band, scale, smoothness);
        rgba.insert(rgba.end(), part.begin(), part.end());
    }
    return rgba;
}

/// In coarse pixels a shape shines through along a rim that it shares with one above it. The bare shapes
/// show by how much, drawn once fine and once coarse; that much is put right.
void MendRims(std::vector<uint8_t>& rgba, const std::vector<uint8_t>& fine,
              const std::vector<uint8_t>& coarse) {
    for (size_t pixel = 0; pixel < rgba.size(); pixel += 4) {
        const auto mended = [&](size_t i, int most) {
            return uint8_t(std::clamp(rgba[i] + fine[i] - coarse[i], 0, most));
        };
        const uint8_t alpha = rgba[pixel + 3] = mended(pixel + 3, 255);
        for (size_t i = pixel; i < pixel + 3; ++i) rgba[i] = mended(i, alpha);
    }
}

} // namespace

struct Drawing::Handle {
    std::string svg, style;
    Document document;
    Area bounds;
    Filters filters;
};

Picture WithClearRim(const Picture& from, Sides on) {
    if (from.rgba.empty()) return from;
    Picture to{from.width + on.left + on.right,         from.height + on.top + on.bottom,      {},
               from.left - float(on.left) / from.scale, from.top - float(on.top) / from.scale, from.scale};
    to.rgba.resize(size_t(to.width) * to.height * 4);
    for (int y = 0; y < from.height; ++y)
        std::copy_n(from.rgba.begin() + ptrdiff_t(y) * from.width * 4, from.width * 4,
                    to.rgba.begin() + (ptrdiff_t(y + on.top) * to.width + on.left) * 4);
    return to;
}

Drawing::Drawing(std::string_view svg, std::string_view style, Filters filters)
    : handle(new Handle{std::string(svg), std::string(style), {svg, style}, {}, filters}) {
    gboolean hasWidth, hasHeight, hasBox;
    RsvgLength width, height;
    RsvgRectangle box;
    rsvg_handle_get_intrinsic_dimensions(handle->document, &hasWidth, &width, &hasHeight, &height, &hasBox,
                                         &box);
    if (!hasBox || !(box.width > 0 && box.height > 0)) throw std::runtime_error("the drawing has no viewBox");
    handle->bounds = {box.x, box.y, box.width, box.height};
}

Drawing::~Drawing() = default;
Drawing::Drawing(Drawing&&) noexcept = default;

Drawing::Area Drawing::Bounds() const { return handle->bounds; }

bool Drawing::Has(const std::string& id) const {
    return rsvg_handle_has_sub(handle->document, Text("#", id).c_str());
}

Picture Drawing::Draw(const std::string& group, float scale) const {
    const std::string id = Text("#", group);
    const char* layer = group.empty() ? nullptr : id.c_str();
    if (layer && !Has(group)) throw std::runtime_error(Text("no element with the id ", group));
    const Area& bounds = handle->bounds;
    GError* error = nullptr;

    RsvgRectangle viewport{0, 0, bounds.width, bounds.height}, ink;
    if (!rsvg_handle_get_geometry_for_layer(handle->document, layer, &viewport, &ink, nullptr, &error))
        throw std::runtime_error(Text("cannot be measured: ", TakeMessage(error)));
    const Area shapes{ink.x + bounds.left, ink.y + bounds.top, ink.width, ink.height};
    if (shapes.width <= 0 && shapes.height <= 0) return {};

    const bool filtered = handle->svg.find("<filter") != std::string::npos;
    const bool coarse = filtered && handle->filters == Filters::Coarse;
    for (int rim = rimOfFilters;; rim *= 4) {
        const Frame frame = Around(shapes, scale, rim);
        if (frame.Width() * smoothness > largestSurface || frame.Height() * smoothness > largestSurface)
            throw std::runtime_error(Text("the drawing is too large: ", frame.Width(), "x", frame.Height()));

        const std::vector<uint8_t> all =
            !filtered ? RenderInBands(handle->svg, handle->style, layer, frame, scale)
                      : Render(handle->svg, handle->style, layer, frame, scale, coarse ? 1 : smoothness);
        const Frame seen = Visible(all, frame.Width(), frame.Height());
        if (seen == Frame{}) return {};
        const bool cut =
            seen.left == 0 || seen.top == 0 || seen.right == frame.Width() || seen.bottom == frame.Height();
        if (cut && rim < widestRim) continue;

        Picture picture{
            seen.Width(), seen.Height(), {}, (frame.left + seen.left) / scale, (frame.top + seen.top) / scale,
            scale};
        picture.rgba.reserve(size_t(picture.width) * picture.height * 4);
        for (int y = seen.top; y < seen.bottom; ++y) {
            const auto row = all.begin() + (ptrdiff_t(y) * frame.Width() + seen.left) * 4;
            picture.rgba.insert(picture.rgba.end(), row, row + picture.width * 4);
        }
        if (coarse) {
            const Frame shown{frame.left + seen.left, frame.top + seen.top, frame.left + seen.right,
                              frame.top + seen.bottom};
            const std::string bare = handle->style + shapesOnly;
            MendRims(picture.rgba, RenderInBands(handle->svg, bare, layer, shown, scale),
                     Render(handle->svg, bare, layer, shown, scale, 1));
        }
        return picture;
    }
}

} // namespace Bake
