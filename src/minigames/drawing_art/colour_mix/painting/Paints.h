#pragma once

#include "foundation/world/Stroke.h"
#include "minigames/drawing_art/colour_mix/painting/Brush.h"

namespace ColorMix::Painting {

/// A way in which strokes leave their marks.
class IPaintProcess {
public:
    virtual ~IPaintProcess() = default;
    /// The marks go below `parent`.
    virtual void Init(Ref<Transform> parent, Ref<IInstrumentController> instrument) = 0;
    virtual void StartProcess() = 0;
    /// Once in each physics step of a stroke.
    virtual void Process() = 0;
    /// Calls `save` when so many marks have come together that they should become one picture.
    virtual void FinishProcess(const Callback<>& save) = 0;
    virtual void SetColor(Color color) = 0;
};

/// Lays one dab on the other, along the way of a brush that is held.
class Paints : public IPaintProcess {
public:
    void Init(Ref<Transform> parent, Ref<IInstrumentController> instrument) override;
    void StartProcess() override;
    void Process() override;
    void FinishProcess(const Callback<>& save) override;
    void SetColor(Color to) override { color = to; }

private:
    Ref<Transform> drawHolderParent;
    Ref<Object> drawHolder; ///< of the dabs since the last save
    Ref<Object> sprayTemplate;
    Ref<IInstrumentController> instrumentController;
    Ref<Transform> paintingPoint;
    Stroke stroke;
    Color color;
    int counter = 0; ///< dabs since it last asked for a save
    int order = 0;   ///< of the last dab
    bool startActionOn = false;
};

} // namespace ColorMix::Painting
