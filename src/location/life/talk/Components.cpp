#include "engine/objects/Class.h"

namespace EmojiDialogue {
COMPONENT_LIST(RegisterSceneDialogue, EmojiDialogue)
}

namespace Location {

COMPONENT_LIST(RegisterEmoji, EmojiReactionData, EmojiDialogueData, EmojiReaction,
               PersonageCommunicationController)

void RegisterTalk() {
    RegisterEmoji();
    EmojiDialogue::RegisterSceneDialogue();
}

} // namespace Location
