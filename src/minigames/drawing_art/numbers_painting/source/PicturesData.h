#pragma once

#include "minigames/drawing_art/numbers_painting/Core.h"

namespace Game::DrawClub::NumbersPainting {

/// An identifier for each picture.
class PicturesData : public SettingsAsset {
public:
    struct Data {
        int ID = 0;
        std::string Guid;
        FIELDS(ID, Guid)
    };

    int Count() const { return int(data.size()); }
    const std::vector<Data>& PicturesDataEnumerable() const { return data; }
    /// The first with that id, or none.
    const Data* GetDataById(int id) const;
    /// Empty for an id that is not listed.
    std::string GetGuid(int id) const;

    FIELDS(data)

private:
    std::vector<Data> data;
};

/// Marks a picture with its identifier.
class PictureGuidListener : public Component {
public:
    std::string Identifier;
    FIELDS(Identifier)
};

/// No picture is kept under an identifier, so it answers at once with none.
class KeyedPuzzleProvider : public IPuzzleProvider {
public:
    void GetPuzzle(int id, Callback<Ref<Puzzle>> onLoaded) override;
};

} // namespace Game::DrawClub::NumbersPainting
