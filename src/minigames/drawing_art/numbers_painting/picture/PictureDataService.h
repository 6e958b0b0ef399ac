#pragma once

#include "engine/draw/Sprite.h"

namespace Game::DrawClub::NumbersPainting {

/// What is saved of each picture. Who saves flushes the store afterwards.
class PictureDataService {
public:
    static bool IsContainData(int id);
    static void DeleteData(int id);

    /// The names of the coloured regions, in the order in which they were coloured.
    static void SavePaintedLayers(int id, const std::vector<std::string>& names);
    static std::vector<std::string> GetPaintedLayers(int id);
    /// Keeps the saved names under another key, with a warning.
    static void KeepDamagedLayers(int id);

    static void SaveCompletedState(int id, bool isCompleted);
    static bool GetCompletedState(int id);

    static void SaveImage(int id, const Engine::Texture& texture);
    /// None without a snapshot; a damaged one is put aside, with a warning.
    static Ref<Engine::Sprite> GetSprite(int id);

    static void SaveGuid(int id, const std::string& guid);
    static std::string GetGuid(int id);
};

} // namespace Game::DrawClub::NumbersPainting
