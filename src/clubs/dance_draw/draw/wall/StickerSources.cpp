#include "clubs/dance_draw/draw/wall/StickerSources.h"

#include "clubs/dance_draw/draw/wall/Sticker.h"
#include "engine/device/Encoding.h"
#include "engine/draw/Pictures.h"
#include "engine/home/Memory.h"
#include "foundation/pictures/PostersHolder.h"

#include <bit>
#include <unordered_map>

namespace Location::DrawClub {

using Engine::Texture;
using ::Poster::Game::Scripts::Game::Poster::PostersHolder;

COMPONENT(StickersGenerator, Component)
COMPONENT(StickersCreator, Component)

constexpr float posterScale = 0.7f;
constexpr float longestSide = 3.2f; // units before scaling: more would overhang the wall
constexpr int triedPoints = 100;    // for each poster; with 30 a few of ten are hidden by others

void StickersGenerator::GenerateStickers() {
    const Engine::Memory::Reuse reuse; // each saved picture passes through several hands
    auto posters = std::move(PostersHolder::Posters().Posters);
    PostersHolder::UnloadPostersFromMemory();
    const std::vector<Vec3> points = ScatteredPoints(posters.size());
    for (size_t i = 0; i < posters.size(); ++i)
        Engine::Guarded(this, "a poster", [&] { // each text makes room for the next picture
            Hang(posters[i].ID, std::exchange(posters[i].Base64, {}), points[i]);
        });
}

std::vector<Vec3> StickersGenerator::ScatteredPoints(size_t count) const {
    Vec3 newest = wallHolder->RandomPointInBounds();
    newest.x = std::abs(newest.x);
    std::vector<Vec3> points{newest}, tried(triedPoints);
    const auto room = [&](Vec3 point) {
        float nearest = std::numeric_limits<float>::max();
        for (const Vec3 other : points) nearest = std::min(nearest, Distance(point, other));
        return nearest;
    };
    while (points.size() < count) {
        for (Vec3& point : tried) point = wallHolder->RandomPointInBounds();
        points.push_back(*std::ranges::max_element(tried, {}, room));
    }
    std::ranges::rotate(points, points.begin() + 1);
    return points;
}

void StickersGenerator::Hang(int id, const std::string& saved, Vec3 point) {
    // A wall full of them would take long to decode, so that waits until somebody comes near.
    const auto picture = Engine::Pictures::FromImage(Engine::FromBase64(saved).value_or(""), longestSide);
    if (!picture) return Log::Warning(Text("the saved poster ", id, " is no picture; left out"));
    const auto sticker = Engine::Copy(*stickerControllerPrefab)->Get<StickerController>();
    wallHolder->SetActivity(*sticker->Get<StickerActivity>());
    sticker->transform->SetLocalPosition(point);
    sticker->transform->SetScale({posterScale, posterScale, 1});
    sticker->SetStickerRenderer(picture);
    sticker->ID = id;
}

Color StickersGenerator::GetMostCommonColor(const Engine::Sprite& sprite) {
    struct Tally {
        int count, x, y; // where it was met first
    };
    const Ref<Texture> texture = sprite.GetTexture() ? sprite.GetTexture() : sprite.CopyTexture();
    const auto& pixels = texture->Pixels();
    std::vector<Tally> tallies;
    std::unordered_map<uint32_t, size_t> tallyOfColor;
    for (int x = 0; x < texture->Width(); ++x)
        for (int y = 0; y < texture->Height(); ++y) {
            const Texture::Pixel pixel = pixels[size_t(y * texture->Width() + x)];
            if (pixel.a == 0) continue;
            const auto [entry, isNew] =
                tallyOfColor.try_emplace(std::bit_cast<uint32_t>(pixel), tallies.size());
            if (isNew) tallies.push_back({0, x, y});
            ++tallies[entry->second].count;
        }
    if (tallies.empty()) return {1, 1, 1, 1};
    const Tally& most = *std::ranges::max_element(tallies, {}, &Tally::count);
    return texture->Get(most.x, most.y);
}

void StickersCreator::CreateSticker(Vec3 startPosition) {
    if (stickersPrefabs.empty()) return;
    const Object& prefab = *stickersPrefabs[size_t(Random::Int(0, int(stickersPrefabs.size())))];
    const auto sticker = Engine::CopyAt(prefab, startPosition, nullptr)->Get<StickerActivity>();
    const Vec3 point = wallHolder->RandomPointInWorldBounds();
    sticker->FlyTo(*wallHolder, point, Distance(startPosition, point) * speedMovement);
}

} // namespace Location::DrawClub
