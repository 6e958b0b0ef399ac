#include "engine/objects/Class.h"

namespace FreePainting {
COMPONENT_LIST(RegisterCanvas, MainPaintSceneController, PaintController, SortingOrderController, DrawArea,
               PaperSize)
COMPONENT_LIST(RegisterStrokes, TouchHolder, SheetLine, PaintingInstrumentBase, PaintingLine,
               PaintingTiledLine, PaintingSpray)
COMPONENT_LIST(RegisterChoice, UsableItem, ColorUsableItem, SizeUsableItem, PaintingInstrumentCreator,
               InstrumentController, ColorController, SizeController, UIController, ButtonBase,
               ButtonDecorTypeSelect)
COMPONENT_LIST(RegisterStickers, UIStickerController, StickersController, StickerController,
               StickerTouchController)
} // namespace FreePainting

void RegisterMinigamesDrawingArtFreePainting() {
    FreePainting::RegisterCanvas();
    FreePainting::RegisterStrokes();
    FreePainting::RegisterChoice();
    FreePainting::RegisterStickers();
}
