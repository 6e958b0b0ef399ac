#pragma once

#include "engine/ui/Image.h"
#include "foundation/widgets/drags/DragObjectController.h"

namespace ColorMix {

constexpr std::string_view brushTag = "Player"; ///< by which bottles and paper know the brush's trigger

/// Something to paint with.
class IInstrumentController {
public:
    virtual ~IInstrumentController() = default;
    /// A finger holds it.
    virtual bool IsMovementStarted() const = 0;
    /// Its tip.
    virtual Ref<Transform> GetPaintingPoint() const = 0;
};

/// Lets a finger carry the brush.
class BrushMover : public DragObjectController {
public:
    static inline Event<> stopDrag; ///< it is back in its place

protected:
    void OnBeginDragAction() override;
    void CompleteMoveBack() override;
};

/// The brush's hair. It has a trigger of its own, since the mover's collider is off during a drag.
class BrushColorController : public Component, public IInstrumentController {
public:
    bool IsMovementStarted() const override { return brushMover->InMove; }
    Ref<Transform> GetPaintingPoint() const override { return paintingPoint; }
    void SetColor(Color color) { brushColorImage->color = color; }

private:
    Ref<BrushMover> brushMover;
    Ref<Engine::Image> brushColorImage;
    Ref<Transform> paintingPoint;
    FIELDS(brushMover, brushColorImage, paintingPoint)
};

} // namespace ColorMix
