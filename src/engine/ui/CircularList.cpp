#include "engine/ui/CircularList.h"

#include "engine/input/Fingers.h"

namespace Engine {

COMPONENT(CircularListBank, Component)
COMPONENT(CircularListBox, Component)
COMPONENT(CircularList, Component, Turn)

constexpr float settleTime = 0.09f;    // s in which about two thirds of the way that is left are made
constexpr float shortestSwipe = 0.15f; // of a box: so short a push still brings the next one
constexpr float atRest = 0.001f;       // of a box
constexpr float notch = 0.5f;          // browsers may tell no more of a mouse's; a touchpad tells much less

static int Wrap(int value, int count) { return (value % count + count) % count; }

void CircularList::OnStarted() {
    for (const auto& box : boxes) box->OnBack();
    Arrange();
}

void CircularList::OnPointerClick(PointerEvent& event) {
    const Ref<CircularListBox> box = event.over ? event.over->GetAbove<CircularListBox>() : nullptr;
    if (box && box->step && IsAtRest()) goal = *box->step;
}

void CircularList::OnBeginDrag(PointerEvent& event) {
    if (finger && Fingers::Holds(*finger)) return;
    finger = event.finger;
    grabbedAt = position;
}

void CircularList::OnDrag(PointerEvent& event) {
    if (finger != event.finger) return;
    if (Fingers::HasPulled(*finger)) event.mayClick = false;
    const Rectangle& area = *Rectangle::Of(*object);
    const float way = area.ScreenToLocal(event.position).x - area.ScreenToLocal(event.pressPosition).x;
    position = grabbedAt - way / spacing;
}

void CircularList::OnEndDrag(PointerEvent& event) {
    if (finger != event.finger) return;
    finger.reset();
    if (event.mayClick) return; // it was a tap
    const float way = position - grabbedAt;
    goal = FrontStep();
    if (goal == std::lround(grabbedAt) && std::abs(way) >= shortestSwipe) Turn(way > 0 ? 1 : -1);
}

void CircularList::OnScroll(PointerEvent& event) {
    if (wheel * event.wheel < 0) wheel = 0; // back again
    wheel += event.wheel;
    if (std::abs(wheel) < notch) return;
    Turn(wheel < 0 ? 1 : -1);
    wheel = 0;
}

void CircularList::OnFrame() {
    if (!finger) {
        const float left = (float(goal) - position) * std::exp(-Time::Delta() / settleTime);
        position = float(goal) - (std::abs(left) < atRest ? 0 : left);
    }
    Arrange();
}

void CircularList::Arrange() {
    const int count = int(boxes.size());
    if (!bank || bank->Length() == 0 || count == 0) return;
    const int first = int(std::lround(position - float(count - 1) / 2));
    for (int step = first; step < first + count; ++step) Place(*boxes[size_t(Wrap(step, count))], step);

    CircularListBox& front = *boxes[size_t(Wrap(FrontStep(), count))];
    if (front.isFront) return;
    const auto former = std::ranges::find_if(boxes, [](const auto& box) { return box->isFront; });
    const bool isChange = former != boxes.end();
    if (isChange) (*former)->OnBack();
    front.OnFront();
    if (isChange) onFrontChanged.Raise();
}

void CircularList::Place(CircularListBox& box, int step) {
    if (std::exchange(box.step, step) != step) box.UpdateContent(bank->Content(Wrap(step, bank->Length())));
    const float out = float(step) - position;
    const float lost = shrink * std::abs(out);
    // In the last half step it dwindles to nothing, so that nobody sees it change ends.
    const float vanishing = std::clamp(float(boxes.size()) - 2 * std::abs(out), 0.f, 1.f);
    const float size = std::max(0.f, 1 - lost) * vanishing;
    box.transform->SetLocalPosition({spacing * out * (1 - lost / 2), 0}); // smaller boxes stand closer
    box.transform->SetScale({size, size, 1});
}

} // namespace Engine
