#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "minigames/drawing_art/colour_mix/colours/ColorsItem.h"

namespace ColorMix {

/// One task: a colour to reach, and the paints from which it can be mixed.
class ColorVariantData : public SettingsAsset {
public:
    Ref<Engine::Sprite> image; ///< has a hole, through which the target is seen
    Color target;
    std::vector<Color> variantsColors; ///< at least as many as there are bottles

    FIELDS(image, target, variantsColors)
};

/// Chooses a game's task, shows it and fills the bottles.
class ColorVariantsGenerator : public Component {
public:
    using Bottles = std::vector<Ref<ColorsItem>>;

    Event<const Bottles&, Color> colorVariantsGenerated; ///< with the target

    void LoadAllVariants() { variantsDatas = Resources::LoadAll<ColorVariantData>(path); }
    void GenerateColorVariants();
    void Regenerate() { GenerateColorVariants(); }

    void OnCreated() override { LoadAllVariants(); }

private:
    std::vector<Ref<ColorVariantData>> variantsDatas;

    std::string path = "ColorsVariantsData";
    Ref<Engine::SpriteRenderer> imageComparedItem;
    std::vector<Ref<Engine::SpriteRenderer>> colorsComparedItem; ///< take the target's colour
    Bottles paitBottlesList;
    FIELDS(path, imageComparedItem, colorsComparedItem, paitBottlesList)
};

} // namespace ColorMix
