#pragma once

#include "metagame/finger_hints/FingerTutorial.h"

namespace Game::DrawClub::NumbersPainting {

class TutorialInfo {
public:
    static constexpr const char* TUTORIAL_KEY = "NumbersPainting_Tutorial";

    static bool IsCompleted();
    static void SetCompleted();
};

class TutorialStep : public Component {
public:
    Event<> OnCompleted;

    /// Begins the step, which may complete inside the call.
    virtual void Handle() = 0;

protected:
    /// Takes the hand away, too.
    void Complete();
    /// The hand taps there until the step is complete.
    KOZ_Tutorials::Finger& ShowTap(const KOZ_Tutorials::Place& at, Vec3 scale);

    Connections waiting; ///< for what the child shall do; ends with the step

private:
    std::optional<KOZ_Tutorials::FingerTutorial> fingerTutorial;

    FIELDS(OnCompleted)
};

/// The lesson on the first picture: its steps in turn. Left before the last is done, it comes again.
class NumbersPaintingTutorial : public Component {
public:
    void Begin();

private:
    void Next();

    size_t index = 0;

    std::vector<Ref<TutorialStep>> tutorialSteps; ///< one may stand there several times
    FIELDS(tutorialSteps)
};

} // namespace Game::DrawClub::NumbersPainting
