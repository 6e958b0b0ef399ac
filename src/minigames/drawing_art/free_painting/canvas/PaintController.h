#pragma once

#include "engine/draw/Particles.h"
#include "engine/physics/Collider.h"
#include "foundation/widgets/OneWish.h"
#include "minigames/drawing_art/free_painting/strokes/PaintingInstrumentBase.h"

namespace FreePainting {

/// Lays each new thing over all older ones.
class SortingOrderController : public Component {
public:
    static inline Ref<SortingOrderController> instance;

    int GetAndIncrementLayer();

    FIELDS(currentLayer)

protected:
    void OnCreated() override { instance = this; }

private:
    int currentLayer = 0;
};

/// Begins a stroke for each finger that comes down on the paper, and keeps all strokes and stickers in their
/// order.
class PaintController : public Component {
public:
    static inline Ref<PaintController> instance;
    int countStickers = 0; ///< placed and not undone

    /// With the chosen tool, colour and size; nothing beside the paper.
    void StartDraw(float x, float y, int touchNumber);
    /// Those who already draw go on with a stroke from where they came down.
    void TakeOverFingers();
    /// Undone things count too.
    int GetDrawedCount() const { return int(list_UsedInstrumetns.size()); }
    /// All has been undone.
    bool IsEmpty() const;
    void SetEnableDisablePainter(bool enable);
    /// Takes the newest thing away that is still there.
    void UndoLastAction();
    /// For the button: nothing brings back what a second tap would take.
    void Undo() {
        if (undoWish.TakeOfMany()) UndoLastAction();
    }

    Event<> onChanged; ///< something has come, or was taken away

    FIELDS(drawItemHolder, drawingCanvasCollider, paintCamera, drops)

protected:
    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;
    void OnFrame() override;

private:
    void AddItem(Ref<PaintingInstrumentBase> item);
    void Splash(Vec2 point);

    std::vector<Ref<PaintingInstrumentBase>> list_UsedInstrumetns;
    Ref<Object> drawItemHolder;
    Ref<Engine::Collider> drawingCanvasCollider;
    Ref<Engine::Camera> paintCamera, targetCamera;
    Ref<Engine::Particles> drops; ///< of the chosen colour, around a finger that comes down; may be none
    Game::Scripts::Components::OneWish undoWish;
    bool isPainterEnabled = false;
};

} // namespace FreePainting
