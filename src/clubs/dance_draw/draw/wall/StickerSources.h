#pragma once

#include "clubs/dance_draw/draw/wall/Holders.h"
#include "engine/draw/Sprite.h"

namespace Location::DrawClub {

/// Hangs each saved poster on the wall when the club opens. One that is damaged is left out.
class StickersGenerator : public Component {
public:
    void GenerateStickers();
    /// Of the pixels that are not clear; of equally common ones the first, by columns from the lower left.
    /// White when there are none.
    static Color GetMostCommonColor(const Engine::Sprite& sprite);

protected:
    void OnCreated() override { GenerateStickers(); }

private:
    /// For posters, the oldest first. They are at random, but far apart, so that each poster is seen; the
    /// newest one's is in the right half of the wall, beside the entrance to its game.
    std::vector<Vec3> ScatteredPoints(size_t count) const;
    void Hang(int id, const std::string& saved, Vec3 point);

    Ref<Object> stickerControllerPrefab;
    Ref<WallHolderTaker> wallHolder;
    FIELDS(stickerControllerPrefab, wallHolder)
};

/// Beside scissors: the stickers that dolls cut with them.
class StickersCreator : public Component {
public:
    /// One of its templates appears there, and flies onto the wall.
    void CreateSticker(Vec3 startPosition);

private:
    Ref<WallHolderTaker> wallHolder;
    std::vector<Ref<Object>> stickersPrefabs;
    float speedMovement = 0.5f; ///< s for each unit of the way
    FIELDS(wallHolder, stickersPrefabs, speedMovement)
};

} // namespace Location::DrawClub
