#include "metagame/tutorials/ButtonLock.h"

#include "engine/input/Pointer.h"

namespace Game::Tutorial {

static bool AnswersFingers(const Component* part) {
    return dynamic_cast<const Engine::IPointerClick*>(part) || dynamic_cast<const Engine::IBeginDrag*>(part);
}

void ButtonLock::Lock(const Object& root) {
    for (const auto& part : root.GetAllBelow<Component>(true)) {
        if (!part->IsEnabled() || !AnswersFingers(part.Get())) continue;
        part->SetEnabled(false);
        locked.push_back(part);
    }
}

void ButtonLock::Unlock(const Object& thing) {
    const auto isOnIt = [&](const Ref<Component>& part) { return part && part->object == &thing; };
    for (const auto& part : locked)
        if (isOnIt(part)) part->SetEnabled(true);
    std::erase_if(locked, isOnIt);
}

void ButtonLock::UnlockAll() {
    for (const auto& part : std::exchange(locked, {}))
        if (part) part->SetEnabled(true);
}

} // namespace Game::Tutorial
