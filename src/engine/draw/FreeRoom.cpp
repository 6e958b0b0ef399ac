#include "engine/draw/FreeRoom.h"

namespace Engine {

namespace {

using Box = FreeRoom::Box;

int Area(const Box& box) { return box.width * box.height; }

/// The two as one, if they share a whole edge.
std::optional<Box> Joined(const Box& a, const Box& b) {
    if (a.sheet != b.sheet) return std::nullopt;
    if (a.y == b.y && a.height == b.height && (a.x + a.width == b.x || b.x + b.width == a.x))
        return Box{a.sheet, std::min(a.x, b.x), a.y, a.width + b.width, a.height};
    if (a.x == b.x && a.width == b.width && (a.y + a.height == b.y || b.y + b.height == a.y))
        return Box{a.sheet, a.x, std::min(a.y, b.y), a.width, a.height + b.height};
    return std::nullopt;
}

} // namespace

std::optional<Box> FreeRoom::Take(int width, int height, int mostSheets) {
    Box* best = nullptr;
    for (Box& piece : pieces)
        if (piece.width >= width && piece.height >= height && (!best || Area(piece) < Area(*best)))
            best = &piece;
    if (!best) {
        if (SheetCount() >= mostSheets) return std::nullopt;
        best = &pieces.emplace_back(Box{SheetCount(), 0, 0, side, side});
        taken.push_back(0);
    }
    const Box from = std::exchange(*best, pieces.back());
    pieces.pop_back();

    // The corner between the two pieces that are left goes to the one that it makes larger.
    Box beside{from.sheet, from.x + width, from.y, from.width - width, from.height};
    Box below{from.sheet, from.x, from.y + height, from.width, from.height - height};
    if (Area(beside) > Area(below))
        below.width = width;
    else
        beside.height = height;
    for (const Box& rest : {beside, below})
        if (Area(rest) > 0) pieces.push_back(rest);
    ++taken[size_t(from.sheet)];
    return Box{from.sheet, from.x, from.y, width, height};
}

void FreeRoom::GiveBack(Box box) {
    if (--taken[size_t(box.sheet)] == 0) {
        std::erase_if(pieces, [&](const Box& piece) { return piece.sheet == box.sheet; });
        box = {box.sheet, 0, 0, side, side};
    }
    auto adjoins = [&](const Box& piece) { return Joined(box, piece).has_value(); };
    for (auto other = pieces.end(); (other = std::ranges::find_if(pieces, adjoins)) != pieces.end();) {
        box = *Joined(box, *other);
        pieces.erase(other);
    }
    pieces.push_back(box);
    while (!taken.empty() && taken.back() == 0) taken.pop_back();
    std::erase_if(pieces, [&](const Box& piece) { return piece.sheet >= SheetCount(); });
}

} // namespace Engine
