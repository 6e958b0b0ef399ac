#pragma once

#include "metagame/finger_hints/FingerTutorial.h"
#include "minigames/dance_music/connect_pair/presses/PairObject.h"
#include "minigames/dance_music/connect_pair/remote/InputButton.h"

#include <list>

namespace Game::RurerEdar::ConnectPair {

/// The first game's lesson: all buttons sleep, and a hand wakes one after the other, pair by pair.
class Tutorial : public Component {
public:
    bool IsTutorialCompleted() const;
    void Initialize(InputButtons buttons);
    /// At the start of a round.
    void Handle(ButtonAndPairMapping mapping);

protected:
    void OnDestroyed() override { hint.reset(); }

private:
    void HandleStep();
    /// Says again what is to be done, more and more rarely.
    Steps Remind();
    void InputButton_OnClicked(InputButton& button);
    void MarkAsCompletedTutorial();

    InputButtons inputButtons;
    std::list<int> buttonsOrder; ///< ids that are still to be shown
    Ref<InputButton> current;
    std::optional<KOZ_Tutorials::FingerTutorial> hint;
    Running reminding;
};

} // namespace Game::RurerEdar::ConnectPair
