#pragma once

#include "engine/input/Pointer.h"

namespace Game::Scripts::Components {

/// Lets a finger drag things out of a shelf. It stands on one of the shelf's elements, beside what makes the
/// thing for a tap; the shelf is the object above.
class PullOut : public Component, public Engine::IBeginDrag, public Engine::IDrag, public Engine::IEndDrag {
public:
    bool atOnce = false; ///< the first movement pulls; else the finger must have left the shelf
    Event<> onPulled;    ///< make the thing, and let it follow `Finger`
    Event<> onLetGo;     ///< after that, it has left the screen

    /// The one that has pulled something out and still holds it.
    std::optional<int> Finger() const { return finger; }

    void OnBeginDrag(Engine::PointerEvent& event) override;
    void OnDrag(Engine::PointerEvent& event) override;
    void OnEndDrag(Engine::PointerEvent& event) override;

    FIELDS(atOnce, onPulled, onLetGo)

protected:
    void OnHidden() override { LetGo(); }

private:
    void Pull(Engine::PointerEvent& event);
    void LetGo();

    std::optional<int> finger;
};

} // namespace Game::Scripts::Components
