#pragma once

#include "foundation/widgets/OneWish.h"
#include "metagame/finger_hints/FingerTutorial.h"
#include "metagame/tutorials/IdleHint.h"
#include "metagame/tutorials/VainTouch.h"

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
    /// For who has touched something else: what is wanted hops, and when she tries again the line is
    /// repeated.
    void Remind();
    const std::string& Line() const { return line; }

protected:
    /// Takes the hand away, too.
    void Complete();
    /// The hand taps there until the step is complete.
    KOZ_Tutorials::Finger& ShowTap(Ref<Transform> wanted, Vec3 scale);

    Connections waiting; ///< for what the child shall do; ends with the step
    std::string line;    ///< tells her that

private:
    std::optional<KOZ_Tutorials::FingerTutorial> fingerTutorial;
    Ref<Transform> wanted;
    Engine::Tween hop;
    ::Game::Scripts::Components::OneWish wish;
    unsigned misses = 0;

    FIELDS(OnCompleted)
};

/// The lesson on the first picture: its steps in turn. Left before the last is done, it comes again.
class NumbersPaintingTutorial : public Component {
public:
    void Begin();
    void OnCreated() override;
    void OnLateFrame() override;

private:
    void Next();

    size_t index = 0;
    ::Game::Tutorial::VainTouch vainTouch;

    std::vector<Ref<TutorialStep>> tutorialSteps; ///< one may stand there several times
    Ref<::Game::Tutorial::IdleHint> hint;         ///< only speaks; the steps have a hand
    FIELDS(tutorialSteps, hint)
};

} // namespace Game::DrawClub::NumbersPainting
