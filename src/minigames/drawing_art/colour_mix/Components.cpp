/*
 * Registers the components of the colour mixing game through one function. The painting classes
 * have a list of their own inside their nested namespace, where their names need no qualifier.
 */
#include "engine/objects/Class.h"

namespace ColorMix {
namespace Painting {
COMPONENT_LIST(RegisterPainting, PaintProcessController, PaintingCanvasController, CanvasSaverController)
}
COMPONENT_LIST(RegisterColorMix, ColorVariantData, ColorVariantsGenerator, ColorsItem, ColorMixer,
               SubtractiveColorBlend, BrushMover, BrushColorController, SceneInitializer, FinalController,
               ResultCheckerController, CompleteIndicatorController, ColorMixTutorial, MixGuide)
} // namespace ColorMix

void RegisterMinigamesDrawingArtColourMix() {
    ColorMix::RegisterColorMix();
    ColorMix::Painting::RegisterPainting();
}
