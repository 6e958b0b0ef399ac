#pragma once

#include "engine/input/Pointer.h"
#include "engine/physics/Collider.h"
#include "engine/tween/Tween.h"
#include "foundation/widgets/OneWish.h"
#include "minigames/drawing_art/water_colour_sort/flask/FlaskAnimator.h"
#include "minigames/drawing_art/water_colour_sort/flask/FlaskView.h"

namespace Game::DrawClub::WaterColorSort {

/// A flask that can be tapped, lifted and put down.
class Flask : public Component, public Engine::IPointerClick, public Engine::IPointerUp {
public:
    Ref<FlaskModel> model;
    Ref<FlaskView> view;
    Ref<FlaskAnimator> flaskAnimator;
    Event<Flask&> onClick;
    Scripts::Components::OneWish wish{0.5}; ///< for who answers its clicks
    Event<> onDragged;                      ///< pressed, and let go elsewhere

    void SetColorsData(Ref<ColorsData> data) { view->Initialize(std::move(data)); }
    void Initialize(const Liquids& liquids) { model->Initialize(liquids); }

    /// Where it is now becomes its place.
    void SavePositions();
    /// Where it stands while it is not lifted.
    Vec3 Place() const { return hiddenPosition; }
    void MarkAsSelected() { GoTo(selectedPosition, selectedSortingOrder); }
    void MarkAsNotSelected() { GoTo(hiddenPosition, notSelectedSortingOrder); }
    void GlideTo(Vec3 position);
    bool IsGliding() const { return glide.IsActive(); }

    void SetInteractable(bool on) { boxCollider->SetEnabled(on); }
    void OnPointerClick(Engine::PointerEvent& event) override { onClick.Raise(*this); }
    void OnPointerUp(Engine::PointerEvent& event) override {
        if (event.over != object) onDragged.Raise();
    }

private:
    void GoTo(Vec3 position, int sortingOrder);

    Ref<Engine::Collider> boxCollider;
    Ref<Engine::SortingGroup> sortingGroup;
    Ref<Object> coaster; ///< stays at its place
    int selectedSortingOrder = 1, notSelectedSortingOrder = 0;
    Vec3 selectedPosition, hiddenPosition;
    Engine::Tween glide;
    FIELDS(model, view, flaskAnimator, boxCollider, sortingGroup, coaster, selectedSortingOrder,
           notSelectedSortingOrder)
};

} // namespace Game::DrawClub::WaterColorSort
