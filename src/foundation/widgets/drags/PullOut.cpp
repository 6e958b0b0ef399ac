#include "foundation/widgets/drags/PullOut.h"

namespace Game::Scripts::Components {

COMPONENT(PullOut, Component)

void PullOut::OnDrag(Engine::PointerEvent& event) {
    const Object& shelf = *object->Parent();
    const bool isOnShelf = event.over && (event.over.Get() == &shelf || event.over->IsBelow(shelf));
    if (finger || isOnShelf) return;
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
