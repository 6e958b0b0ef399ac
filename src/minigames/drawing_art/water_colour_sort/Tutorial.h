#pragma once

#include "metagame/finger_hints/FingerTutorial.h"
#include "minigames/drawing_art/water_colour_sort/flask/Flask.h"

namespace Game::DrawClub::WaterColorSort {

/// The lesson: the hand taps the first flask, then the last. The other of the two is locked meanwhile, and
/// the first stays so until the next level: one pour has to solve this one.
class Tutorial : public Component {
public:
    bool IsTutorialCompleted() const;
    /// Only the first call counts.
    void Initialize(const std::vector<Ref<Flask>>& flasks);
    /// Any tap on a flask moves it on.
    void HandleFlaskClick(const std::vector<Ref<Flask>>& flasks);

private:
    void HandleFinger(const Flask& toTap);
    void CompleteTutorial();
    void MarkTutorialAsCompleted();

    std::optional<KOZ_Tutorials::FingerTutorial> fingerTutorial;
    bool isInitialized = false;
    int clickCounter = 0;
};

} // namespace Game::DrawClub::WaterColorSort
