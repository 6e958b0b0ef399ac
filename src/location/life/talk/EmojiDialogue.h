#pragma once

#include "location/life/talk/EmojiReaction.h"

namespace EmojiDialogue {

struct DialogueOpponent {
    int OpponentIndex = 0;
    Ref<Location::EmojiReaction> EmojiReaction;

    FIELDS(OpponentIndex, EmojiReaction)
};

/// One fixed talk between figures of a scene, from its start each time that this is shown.
class EmojiDialogue : public Component {
protected:
    void OnShown() override { Start(Talk()); }
    void OnHidden() override;

private:
    Steps Talk();
    void HideAll();

    Ref<Location::EmojiDialogueData> dialogueData;
    std::vector<DialogueOpponent> dialogueOpponents;
    float phraseDelay = 2; ///< s
    FIELDS(dialogueData, dialogueOpponents, phraseDelay)
};

} // namespace EmojiDialogue
