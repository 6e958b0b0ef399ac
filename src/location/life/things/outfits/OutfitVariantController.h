#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "location/life/things/outfits/OutfitVariant.h"

namespace Location {

/// Where a mannequin shows one kind of thing.
struct MannequinSkinItem {
    ItemType type{};
    Ref<Engine::SpriteRenderer> sprite;
    /// Things differ in height. 1: the picture hangs from its parent by its top; -1: it stands on it; 0: it
    /// stays where it is.
    float edge = 0;

    void Show(const Ref<Engine::Sprite>& picture) const;

    FIELDS(type, sprite, edge)
};

/// A mannequin. It keeps two outfits, because it shows the next one a moment before the doll puts on the one
/// that was dropped on her.
class OutfitVariantController : public Component {
public:
    /// Shows a new outfit, which is also the one to put on.
    void ResetVariantOnMannequin();
    void GenerateRandomOutfit();
    /// Kinds of which the outfit has nothing keep their picture.
    void SetVariantOnMannequin();
    /// What is shown now becomes what the next doll puts on.
    void GetRandomOutfitsForAvatar() { outfitsItemsForAvatar = generatedOutfitsItems; }
    const std::vector<OutfitVariant>& GetVariantForPersonage() const { return outfitsItemsForAvatar; }

    FIELDS(mannequinSkinItems)

protected:
    void OnStarted() override { ResetVariantOnMannequin(); }

private:
    std::vector<MannequinSkinItem> mannequinSkinItems;
    std::vector<OutfitVariant> generatedOutfitsItems, outfitsItemsForAvatar;
};

} // namespace Location
