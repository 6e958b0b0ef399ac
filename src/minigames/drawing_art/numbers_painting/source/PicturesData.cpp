/*
 * Looks pictures up by id in a list, from the front.
 */
#include "minigames/drawing_art/numbers_painting/source/PicturesData.h"

#include "minigames/drawing_art/numbers_painting/picture/Puzzle.h"

namespace Game::DrawClub::NumbersPainting {

SETTINGS(PicturesData, SettingsAsset)
COMPONENT(PictureGuidListener, Component)

const PicturesData::Data* PicturesData::GetDataById(int id) const {
    // The pointer leads into the list itself, so it holds only until the list changes.
    const auto found = std::ranges::find(data, id, &Data::ID);
    return found != data.end() ? &*found : nullptr;
}

std::string PicturesData::GetGuid(int id) const {
    const Data* data = GetDataById(id);
    return data ? data->Guid : "";
}

// The callback runs before this returns, so a caller must have its own state ready by then.
void KeyedPuzzleProvider::GetPuzzle(int, Callback<Ref<Puzzle>> onLoaded) { onLoaded(nullptr); }

} // namespace Game::DrawClub::NumbersPainting
