#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/input/Pointer.h"
#include "engine/physics/Collider.h"

namespace ColorsInOrder {

/// A tile of the grid.
class Puzzle : public Component, public Engine::IPointerDown {
public:
    Event<Puzzle&> tapOn;
    bool inMovement = false; ///< in a swap
    bool canMove = false;    ///< false while the solved picture is shown

    void Initialize(int number, int row, Color color);
    /// Its place in the solved picture, from 1 at the top left.
    int Index() const { return index; }
    /// The row in which it was made, from 0 at the bottom.
    int Line() const { return line; }

    bool IsStatic() const { return isStatic; }
    void SetStatic(bool on);

    void Recoloring(Color color) { spriteRenderer->color = color; }
    void EnableCollider(bool on) { coll->SetEnabled(on); }
    void ShowShine(bool on) { spriteShine->SetActive(on); }
    /// Over the tiles that rest.
    void UpOrder() { group->SetOrder(startOrder + 1); }
    void BackOrder() { group->SetOrder(startOrder); }

    void OnPointerDown(Engine::PointerEvent&) override;
    void OnTapAction();

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
    Ref<Engine::SortingGroup> group; ///< keeps the signs with their tile
    Ref<Object> spriteShine, staticSign;
    Ref<Object> freeSign; ///< shown while it is not fixed
    Ref<Engine::Collider> coll;
    FIELDS(spriteRenderer, group, spriteShine, staticSign, freeSign, coll)

    int line = 0, index = 0, startOrder = 0;
    bool isStatic = false;
};

} // namespace ColorsInOrder
