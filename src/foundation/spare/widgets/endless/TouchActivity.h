#pragma once

#include "foundation/time/CoroutineExtensions.h"

namespace Additions::Utils {

/// Tells when the screen is touched, and when it has been left alone for a while. It watches from its making
/// on, with each physics step.
class TouchActivity : public Engine::Tracked {
public:
    using Runner = ::Game::Scripts::Interfaces::ICoroutineRunner;

    Event<> OnActivityRegistered; ///< again and again while a finger is down
    Event<> OnNonActivity;        ///< after each further quiet time

    /// The runner has to outlive it.
    TouchActivity(float timeForNonActivity, Runner& coroutineRunner);

    void Start();
    void Stop() { Engine::Stop(coroutine); }

    /// As if the screen were touched.
    void RegisterActivity();
    /// Off: quiet times are not told of, until the next touch or `Reset`.
    void RegistryOnNonActivity(bool use) { useNonActivity = use; }
    void SetTimeForNonActivity(float seconds) { timeForNonActivity = seconds; }
    /// The quiet time begins anew, without a word.
    void Reset();

private:
    Steps Watch();

    Runner& coroutineRunner;
    Running coroutine;
    bool useNonActivity = true;
    float timeForNonActivity; // s
    float time = 0;           ///< s since the last touch
};

} // namespace Additions::Utils
