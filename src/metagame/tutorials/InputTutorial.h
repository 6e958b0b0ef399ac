#pragma once

#include "metagame/finger_hints/FingerTutorial.h"

#include <list>

namespace Game::Tutorial {

/// Lets hands tap on a game's buttons, from above, until they are cleared.
class InputTutorial : public Component {
public:
    /// One more hand, which stays on the target. With a `parent` it hangs below that, and `fingerScale`
    /// counts in the parent's units: on a canvas, 27 looks like 0.5 in a club's view.
    void ActivateNewTutorial(const Ref<Transform>& target, const Ref<Transform>& parent = nullptr);
    void ClearAll() { fingerTutorials.clear(); }

    void OnDestroyed() override { ClearAll(); }

    FIELDS(fingerScale)

private:
    Vec3 fingerScale{0.5f, 0.5f, 0};
    std::list<KOZ_Tutorials::FingerTutorial> fingerTutorials;
};

} // namespace Game::Tutorial
