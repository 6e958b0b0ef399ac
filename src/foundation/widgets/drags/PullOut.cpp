#include "foundation/widgets/drags/PullOut.h"

namespace Game::Scripts::Components {

COMPONENT(PullOut, Component)

void PullOut::OnBeginDrag(Engine::PointerEvent& event) {
    if (atOnce) Pull(event);
}

void PullOut::OnDrag(Engine::PointerEvent& event) {
    const Object& shelf = *object->Parent();
    const bool isOnShelf = event.over && (event.over.Get() == &shelf || event.over->IsBelow(shelf));
    if (!isOnShelf) Pull(event);
}

void PullOut::Pull(Engine::PointerEvent& event) {
    if (finger) return;
    finger = event.finger;
    event.mayClick = false; // also if it comes back to the element
    onPulled.Raise();
}

void PullOut::OnEndDrag(Engine::PointerEvent& event) {
    if (finger == event.finger) LetGo();
}

void PullOut::LetGo() {
    if (std::exchange(finger, std::nullopt)) onLetGo.Raise();
}

} // namespace Game::Scripts::Components
