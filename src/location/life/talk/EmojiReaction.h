#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "location/life/talk/EmojiReactionData.h"

namespace Location {

/// Shows a row of small pictures.
class EmojiReaction : public Component {
public:
    /// An empty row changes nothing; what is missing in it is left out.
    void Show(const EmojiRow& data);
    void Show(ReactionsTypes kind, const std::vector<WishType>& wishes) {
        Show(EmojiLoader::GetEmojiReactions(kind, wishes));
    }
    void Hide();

private:
    void GenerateSpriteRenderers(int count);

    Vec2 maxBoundsSize{3, 3}; ///< the width that a row fills, and the largest scale of its pictures
    std::vector<Ref<Engine::SpriteRenderer>> spriteRenderers;
    FIELDS(maxBoundsSize)
};

} // namespace Location
