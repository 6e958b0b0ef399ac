#include "PaintingSprites.h"

using Engine::Color;

namespace Bake {

constexpr int rimRoom = 3;              // pixels around a region, for the slope of its alpha
constexpr float contourWidening = 2.5f; // the lines reach a little under the regions, so that no seam shows
constexpr int blankShrink = 2;          // the blank picture is this many times smaller
constexpr int softBlur = 7;             // pixels
// How a piece is lit. Its shading is a part of its room wide, within limits in pixels.
constexpr float shadingWidth = 0.3f, narrowestShading = 4, widestShading = 20;
constexpr float shadeStrength = 0.6f, shadowStrength = 0.5f, lightStrength = 0.5f, topLight = 0.22f;
constexpr Color shadeHue{0.94f, 0.82f, 0.95f}; // towards violet, never grey
constexpr Color white, noDifference{0.5f, 0.5f, 0.5f};

namespace {

/// Blurred values for the pixels of a box.
class Blurred {
public:
    /// `valueAt` gets a pixel of the painting.
    Blurred(PixelBox box, int radius, const auto& valueAt) : box(box) {
        for (int y = box.top; y < box.bottom; ++y)
            for (int x = box.left; x < box.right; ++x) values.push_back(float(valueAt(y * paintingSide + x)));
        for (int pass = 0; pass < 2; ++pass) {
            for (int y = 0; y < box.Height(); ++y) BlurLine(y * box.Width(), 1, box.Width(), radius);
            for (int x = 0; x < box.Width(); ++x) BlurLine(x, box.Width(), box.Height(), radius);
        }
    }

    /// Beyond the box its edge goes on.
    float At(int x, int y) const {
        return values[std::clamp(y - box.top, 0, box.Height() - 1) * box.Width() +
                      std::clamp(x - box.left, 0, box.Width() - 1)];
    }

private:
    void BlurLine(int first, int step, int count, int radius) {
        sums.assign(1, 0);
        for (int i = 0; i < count; ++i) sums.push_back(sums.back() + values[first + i * step]);
        for (int i = 0; i < count; ++i) {
            const int from = std::max(i - radius, 0), to = std::min(i + radius + 1, count);
            values[first + i * step] = (sums[to] - sums[from]) / float(to - from);
        }
    }

    PixelBox box;
    std::vector<float> values, sums;
};

Color Mix(Color from, Color to, float part) { return from + (to - from) * part; }

Color ColorOf(const CutPainting::Piece& piece) {
    return {float(piece.color[0]) / 255, float(piece.color[1]) / 255, float(piece.color[2]) / 255};
}

/// The finished look of one piece: shade at its lower left, light at its upper right, the shadows of the
/// shapes in front of it, and what is soft.
class Shading {
public:
    Shading(const PaintingSheets& sheets, const CutPainting::Piece& piece)
        : piece(piece), width(int(std::clamp(piece.room * shadingWidth, narrowestShading, widestShading))),
          own(piece.box.Grown(3 * width), width,
              [&](int pixel) { return sheets.shape[pixel] >= piece.shape; }),
          front(piece.box.Grown(3 * width), width, [&](int pixel) {
              return sheets.shape[pixel] > piece.shape && sheets.shape[pixel] != PaintingSheets::shine;
          }) {
        for (int channel = 0; channel < 4; ++channel)
            soft.emplace_back(piece.box.Grown(2 * softBlur), softBlur,
                              [&](int pixel) { return float(sheets.soft[pixel * 4 + channel]) / 255; });
    }

    Color At(int x, int y) const {
        const Color main = ColorOf(piece), shade = main * Mix(main, white, 0.3f) * shadeHue;
        const float height = 1 - float(y - piece.box.top) / float(piece.box.Height());
        Color color = Mix(main, white, topLight * height * height);
        color = Mix(color, white, lightStrength * (1 - own.At(x + width / 2, y - width)));
        color = Mix(color, shade, shadeStrength * (1 - own.At(x - width / 2, y + width)));
        color = Mix(color, shade, shadowStrength * front.At(x + width / 3, y - width));
        return color * (1 - soft[3].At(x, y)) + Color{soft[0].At(x, y), soft[1].At(x, y), soft[2].At(x, y)};
    }

private:
    const CutPainting::Piece& piece;
    int width;
    Blurred own, front;
    std::vector<Blurred> soft;
};

/// `colorAt` gets x and y.
DrawnPicture Fill(PixelBox box, const auto& colorAt) {
    DrawnPicture drawn{{box.Width(), box.Height()}, {0, 0, double(box.Width()), double(box.Height())}};
    for (int y = box.top; y < box.bottom; ++y)
        for (int x = box.left; x < box.right; ++x) {
            const Color color = colorAt(x, y);
            const float alpha = std::clamp(color.a, 0.f, 1.f);
            for (const float part : {color.r, color.g, color.b, 1.f})
                drawn.picture.rgba.push_back(uint8_t(std::lround(std::clamp(part, 0.f, 1.f) * alpha * 255)));
        }
    return drawn;
}

} // namespace

PixelBox BoxOfRegion(const CutPainting& cut, int region) {
    PixelBox box;
    for (const CutPainting::Piece& piece : cut.pieces)
        if (piece.region == region) box = box.With(piece.box);
    return box.Grown(rimRoom);
}

DrawnPicture DrawRegion(const CutPainting& cut, int region) {
    const PixelBox box = BoxOfRegion(cut, region);
    const Blurred cover(box, 1, [&](int pixel) {
        return cut.pieces[cut.pieceAt[pixel]].region == region ? 1 - cut.sheets.ink[pixel] : 0;
    });
    std::map<int, Shading> shadings;
    for (int i = 0; i < int(cut.pieces.size()); ++i)
        if (cut.pieces[i].region == region) shadings.try_emplace(i, cut.sheets, cut.pieces[i]);

    const Color tint = ColorOf(cut.pieces[cut.regions[region]]);
    return Fill(box, [&](int x, int y) {
        const auto shading = shadings.find(cut.pieceAt[y * paintingSide + x]);
        const Color look = shading != shadings.end() ? shading->second.At(x, y) : tint;
        return (noDifference + (look - tint) * 0.5f).WithAlpha(cover.At(x, y));
    });
}

DrawnPicture DrawContour(const CutPainting& cut) {
    const PixelBox all{0, 0, paintingSide, paintingSide};
    const Blurred ink(all, 1, [&](int pixel) { return cut.sheets.ink[pixel]; });
    return Fill(all, [&](int x, int y) {
        return noDifference.WithAlpha(1 - std::pow(std::max(1 - ink.At(x, y), 0.f), contourWidening));
    });
}

DrawnPicture DrawBlank(const CutPainting& cut) {
    constexpr int side = paintingSide / blankShrink;
    constexpr float share = 1.f / (blankShrink * blankShrink);
    DrawnPicture drawn = Fill({0, 0, side, side}, [&](int x, int y) {
        float ink = 0, alpha = 0;
        for (int i = 0; i < blankShrink * blankShrink; ++i) {
            const int pixel =
                (y * blankShrink + i / blankShrink) * paintingSide + x * blankShrink + i % blankShrink;
            ink += cut.sheets.ink[pixel] * share;
            alpha += (cut.sheets.shape[pixel] == PaintingSheets::outside ? cut.sheets.ink[pixel] : 1) * share;
        }
        return Mix(white, paintingInk, alpha > 0 ? ink / alpha : 0).WithAlpha(alpha);
    });
    drawn.pivotX = drawn.pivotY = side / 2.;
    return drawn;
}

} // namespace Bake
