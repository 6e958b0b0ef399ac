#include "engine/draw/DrawList.h"

#include "engine/draw/Atlas.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Font.h"
#include "engine/draw/LookAhead.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/TextLayout.h"

namespace Engine {

constexpr int mostCorners = 16; // a shape of 8, cut by two boxes, stays below
constexpr int mostTiles = 4000; // of one sprite; a tiny picture on a huge wall must not stop the game

namespace {

/// Within 0 to 1; 0 for "not a number", which must not become a whole one.
float Held(float part) { return part > 0 ? std::min(part, 1.f) : 0; }

uint32_t Pack(Color color) {
    auto byte = [](float part) { return uint32_t(Held(part) * 255 + 0.5f); };
    return byte(color.r * color.a) | byte(color.g * color.a) << 8 | byte(color.b * color.a) << 16 |
           byte(color.a) << 24;
}

/// Whether what two edges span from a corner reaches into the view, along one axis. "Not a number" never
/// does.
inline bool Reaches(float low, float size, float corner, float along, float upwards) {
    const float apart = (corner - low) * 2 + along + upwards - size; // twice, between the middles
    return std::abs(apart) < std::abs(along) + std::abs(upwards) + size;
}

} // namespace

void DrawList::Begin(const Camera* by, const Rect& seen, const Matrix4& toScreen, float perUnit) {
    widest = by == camera ? std::max(widest, seen.width) : seen.width;
    camera = by;
    view = seen;
    sight = toScreen;
    isPlain = !by || by->IsPlain();
    hasDepth = false;
    meshes.clear();
    pixelsPerUnit = perUnit;
    quads.clear();
    // What the last frame had no use for lets go of its textures: their scene may be over.
    for (Batch& batch : std::span(batches).subspan(size_t(batchCount)))
        if (!batch.values.IsEmpty()) batch.values.Clear();
    batchCount = 0;
    clips.clear();
}

void DrawList::Use(Renderer& by, uint8_t bits, int page) {
    renderer = &by;
    maskBits = bits;
    maskPage = page;
    clips.clear();
}

DrawList::Batch& DrawList::BatchFor(const Picture* other) {
    if (batchCount) {
        Batch& last = batches[size_t(batchCount - 1)];
        bool fits = last.mesh < 0 && last.hasDepth == hasDepth &&
                    (!other || !last.other || last.other == other) &&
                    (maskPage < 0 || last.maskPage < 0 || last.maskPage == maskPage);
        if (fits && renderer)
            fits = last.material == renderer->material &&
                   (!renderer->material || last.values == renderer->values);
        if (fits) {
            if (other) last.other = other;
            if (maskPage >= 0) last.maskPage = maskPage;
            return last;
        }
    }
    return NewBatch(other);
}

DrawList::Batch& DrawList::NewBatch(const Picture* other) {
    if (batchCount == int(batches.size())) batches.emplace_back();
    Batch& batch = batches[size_t(batchCount++)];
    batch.firstQuad = int(quads.size());
    batch.quads = 0;
    batch.other = other;
    batch.maskPage = maskPage;
    batch.mesh = -1;
    batch.hasDepth = hasDepth;
    batch.material = renderer ? renderer->material : nullptr;
    if (batch.material)
        batch.values = renderer->values;
    else if (!batch.values.IsEmpty())
        batch.values.Clear();
    return batch;
}

bool DrawList::Sees(std::span<const Vec3> points) const {
    std::array<bool, 6> reaches{}; // over each edge, inwards; "not a number" never does
    for (Vec3 point : points) {
        const Matrix4::Column seen = sight.Undivided(point);
        for (size_t axis = 0; axis < 3; ++axis) {
            reaches[axis * 2] |= seen[axis] > -seen[3];
            reaches[axis * 2 + 1] |= seen[axis] < seen[3];
        }
    }
    return std::ranges::count(reaches, false) == 0;
}

inline bool DrawList::IsInView(Picture* picture, const Corner* corners, int count) const {
    if (!isPlain) [[unlikely]] {
        std::array<Vec3, mostCorners> points;
        std::transform(corners, corners + count, points.begin(), [](const Corner& one) { return one.at; });
        return Sees(std::span(points).first(size_t(count)));
    }
    Vec2 low = corners[0].at, high = low;
    for (int i = 1; i < count; ++i) {
        low = {std::min(low.x, corners[i].at.x), std::min(low.y, corners[i].at.y)};
        high = {std::max(high.x, corners[i].at.x), std::max(high.y, corners[i].at.y)};
    }
    // Written so that "not a number" is left out as well.
    if (low.x < view.x + view.width && high.x > view.x && low.y < view.y + view.height && high.y > view.y)
        return true;
    if (LookAhead::isOn && picture) NoteNear(*picture, Rect::Between(low, high), corners, count);
    return false;
}

/// Whether a length in the world takes so much of the screen that half of a picture's `own` pixels would show
/// too little. Both are squared.
inline bool DrawList::IsLarge(float shown, float own) const {
    constexpr float enough = Atlas::halfIsEnough * Atlas::halfIsEnough;
    return shown * pixelsPerUnit * pixelsPerUnit > own * enough;
}

bool DrawList::IsLarge(const Corner* corners, int count) const {
    if (!isPlain) return true;
    float shown = 0, own = 0; // of all edges together; a sliver's short ones tell little
    for (int i = 0; i < count; ++i) {
        const Corner &from = corners[i], &to = corners[i + 1 < count ? i + 1 : 0];
        shown += Vec2(to.at - from.at).LengthSquared();
        own += (to.part - from.part).LengthSquared();
    }
    return own > 0 && IsLarge(shown, own);
}

void DrawList::Emit(Picture* picture, Corner* corners, int count) {
    if (!IsInView(picture, corners, count)) return;
    if (!clips.empty()) return EmitCut(picture, corners, count);
    if (keeping) [[unlikely]]
        return KeepShape(picture, corners, count);

    if (renderer) renderer->isVisible = true;
    if (!picture) return Write(corners, count, {}, {}, plainLayer, BatchFor(nullptr));
    if (picture->isTarget)
        return Write(corners, count, {}, {1.f / float(picture->width), 1.f / float(picture->height)},
                     otherLayer, BatchFor(picture));
    if (!Atlas::Place(*picture, IsLarge(corners, count))) return;
    Write(corners, count, picture->start, {picture->pixel, picture->pixel}, uint8_t(picture->layer),
          BatchFor(nullptr));
}

void DrawList::NoteNear(Picture& picture, const Rect& bounds, const Corner* corners, int count) const {
    if (picture.layer >= 0 || picture.isWanted || picture.mayChange) return;
    const auto isWithin = [&](float reach) {
        const Rect area{view.x - reach, view.y - reach, view.width + 2 * reach, view.height + 2 * reach};
        return area.Overlaps(bounds);
    };
    const bool isNear = isWithin(view.width * LookAhead::reach);
    if (!isNear && !isWithin(widest - view.width)) return; // a view that was zoomed in gets wide at once
    picture.isWanted = true;
    if (isNear && IsLarge(corners, count)) Atlas::NoteLarge(picture);
    LookAhead::Want(picture);
}

/// Neighbours mostly have the same colour.
inline uint32_t DrawList::Packed(Color color) {
    if (color != lastColor) {
        lastColor = color;
        lastPacked = Pack(color);
    }
    return lastPacked;
}

/// As quads that all start at the first corner; a triangle's last corner counts twice.
void DrawList::Write(const Corner* corners, int count, Vec2 origin, Vec2 scale, uint8_t layer, Batch& batch) {
    const auto vertex = [&](const Corner& corner) {
        const float u = origin.x + corner.part.x * scale.x, v = origin.y + corner.part.y * scale.y;
        return Vertex{corner.at.x,
                      corner.at.y,
                      corner.at.z,
                      uint16_t(Held(u) * 65535 + 0.5f),
                      uint16_t(Held(v) * 65535 + 0.5f),
                      layer,
                      maskBits,
                      0,
                      Packed(corner.color)};
    };
    for (int i = 1; i + 1 < count; i += 2) {
        quads.push_back({vertex(corners[0]), vertex(corners[i]), vertex(corners[i + 1]),
                         vertex(corners[std::min(i + 2, count - 1)])});
        ++batch.quads;
    }
}

/// Cuts a shape with each edge of each clip box.
void DrawList::EmitCut(Picture* picture, Corner* corners, int count) {
    Corner shapes[2][mostCorners];
    Corner *now = shapes[0], *next = shapes[1];
    std::copy_n(corners, count, now);
    for (const ClipShape& clip : clips)
        for (int edge = 0; edge < 4; ++edge) {
            const Vec2 from = clip.corners[edge], along = clip.corners[(edge + 1) % 4] - from;
            int kept = 0;
            for (int i = 0; i < count && kept < mostCorners - 1; ++i) {
                const Corner &a = now[i], &b = now[(i + 1) % count];
                const float sideA = Cross(along, Vec2(a.at) - from), sideB = Cross(along, Vec2(b.at) - from);
                if (sideA >= 0) next[kept++] = a;
                if ((sideA > 0 && sideB < 0) || (sideA < 0 && sideB > 0)) {
                    const float part = sideA / (sideA - sideB);
                    next[kept++] = {a.at + (b.at - a.at) * part, a.part + (b.part - a.part) * part,
                                    a.color + (b.color - a.color) * part};
                }
            }
            count = kept;
            std::swap(now, next);
            if (count < 3) return;
        }
    std::vector<ClipShape> held;
    held.swap(clips);
    Emit(picture, now, count);
    held.swap(clips);
}

void DrawList::Clip(const Matrix& place, const Rect& box) {
    ClipShape clip{{place * Vec3(box.Min()), place * Vec3(box.x + box.width, box.y), place * Vec3(box.Max()),
                    place * Vec3(box.x, box.y + box.height)}};
    // The corners run against the clock, also in a mirrored place.
    if (Cross(clip.corners[1] - clip.corners[0], clip.corners[3] - clip.corners[0]) < 0)
        std::swap(clip.corners[1], clip.corners[3]);
    clips.push_back(clip);
}

void DrawList::Unclip() {
    if (!clips.empty()) clips.pop_back();
}

// ---- kept shapes ----

void DrawList::Keep(Renderer& renderer, float pixelsPerUnit, std::vector<Kept>& into) {
    constexpr float far = 1e6f; // units
    DrawList list;
    list.Begin(nullptr, {-far, -far, 2 * far, 2 * far}, {}, pixelsPerUnit);
    list.keeping = &into;
    renderer.Draw(list);
}

void DrawList::KeepShape(Picture* picture, const Corner* corners, int count) {
    if (picture && picture->isTarget) return;
    if (keeping->empty() || keeping->back().picture.get() != picture)
        keeping->emplace_back().picture = picture ? picture->shared_from_this() : nullptr;
    std::vector<Corner>& kept = keeping->back().corners;
    for (int i = 1; i + 1 < count; i += 2)
        kept.insert(kept.end(),
                    {corners[0], corners[i], corners[i + 1], corners[std::min(i + 2, count - 1)]});
}

void DrawList::AddKept(Kept& kept) {
    Picture* picture = kept.picture.get();
    if (picture && !Atlas::Place(*picture)) return;
    if (renderer) renderer->isVisible = true;
    std::array<int, 5> place{plainLayer, 0, 0, 1, maskBits};
    if (picture) place = {picture->layer, picture->x, picture->y, picture->reduced, maskBits};
    Batch& batch = BatchFor(nullptr);
    if (place == kept.writtenFor && kept.quads.size() * 4 == kept.corners.size()) {
        quads.insert(quads.end(), kept.quads.begin(), kept.quads.end());
        batch.quads += int(kept.quads.size());
        return;
    }
    kept.writtenFor = place;
    const Vec2 start = picture ? picture->start : Vec2();
    const float pixel = picture ? picture->pixel : 0;
    for (size_t i = 0; i < kept.corners.size(); i += 4)
        Write(&kept.corners[i], 4, start, {pixel, pixel}, uint8_t(place[0]), batch);
    kept.quads.assign(quads.end() - std::ptrdiff_t(kept.corners.size() / 4), quads.end());
}

// ---- sprites ----

void DrawList::AddPiece(const Sprite& sprite, const Sprite::Piece& piece, const Matrix& place, Color color) {
    const auto& [box, pixels] = piece;
    if (!sprite.picture || color.a <= 0 || !(pixels.width > 0 && pixels.height > 0)) return;
    if (WriteWhole(*sprite.picture, piece, place, color)) return;
    const Vec3 corner = place * Vec3(box.Min()), along = place.right * box.width,
               upwards = place.up * box.height;
    const Vec2 low = pixels.Min(), high = pixels.Max();
    Corner corners[4]{{corner, {low.x, high.y}, color},
                      {corner + along, high, color},
                      {corner + along + upwards, {high.x, low.y}, color},
                      {corner + upwards, low, color}};
    Emit(sprite.picture.get(), corners, 4);
}

/// The short way, which nearly all of a frame takes: before a plain camera, which sees pictures at any z, in
/// view and cut by nothing. False for the others.
bool DrawList::WriteWhole(Picture& picture, const Sprite::Piece& piece, const Matrix& place, Color color) {
    if (!isPlain || !clips.empty() || keeping || picture.isTarget) return false;
    const auto& [box, pixels] = piece;
    const Vec2 right = place.right, up = place.up, along = right * box.width, upwards = up * box.height;
    const Vec2 corner = right * box.x + up * box.y + place.at;
    if (!Reaches(view.x, view.width, corner.x, along.x, upwards.x) ||
        !Reaches(view.y, view.height, corner.y, along.y, upwards.y))
        return false;

    if (renderer) renderer->isVisible = true;
    const bool isLarge =
        IsLarge(along.LengthSquared() + upwards.LengthSquared(), pixels.Size().LengthSquared());
    if (!Atlas::Place(picture, isLarge)) return true;
    const auto inTexture = [&](float start, float pixels) {
        return uint16_t((start + pixels * picture.pixel) * 65535 + 0.5f);
    };
    const Vec2 start = picture.start, low = pixels.Min(), high = pixels.Max();
    const uint16_t u0 = inTexture(start.x, low.x), u1 = inTexture(start.x, high.x);
    const uint16_t v0 = inTexture(start.y, low.y), v1 = inTexture(start.y, high.y);
    const uint8_t layer = uint8_t(picture.layer), mask = maskBits;
    const uint32_t packed = Packed(color);
    ++BatchFor(nullptr).quads;
    Quad& quad = quads.emplace_back();
    const auto put = [&](Vertex& vertex, Vec2 at, uint16_t u, uint16_t v) {
        vertex = {at.x, at.y, 0, u, v, layer, mask, 0, packed};
    };
    put(quad[0], corner, u0, v1);
    put(quad[1], corner + along, u1, v1);
    put(quad[2], corner + along + upwards, u1, v0);
    put(quad[3], corner + upwards, u0, v0);
    return true;
}

void DrawList::AddArea(const Sprite& sprite, const Matrix& place, const Rect& box, const Rect& shown,
                       Color color) {
    AddPiece(sprite, sprite.PieceOf(box, shown), place, color);
}

void DrawList::Add(const Sprite& sprite, const Matrix& place, Color color) {
    AddPiece(sprite, sprite.whole, place, color);
}

void DrawList::AddStretched(const Sprite& sprite, const Matrix& place, const Rect& box, Color color) {
    AddArea(sprite, place, box, {0, 0, sprite.info.size.x, sprite.info.size.y}, color);
}

void DrawList::AddSliced(const Sprite& sprite, const Matrix& place, const Rect& box, Color color,
                         float rimScale) {
    const PictureInfo::Rims& rims = sprite.info.rims;
    if (rims == PictureInfo::Rims()) return AddStretched(sprite, place, box, color);
    // Rims that have no room shrink together.
    float unit = rimScale / sprite.info.pixelsPerUnit;
    const Vec2 both = Vec2(rims.left + rims.right, rims.bottom + rims.top) * unit;
    if (both.x > box.width) unit *= box.width / both.x;
    if (both.y > box.height)
        unit *= std::min(1.f, box.height / (both.y * unit * sprite.info.pixelsPerUnit / rimScale));
    const Vec2 size = sprite.info.size;
    const float xs[4]{box.x, box.x + rims.left * unit, box.x + box.width - rims.right * unit,
                      box.x + box.width};
    const float ys[4]{box.y, box.y + rims.bottom * unit, box.y + box.height - rims.top * unit,
                      box.y + box.height};
    const float us[4]{0, rims.left, size.x - rims.right, size.x};
    const float vs[4]{0, rims.bottom, size.y - rims.top, size.y};
    for (int row = 0; row < 3; ++row)
        for (int column = 0; column < 3; ++column)
            AddArea(sprite, place, {xs[column], ys[row], xs[column + 1] - xs[column], ys[row + 1] - ys[row]},
                    {us[column], vs[row], us[column + 1] - us[column], vs[row + 1] - vs[row]}, color);
}

void DrawList::AddTiled(const Sprite& sprite, const Matrix& place, const Rect& box, Color color,
                        float scale) {
    const Vec2 tile = sprite.Size() * scale;
    if (!(tile.x > 0 && tile.y > 0) || box.width / tile.x * (box.height / tile.y) > mostTiles)
        return AddStretched(sprite, place, box, color);
    const float pixels = sprite.info.pixelsPerUnit / scale;
    for (float y = 0; y < box.height; y += tile.y)
        for (float x = 0; x < box.width; x += tile.x) {
            const float width = std::min(tile.x, box.width - x), height = std::min(tile.y, box.height - y);
            AddArea(sprite, place, {box.x + x, box.y + y, width, height},
                    {0, 0, width * pixels, height * pixels}, color);
        }
}

void DrawList::AddPart(const Sprite& sprite, const Matrix& place, const Rect& box,
                       std::span<const Vec2> shape, Color color) {
    const PictureInfo& info = sprite.info;
    if (!sprite.picture || color.a <= 0 || shape.size() < 3 || shape.size() > 8) return;
    Corner corners[8];
    for (size_t i = 0; i < shape.size(); ++i) {
        const Vec2 pixel = shape[i] * info.size - info.visibleAt;
        corners[i] = {place * Vec3(box.x + shape[i].x * box.width, box.y + shape[i].y * box.height),
                      sprite.areaAt + Vec2(pixel.x, float(info.height) - pixel.y), color};
    }
    // Cut off what lies outside the visible part, where the picture has no pixels.
    const Vec2 seen{float(info.width), float(info.height)};
    const bool isInside = std::all_of(shape.begin(), shape.end(), [](Vec2 corner) {
        return corner.x >= 0 && corner.y >= 0 && corner.x <= 1 && corner.y <= 1;
    });
    if (seen == info.size && isInside) return Emit(sprite.picture.get(), corners, int(shape.size()));
    const Vec2 grow{box.width / info.size.x, box.height / info.size.y};
    Clip(place, {box.x + info.visibleAt.x * grow.x, box.y + info.visibleAt.y * grow.y, seen.x * grow.x,
                 seen.y * grow.y});
    Emit(sprite.picture.get(), corners, int(shape.size()));
    Unclip();
}

// ---- plain shapes ----

void DrawList::AddPlain(const Matrix& place, const Rect& box, Color color) {
    if (color.a <= 0) return;
    Corner corners[4]{{place * Vec3(box.Min()), {}, color},
                      {place * Vec3(box.x + box.width, box.y), {}, color},
                      {place * Vec3(box.Max()), {}, color},
                      {place * Vec3(box.x, box.y + box.height), {}, color}};
    Emit(nullptr, corners, 4);
}

void DrawList::AddPlain(const Matrix& place, std::span<const Vec2> shape, std::span<const Color> colors) {
    if (shape.size() < 3 || shape.size() > 8 || colors.empty()) return;
    Corner corners[8];
    for (size_t i = 0; i < shape.size(); ++i)
        corners[i] = {place * Vec3(shape[i]), {}, colors[std::min(i, colors.size() - 1)]};
    Emit(nullptr, corners, int(shape.size()));
}

void DrawList::AddBand(const Sprite* sprite, const Matrix& place, const Vec2 start[2], const Vec2 end[2],
                       float from, float to, Color startColor, Color endColor) {
    float u0 = 0, u1 = 0, v0 = 0, v1 = 0;
    if (sprite) {
        u0 = sprite->areaAt.x + float(sprite->info.width) * from;
        u1 = sprite->areaAt.x + float(sprite->info.width) * to;
        v0 = sprite->areaAt.y;
        v1 = v0 + float(sprite->info.height);
    }
    Corner corners[4]{{place * Vec3(start[0]), {u0, v1}, startColor},
                      {place * Vec3(end[0]), {u1, v1}, endColor},
                      {place * Vec3(end[1]), {u1, v0}, endColor},
                      {place * Vec3(start[1]), {u0, v0}, startColor}};
    Emit(sprite ? sprite->picture.get() : nullptr, corners, 4);
}

// ---- meshes ----

void DrawList::AddMesh(MeshLook look, const Sprite* sprite) {
    if (Picture* picture = sprite ? sprite->picture.get() : nullptr; picture && !picture->isTarget) {
        if (!Atlas::Place(*picture)) return;
        const PictureInfo& info = sprite->info;
        const Vec2 pixels{float(info.width), float(info.height)};
        const float scale = picture->pixel;
        const Vec2 top = picture->start + sprite->areaAt * scale;
        look.layer = picture->layer;
        look.visible = {info.visibleAt.x / info.size.x, info.visibleAt.y / info.size.y,
                        pixels.x / info.size.x, pixels.y / info.size.y};
        look.stored = {top.x, top.y + pixels.y * scale, pixels.x * scale, -pixels.y * scale};
    }
    if (renderer) renderer->isVisible = true;
    NewBatch(nullptr).mesh = int(meshes.size());
    meshes.push_back(std::move(look));
}

// ---- text ----

void DrawList::AddText(const TextLayout& text, const Matrix& place, Color color) {
    const TextStyle& style = text.Style();
    const float size = text.FontSize();
    if (size <= 0 || color.a <= 0) return;
    const float pixels = size * place.up.Length() * pixelsPerUnit;
    const Color fade{1, 1, 1, style.color.a}; // outline and shadow go with their letters
    auto draw = [&](bool outlined, Vec2 shift, const Color* tint) {
        for (const TextLayout::Letter& letter : text.Letters()) {
            const Glyph* glyph = Font::Find(letter.code, letter.bold, pixels, outlined ? style.outline : 0);
            if (!glyph || !glyph->picture) continue;
            const Color all = (tint ? *tint * fade : letter.color) * color;
            const Vec2 at = letter.at + shift + glyph->at * size;
            const Vec3 corner = place * Vec3(at);
            const Vec3 along = place.right * (glyph->size.x * size),
                       upwards = place.up * (glyph->size.y * size);
            const float width = float(glyph->picture->width), height = float(glyph->picture->height);
            Corner corners[4]{{corner, {0, height}, all},
                              {corner + along, {width, height}, all},
                              {corner + along + upwards, {width, 0}, all},
                              {corner + upwards, {0, 0}, all}};
            Emit(glyph->picture.get(), corners, 4);
        }
    };
    if (style.shadow != Vec2()) draw(style.outline > 0, style.shadow * size, &style.shadowColor);
    if (style.outline > 0) draw(true, {}, &style.outlineColor);
    draw(false, {}, nullptr);
}

} // namespace Engine
