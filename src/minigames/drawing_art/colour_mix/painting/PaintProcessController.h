#pragma once

#include "minigames/drawing_art/colour_mix/colours/ColorMixer.h"
#include "minigames/drawing_art/colour_mix/painting/CanvasSaverController.h"
#include "minigames/drawing_art/colour_mix/painting/Paints.h"

namespace ColorMix::Painting {

/// Makes strokes: each lays dabs and blends the brush's colour. The dabs become a part of the paper when the
/// brush is put back, and after long strokes.
class PaintProcessController : public Component {
public:
    Event<> canvasCleaned; ///< there were dabs, and they are in the paper now
    bool canPaint = false; ///< true from its start

    /// 0 begins anew with `Paints`; any other keeps the process.
    virtual void SetProcess(int index);
    void SetInstrument() { instrumentController = brush.Get(); }
    void FinishProcess() { process.reset(); }

    /// Does nothing before the first dip.
    void StartPainting();
    void Painting();
    void FinishPainting();

    void Save();
    /// Takes the dabs away.
    void Clean();
    void Clear() { Clean(); }

    void OnShown() override;
    void OnStarted() override;
    void OnHidden() override { links.Drop(); }

private:
    Ref<IInstrumentController> instrumentController;
    std::unique_ptr<IPaintProcess> process;
    bool paintStarted = false;
    bool canBlending = false; ///< the brush has been dipped
    Connections links;

    Ref<BrushColorController> brush;
    Ref<Transform> linesParent;
    Ref<CanvasSaverController> saverController;
    Ref<ColorMixer> colorMixerProcessor;
    FIELDS(brush, linesParent, saverController, colorMixerProcessor)
};

} // namespace ColorMix::Painting
