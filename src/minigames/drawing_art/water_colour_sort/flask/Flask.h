#pragma once

#include "engine/input/Pointer.h"
#include "engine/physics/Collider.h"
#include "engine/tween/Tween.h"
#include "minigames/drawing_art/water_colour_sort/flask/FlaskAnimator.h"
#include "minigames/drawing_art/water_colour_sort/flask/FlaskView.h"

namespace Game::DrawClub::WaterColorSort {

/// A flask that can be tapped, lifted and put down. While it is lifted its glass follows a finger that drags
/// it.
class Flask : public Component,
              public Engine::IPointerClick,
              public Engine::IBeginDrag,
              public Engine::IDrag,
              public Engine::IEndDrag {
public:
    Ref<FlaskModel> model;
    Ref<FlaskView> view;
    Ref<FlaskAnimator> flaskAnimator;
    Event<Flask&> onClick;
    Event<Flask&> onGrabbed;      ///< a drag begins, and it isn't lifted yet
    Event<Flask&, float> onLetGo; ///< a drag ends, with the glass at this x

    void SetColorsData(Ref<ColorsData> data) { view->Initialize(std::move(data)); }
    void Initialize(const Liquids& liquids) { model->Initialize(liquids); }

    /// Where it is now becomes its place.
    void SavePositions();
    /// Where it stands while it is not lifted.
    Vec3 Place() const { return hiddenPosition; }
    void MarkAsSelected();
    void MarkAsNotSelected() { GoTo(hiddenPosition, notSelectedSortingOrder); }
    void GlideTo(Vec3 position);

    bool IsInteractable() const { return boxCollider->IsEnabled(); }
    void SetInteractable(bool on) { boxCollider->SetEnabled(on); }
    void OnPointerClick(Engine::PointerEvent& event) override { onClick.Raise(*this); }
    void OnBeginDrag(Engine::PointerEvent& event) override;
    void OnDrag(Engine::PointerEvent& event) override;
    void OnEndDrag(Engine::PointerEvent& event) override;

private:
    void GoTo(Vec3 position, int sortingOrder);
    void SettleGlass();

    Ref<Engine::Collider> boxCollider;
    Ref<Engine::SortingGroup> sortingGroup;
    Ref<Transform> glass; ///< all of it but the streams
    Ref<Object> coaster;  ///< stays at its place
    int selectedSortingOrder = 1, notSelectedSortingOrder = 0;
    Vec3 selectedPosition, hiddenPosition;
    FIELDS(model, view, flaskAnimator, boxCollider, sortingGroup, glass, coaster, selectedSortingOrder,
           notSelectedSortingOrder)

    bool isLifted = false;
    Engine::Tween settling;
};

} // namespace Game::DrawClub::WaterColorSort
