#pragma once

#include "foundation/widgets/PanelMover.h"

namespace FreePainting {

/// Slides sizes and colours in for painting, or else the stickers.
class UIController : public Component {
public:
    /// 0 sizes, 1 colours, 2 stickers; any other does nothing.
    void ShowPanel(int index);
    void HideAllPanels();
    void ShowPaintingMechanics();
    void ShowStickersMechanics();

    FIELDS(sizePanel, colorPanel, stickersPanel)

private:
    std::array<Ref<PanelMover>, 3> Panels() const { return {sizePanel, colorPanel, stickersPanel}; }

    Ref<PanelMover> sizePanel, colorPanel, stickersPanel;
};

} // namespace FreePainting
