#pragma once

#include "engine/physics/Colliders.h"
#include "foundation/pictures/SheetSprite.h"
#include "foundation/widgets/drags/DragNDrop2D.h"
#include "foundation/widgets/drags/MultiTouchController.h"

namespace Game::Poster {

/// A picture on the poster. One finger moves it. Two fingers scale and turn it, on it or anywhere.
class MultiTouchElement : public Component {
public:
    Event<MultiTouchElement&> OnRemoveElement; ///< it was dropped far from the poster
    bool stands = false;                       ///< on the ground; else it hangs or flies

    void Construct(Ref<Additions::Utils::MultiTouchController> to) { multiTouchController = std::move(to); }
    void SetSprite(const Ref<Engine::Sprite>& sprite);
    /// The poster: from now on it goes where that goes, and ends where its paper ends.
    void SetTarget(Object& poster, Ref<Engine::SpriteRenderer> paper);
    /// Only then it is highlighted and can be changed.
    void Interactable(bool on);
    /// For good, also for two fingers elsewhere.
    void Fix();
    /// The upright rectangle around what is seen of it, in the world.
    Rect Area() const;
    void SetLayer(int order) { sortingGroup->SetOrder(order); }
    /// 1 in the middle of the poster, and down to 0 where a drop removes it.
    float GetDistance() const;

    void OnFrame() override { FollowFingers(); }
    void OnPhysicsStep() override;

protected:
    void OnCreated() override;

private:
    /// Over everything, and seen whole.
    void Lift();
    void Lay();
    /// What lies beside the paper would be lost.
    void ComeOntoPaper();
    void GiveToTwoFingers();
    void BeginDrag();
    void FinishDrag();
    void FollowFingers();

    Ref<Additions::DragNDrop::DragNDrop2D> dragNDrop2D;
    Ref<Engine::BoxCollider> boxCollider;
    Ref<Engine::SortingGroup> sortingGroup;
    Ref<SheetSprite> mainSprite;
    Ref<SheetSprite> mask; ///< the highlight; it fades as the element is dragged away
    Ref<Additions::Utils::MultiTouchController> multiTouchController;
    Ref<Object> target;
    Ref<Engine::SpriteRenderer> paper;
    bool onDrag = false;
    FIELDS(dragNDrop2D, boxCollider, sortingGroup, mainSprite, mask, stands, OnRemoveElement)
};

} // namespace Game::Poster
