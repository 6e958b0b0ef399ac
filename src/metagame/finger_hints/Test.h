#pragma once

#include "metagame/finger_hints/FingerTutorial.h"

namespace KOZ_Tutorials {

/// Shows every kind of gesture in turn, for those who build hints. A touch or the right arrow key goes on to
/// the next one; a click of the mouse hides the hand or shows it again.
class Test : public Component {
public:
    std::vector<Ref<Transform>> array;  ///< a way of at least two points; most gestures stand on the first
    std::vector<Ref<Transform>> array2; ///< swipes begin at the first of these
    std::optional<FingerTutorial> finger;

    void OnCreated() override;
    void OnDestroyed() override { finger.reset(); }

    FIELDS(array, array2)

private:
    void CheckInput();

    double checkedAt = -1; ///< a hint may call several times in one frame
};

} // namespace KOZ_Tutorials
