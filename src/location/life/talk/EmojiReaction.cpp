#include "location/life/talk/EmojiReaction.h"

namespace Location {

using Engine::Sprite;
using Engine::SpriteRenderer;

COMPONENT(EmojiReaction, Component)

static std::vector<Ref<Sprite>> PicturesOf(const EmojiRow& data) {
    std::vector<Ref<Sprite>> pictures;
    for (const auto& emoji : data)
        if (emoji) pictures.insert(pictures.end(), emoji->Sprites.begin(), emoji->Sprites.end());
    std::erase(pictures, nullptr);
    return pictures;
}

void EmojiReaction::Show(const EmojiRow& data) {
    Log::Message("START LOAD");
    if (data.empty()) return;
    Hide();
    const auto pictures = PicturesOf(data);
    GenerateSpriteRenderers(int(pictures.size()) - int(spriteRenderers.size()));

    float total = 0;
    for (const auto& picture : pictures) total += picture->Size().x;
    float left = -maxBoundsSize.x / 2;
    for (size_t i = 0; i < pictures.size(); ++i) {
        SpriteRenderer& shown = *spriteRenderers[i];
        const float fit = maxBoundsSize.x / total, width = pictures[i]->Size().x * fit;
        shown.sprite = pictures[i];
        shown.object->SetActive(true);
        shown.transform->SetScale(std::min(fit, maxBoundsSize.y));
        shown.transform->SetLocalPosition({left + width / 2, 0});
        left += width;
    }
}

void EmojiReaction::GenerateSpriteRenderers(int count) {
    for (; count > 0; --count)
        spriteRenderers.push_back(Object::New<SpriteRenderer>("Reaction - Sprite Renderer", object));
}

void EmojiReaction::Hide() {
    for (const auto& shown : spriteRenderers)
        if (shown) shown->object->SetActive(false);
}

} // namespace Location
