#include "PaintingRegions.h"

namespace Bake {

constexpr float leastRoom = 14;        // pixels around the number of a region
constexpr float pullOfCentre = 0.015f; // room that a number gives up for each pixel that it comes nearer
constexpr int side = paintingSide, pixelCount = side * side;

namespace {

using Piece = CutPainting::Piece;

float Between(int pixel, int other) {
    return float(std::hypot(pixel % side - other % side, pixel / side - other / side));
}

/// Hands the marks of the `reached` pixels on to their neighbours without one, as far as `mayEnter` lets it.
void Spread(std::vector<int>& marks, std::vector<int>& reached, const auto& mayEnter) {
    for (size_t i = 0; i < reached.size(); ++i) {
        const int from = reached[i];
        for (const int to :
             {from - side, from + side, from % side ? from - 1 : -1, (from + 1) % side ? from + 1 : -1})
            if (to >= 0 && to < pixelCount && marks[to] < 0 && mayEnter(to)) {
                marks[to] = marks[from];
                reached.push_back(to);
            }
    }
}

/// Each pixel without a mark gets the nearest one.
void FillGaps(std::vector<int>& marks) {
    std::vector<int> reached;
    for (int pixel = 0; pixel < pixelCount; ++pixel)
        if (marks[pixel] >= 0) reached.push_back(pixel);
    Spread(marks, reached, [](int) { return true; });
}

/// How far each pixel is from the nearest line, to within a few per cent.
std::vector<float> Room(const std::vector<float>& ink) {
    constexpr int reach = 2;
    constexpr std::pair<int, int> steps[] = {{1, 0}, {0, 1},  {1, 1}, {-1, 1},
                                             {2, 1}, {-2, 1}, {1, 2}, {-1, 2}};
    std::vector<float> room(pixelCount);
    for (int y = reach; y < side - reach; ++y)
        for (int x = reach; x < side - reach; ++x) room[y * side + x] = ink[y * side + x] < 0.5f ? side : 0;
    for (const int direction : {1, -1})
        for (int i = 0; i < pixelCount; ++i) {
            const int pixel = direction > 0 ? i : pixelCount - 1 - i;
            if (room[pixel] == 0) continue;
            for (const auto [x, y] : steps)
                room[pixel] = std::min(room[pixel], room[pixel - direction * (y * side + x)] +
                                                        std::sqrt(float(x * x + y * y)));
        }
    return room;
}

/// Of the pixels that have about the most room, the one nearest to the centre.
int MiddleOf(const std::vector<int>& pixels, PixelBox box, const std::vector<float>& room) {
    const int centre = (box.top + box.bottom) / 2 * side + (box.left + box.right) / 2;
    return std::ranges::max(pixels, {},
                            [&](int pixel) { return room[pixel] - pullOfCentre * Between(pixel, centre); });
}

void FindPieces(CutPainting& cut) {
    const std::vector<float> room = Room(cut.sheets.ink);
    cut.pieceAt.assign(pixelCount, -1);
    for (int start = 0; start < pixelCount; ++start) {
        if (room[start] == 0 || cut.pieceAt[start] >= 0) continue;
        cut.pieceAt[start] = int(cut.pieces.size());
        std::vector<int> pixels{start};
        Spread(cut.pieceAt, pixels, [&](int pixel) { return room[pixel] > 0; });

        Piece& piece = cut.pieces.emplace_back();
        for (const int pixel : pixels)
            piece.box = piece.box.With({pixel % side, pixel / side, pixel % side + 1, pixel / side + 1});
        piece.middle = MiddleOf(pixels, piece.box, room);
        piece.room = room[piece.middle];
        piece.shape = cut.sheets.shape[piece.middle];
        std::copy_n(&cut.sheets.flat[size_t(piece.middle) * 4], 3, piece.color.begin());
    }
    FillGaps(cut.pieceAt);
}

bool StaysWhite(const Piece& piece) {
    return piece.shape == PaintingSheets::outside || piece.shape == PaintingSheets::shine;
}

void ChooseRegions(CutPainting& cut) {
    for (int i = 0; i < int(cut.pieces.size()); ++i)
        if (!StaysWhite(cut.pieces[i]) && cut.pieces[i].room >= leastRoom) cut.regions.push_back(i);
    std::ranges::stable_sort(cut.regions, {}, [&](int piece) { return cut.pieces[piece].shape; });
    for (int i = 0; i < int(cut.regions.size()); ++i) cut.pieces[cut.regions[i]].region = i;
}

void JoinSmallPieces(CutPainting& cut) {
    std::vector<int> regionAt;
    for (const int piece : cut.pieceAt) regionAt.push_back(cut.pieces[piece].region);
    FillGaps(regionAt);
    for (Piece& piece : cut.pieces) {
        if (piece.region >= 0 || StaysWhite(piece)) continue;
        piece.region = regionAt[piece.middle];
        float nearest = 2 * side;
        for (const int index : cut.regions) {
            const Piece& other = cut.pieces[index];
            const float distance = Between(other.middle, piece.middle);
            if (other.shape != piece.shape || distance >= nearest) continue;
            nearest = distance;
            piece.region = other.region;
        }
    }
}

} // namespace

PixelBox PixelBox::With(const PixelBox& other) const {
    return {std::min(left, other.left), std::min(top, other.top), std::max(right, other.right),
            std::max(bottom, other.bottom)};
}

PixelBox PixelBox::Grown(int by) const {
    return {std::max(left - by, 0), std::max(top - by, 0), std::min(right + by, side),
            std::min(bottom + by, side)};
}

CutPainting Cut(PaintingSheets sheets) {
    CutPainting cut{std::move(sheets)};
    FindPieces(cut);
    ChooseRegions(cut);
    if (cut.regions.empty()) throw std::runtime_error("there is nothing to colour");
    JoinSmallPieces(cut);
    return cut;
}

} // namespace Bake
