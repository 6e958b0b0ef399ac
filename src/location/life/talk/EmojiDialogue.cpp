#include "location/life/talk/EmojiDialogue.h"

namespace EmojiDialogue {

COMPONENT(EmojiDialogue, Component)

Steps EmojiDialogue::Talk() {
    for (int i = 0; i < dialogueData->PhrasesCount(); ++i) {
        const Location::DialoguePhrase& phrase = dialogueData->GetDialoguePhrase(i);
        const auto speaker =
            std::ranges::find(dialogueOpponents, phrase.OpponentIndex, &DialogueOpponent::OpponentIndex);
        for (auto one = dialogueOpponents.begin(); one != dialogueOpponents.end(); ++one)
            if (one == speaker)
                one->EmojiReaction->Show(phrase.Phrase);
            else
                one->EmojiReaction->Hide();
        co_await Seconds(phraseDelay);
    }
    HideAll();
}

void EmojiDialogue::OnHidden() {
    StopSteps();
    HideAll();
}

void EmojiDialogue::HideAll() {
    for (const DialogueOpponent& one : dialogueOpponents)
        if (one.EmojiReaction) one.EmojiReaction->Hide();
}

} // namespace EmojiDialogue
