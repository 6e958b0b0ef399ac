#pragma once

#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"
#include "metagame/finger_hints/FingerTutorial.h"

namespace Game::DrawClub::NumbersPainting {

/// Holds the gallery still, and points at one picture until the scene is left.
class SelectPictureTutorial : public Component {
public:
    void ShowTutorial(const Transform& target);
    /// For who has touched another picture: the hand taps anew.
    void Remind();

private:
    Ref<const Transform> target;
    std::optional<KOZ_Tutorials::FingerTutorial> hint;

    Ref<Engine::ScrollView> scrollRect;
    Ref<Engine::Slider> slider;
    FIELDS(scrollRect, slider)
};

} // namespace Game::DrawClub::NumbersPainting
