/*
 * Draws one task at random, deals its paints to the bottles in shuffled order, colours the
 * comparison picture and then announces the task. The event comes last because MixGuide reads the
 * bottles' colours when it hears of it.
 */
#include "minigames/drawing_art/colour_mix/colours/ColorVariantsGenerator.h"

#include "foundation/patterns/EnumerableExtensions.h"
#include "framework/Utils.h"

namespace ColorMix {

SETTINGS(ColorVariantData, SettingsAsset)
COMPONENT(ColorVariantsGenerator, Component, Regenerate)

void ColorVariantsGenerator::GenerateColorVariants() {
    const auto variant = EnumerableExtensions::GetRandomElement(variantsDatas);
    const auto colors = KOZ::Utils::Shuffle(variant->variantsColors);
    // Paints beyond the number of bottles are left out, and the shuffle decides which.
    for (size_t i = 0; i < paitBottlesList.size(); ++i) paitBottlesList[i]->SetColor(colors.at(i));

    imageComparedItem->sprite = variant->image;
    for (const auto& item : colorsComparedItem) item->color = variant->target;
    colorVariantsGenerated.Raise(paitBottlesList, variant->target);
}

} // namespace ColorMix
