#pragma once

#include "location/core/doll/PersonageController.h"
#include "location/life/talk/EmojiReactionData.h"

namespace Location {

/// A talk as a list of steps, which somebody else runs one after the other.
class ADialog {
public:
    virtual ~ADialog() = default;

    /// Runs the next step; gives the seconds to wait after it.
    float StartFinalDialog() { return listOfFuncts.at(countOfElements++)(); }
    void ResetCountOfElements() { countOfElements = 0; }
    /// Every step has run.
    bool IsAllPhrasesSad() const { return countOfElements == listOfFuncts.size(); }

protected:
    std::vector<std::function<float()>> listOfFuncts;

private:
    size_t countOfElements = 0;
};

/// Two dolls face each other and take turns, the starter first; then they walk on, one after the other.
class StartPersonagePersonageDialog : public ADialog {
public:
    StartPersonagePersonageDialog(PersonageController& partner, PersonageController& starter,
                                  EmojiDialogueData& dialog);
    StartPersonagePersonageDialog(const StartPersonagePersonageDialog&) = delete;

private:
    void InitAndFillListOfDialogs();

    float Start();
    float TalkPlayer(int phrase);
    float FinishFirstPersonage();
    float FinishSecondPersonage();
    float EnableMainColliders();
    float StartCheckActivities();

    Ref<PersonageController> partner, starter;
    Ref<EmojiDialogueData> dialog;
};

} // namespace Location
