#include "clubs/dance_draw/dance/battle/ClearView.h"

#include "location/life/wishes/PersonageCloudController.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::RurerEdar {

using Engine::SpriteRenderer;

COMPONENT(ClearView, Component)

// opacities
constexpr float faint = 0.15f; // with more, her wish blurs what is behind it
constexpr float half = 0.5f;
constexpr float fadeSpeed = 3; // opacity/s

void ClearView::OnLateFrame() {
    if (!factory) return;
    const Rect kept = picture->Bounds();
    const bool isIdle = idlePicture->IsEnabled();
    const float cloudHere = isIdle ? half : faint, wishHere = isIdle ? 1 : faint;
    for (const auto& doll : factory->ActiveDollsInLocation()) {
        const auto cloud = doll->wishController->cloudController;
        const SpriteRenderer& puffs = *cloud->Get<SpriteRenderer>();
        const bool isInTheWay = cloud->IsShowed() && kept.Contains(puffs.Bounds().Center());
        if (!isInTheWay && puffs.tint.a == 1) continue; // as most are
        for (const auto& part : cloud->object->GetAllBelow<SpriteRenderer>(true)) {
            const float here = part->GetAbove<EmojiReaction>(true) ? wishHere : cloudHere;
            part->tint.a =
                Engine::MoveTowards(part->tint.a, isInTheWay ? here : 1, fadeSpeed * Engine::Time::Delta());
        }
    }
}

} // namespace Location::RurerEdar
