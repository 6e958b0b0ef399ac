#include "metagame/tutorials/ButtonLock.h"

#include "engine/ui/Control.h"

namespace Game::Tutorial {

static bool AnswersFingers(const Component* part) {
    return dynamic_cast<const Engine::IPointerClick*>(part) || dynamic_cast<const Engine::IBeginDrag*>(part);
}

static void Switch(Component& part, bool on) {
    if (auto* button = dynamic_cast<Engine::Control*>(&part)) return button->SetInteractable(on);
    part.SetEnabled(on);
}

void ButtonLock::Lock(const Object& root) {
    for (const auto& part : root.GetAllBelow<Component>(true)) {
        if (!part->IsEnabled() || !AnswersFingers(part.Get())) continue;
        Switch(*part, false);
        locked.push_back(part);
    }
}

void ButtonLock::Unlock(const Object& thing) {
    const auto isOnIt = [&](const Ref<Component>& part) { return part && part->object == &thing; };
    for (const auto& part : locked)
        if (isOnIt(part)) Switch(*part, true);
    std::erase_if(locked, isOnIt);
}

void ButtonLock::UnlockAll() {
    for (const auto& part : std::exchange(locked, {}))
        if (part) Switch(*part, true);
}

} // namespace Game::Tutorial
