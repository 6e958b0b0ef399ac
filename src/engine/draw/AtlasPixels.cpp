/*
 * Turns a picture into the bytes for one place in the texture array: its edges repeated around it,
 * and the smaller levels behind. `Of` reads the whole picture, halves it in place as often as
 * asked and ends in `Cut`, which frames the pixels and builds the levels. Nothing is kept between
 * calls.
 */
#include "engine/draw/AtlasPixels.h"

namespace Engine {

namespace {

// Rounds up, so an odd side keeps its last pixel: 5 halved gives 3, and 1 stays 1.
int Reduced(int pixels, int reduced) { return (pixels + reduced - 1) / reduced; }

/// Half the size; each pixel the mean of four. The last row and column of an odd size count twice.
void Halve(const uint8_t* from, int width, int height, uint8_t* to) {
    // `to` may be `from`: each mean lands at or before the pixels it was made of, never on any
    // still to be read.
    const size_t row = size_t(width) * 4;
    for (int y = 0; y < height; y += 2) {
        const uint8_t* upper = from + size_t(y) * row;
        const uint8_t* lower = y + 1 < height ? upper + row : upper;
        const auto putMean = [&](int right) {
            for (int c = 0; c < 4; ++c)
                to[c] = uint8_t((upper[c] + upper[c + right] + lower[c] + lower[c + right] + 2) / 4);
            upper += 8, lower += 8, to += 4;
        };
        for (int x = width / 2; x > 0; --x) putMean(4);
        if (width % 2) putMean(0);
    }
}

} // namespace

// A side of 100 becomes 100 + 16 = 116, rounded up to 120.
int AtlasPixels::Padded(int pixels, int reduced) {
    return (Reduced(pixels, reduced) + 2 * rim + grain - 1) / grain * grain;
}

std::shared_ptr<std::vector<uint8_t>> AtlasPixels::Of(const Picture& picture, int reduced) {
    int width = picture.width, height = picture.height;
    std::vector<uint8_t> pixels(size_t(width) * size_t(height) * 4);
    picture.Read(pixels.data());
    for (; reduced > 1; reduced /= 2) {
        Halve(pixels.data(), width, height, pixels.data());
        width = Reduced(width, 2);
        height = Reduced(height, 2);
    }
    return Cut(pixels.data(), width, height, {0, 0, Padded(width), Padded(height)});
}

std::shared_ptr<std::vector<uint8_t>> AtlasPixels::Cut(const uint8_t* pixels, int width, int height,
                                                       Picture::Part box) {
    const int boxWidth = box.right - box.left, boxHeight = box.bottom - box.top;
    size_t total = 0;
    for (int level = 0; level < levels; ++level)
        total += size_t(boxWidth >> level) * size_t(boxHeight >> level) * 4;
    auto ready = std::make_shared<std::vector<uint8_t>>(total);
    uint8_t* to = ready->data();
    // A picture 100 wide in a box from 0 to 120 gives 8 columns of left rim, its own 100, and 12
    // that repeat the last.
    const int innerLeft = std::max(box.left, rim), innerRight = std::min(box.right, rim + width);
    for (int y = box.top; y < box.bottom; ++y) {
        const uint8_t* row = pixels + size_t(std::clamp(y - rim, 0, height - 1)) * size_t(width) * 4;
        for (int x = box.left; x < innerLeft; ++x) to = std::copy_n(row, 4, to);
        to = std::copy(row + (innerLeft - rim) * 4, row + (innerRight - rim) * 4, to);
        for (int x = innerRight; x < box.right; ++x) to = std::copy_n(row + (width - 1) * 4, 4, to);
    }
    to = ready->data();
    // Each level is made from the one before. Sides on the grain halve evenly, 120 to 60, 30 and
    // 15, so the levels fill exactly the total above.
    for (int level = 1, w = boxWidth, h = boxHeight; level < levels; ++level, w /= 2, h /= 2) {
        uint8_t* next = to + size_t(w) * size_t(h) * 4;
        Halve(to, w, h, next);
        to = next;
    }
    return ready;
}

} // namespace Engine
