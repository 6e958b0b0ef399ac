#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/input/Pointer.h"
#include "engine/physics/Collider.h"

namespace ColorsInOrder {

/// A tile of the grid.
class Puzzle : public Component, public Engine::IPointerDown, public Engine::IPointerUp {
public:
    Event<Puzzle&> tapOn;
    Event<> tapInVain;             ///< it is fixed, or picked already
    Event<Puzzle&> letGoElsewhere; ///< that was no tap, so it is not to stay picked
    bool inMovement = false;       ///< in a swap
    bool canMove = false;          ///< false while the solved picture is shown

    void Initialize(int number, int row, Color color);
    /// Its place in the solved picture, from 1 at the top left.
    int Index() const { return index; }
    /// The row in which it was made, from 0 at the bottom.
    int Line() const { return line; }

    bool IsStatic() const { return isStatic; }
    void SetStatic(bool on);
    /// Whether it stands where it belongs: then it laughs.
    void SetHome(bool on);
    /// It has just come home.
    void Rejoice() { onHome.Raise(); }

    void Recoloring(Color color) { spriteRenderer->color = color; }
    void EnableCollider(bool on) { coll->SetEnabled(on); }
    void ShowShine(bool on) { spriteShine->SetActive(on); }
    /// It shines, and waits for another one.
    bool IsPicked() const { return spriteShine->IsActive(); }
    /// Over the tiles that rest.
    void UpOrder() { group->SetOrder(startOrder + 1); }
    void BackOrder() { group->SetOrder(startOrder); }

    void OnPointerDown(Engine::PointerEvent&) override;
    void OnPointerUp(Engine::PointerEvent& event) override;
    void OnTapAction();

private:
    void ShowSigns();

    Ref<Engine::SpriteRenderer> spriteRenderer;
    Ref<Engine::SortingGroup> group; ///< keeps the signs with their tile
    Ref<Object> spriteShine, staticSign;
    Ref<Object> freeSign, homeSign; ///< of one that is not fixed: while it is astray, and at home
    Ref<Engine::Collider> coll;
    Event<> onHome;
    FIELDS(spriteRenderer, group, spriteShine, staticSign, freeSign, homeSign, coll, onHome)

    int line = 0, index = 0, startOrder = 0;
    Vec2 pressedAt; ///< its place then: its row may drop under the finger
    bool isStatic = false, isHome = true;
};

} // namespace ColorsInOrder
