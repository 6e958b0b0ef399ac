#include "clubs/dance_draw/dance/battle/ClearView.h"

#include "location/life/wishes/PersonageCloudController.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::RurerEdar {

using Engine::SpriteRenderer;

COMPONENT(ClearView, Component)

constexpr float faint = 0.15f; // opacity; with more, her wish blurs what is behind it
constexpr float fadeSpeed = 3; // opacity/s

void ClearView::OnLateFrame() {
    if (!factory) return;
    const Rect kept = picture->Bounds();
    for (const auto& doll : factory->ActiveDollsInLocation()) {
        const auto cloud = doll->wishController->cloudController;
        const SpriteRenderer& puffs = *cloud->Get<SpriteRenderer>();
        const bool isInTheWay = cloud->IsShowed() && kept.Contains(puffs.Bounds().Center());
        if (!isInTheWay && puffs.tint.a == 1) continue; // as most are
        const float opacity =
            Engine::MoveTowards(puffs.tint.a, isInTheWay ? faint : 1, fadeSpeed * Engine::Time::Delta());
        for (const auto& part : cloud->object->GetAllBelow<SpriteRenderer>(true)) part->tint.a = opacity;
    }
}

} // namespace Location::RurerEdar
