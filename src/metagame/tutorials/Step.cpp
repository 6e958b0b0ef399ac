#include "metagame/tutorials/Step.h"

namespace Game::Tutorial {

COMPONENT(TutorialSteps, Component)

void StepEvent::Raise() const {
    Event<> event; // with a list of its own, since a call may replace the lesson's steps
    event.Bound() = calls;
    event.Raise();
}

} // namespace Game::Tutorial
