#pragma once

#include "engine/draw/Sprite.h"
#include "foundation/Kinds.h"

namespace Location {

/// The picture of one wish or mood; several stand side by side.
class EmojiReactionData : public SettingsAsset {
public:
    WishType Reaction = WishType::NONE;
    std::vector<Ref<Engine::Sprite>> Sprites;

    FIELDS(Reaction, Sprites)
};

/// What a cloud shows at once.
using EmojiRow = std::vector<Ref<EmojiReactionData>>;

enum class ReactionsTypes : std::int32_t { None = 0, Reactions = 1, Wishes = 2 };

struct EmojiLoader {
    /// One for each wish, by its name in "EmojiReactions" or "EmojiWishes"; none where there is no such file.
    static EmojiRow GetEmojiReactions(ReactionsTypes kind, const std::vector<WishType>& wishes);
};

struct DialoguePhrase {
    int OpponentIndex = 0; ///< who says it in a scene's dialogue; dolls just take turns
    EmojiRow Phrase;

    FIELDS(OpponentIndex, Phrase)
};

/// A talk in pictures.
class EmojiDialogueData : public SettingsAsset {
public:
    int PhrasesCount() const { return int(dialoguePhrases.size()); }
    const DialoguePhrase& GetDialoguePhrase(int index) const { return dialoguePhrases.at(size_t(index)); }

private:
    std::vector<DialoguePhrase> dialoguePhrases;
    FIELDS(dialoguePhrases)
};

} // namespace Location
