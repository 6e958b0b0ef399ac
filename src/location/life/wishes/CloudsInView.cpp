#include "location/life/wishes/CloudsInView.h"

#include "engine/draw/Camera.h"
#include "location/life/wishes/PersonageCloudController.h"

namespace Location {

COMPONENT(CloudsInView, Component)

constexpr float furthest = 110, step = 5; // degrees
constexpr float swaying = 1.5;            // units; who walks to and fro in the middle doesn't swing her cloud

void CloudsInView::OnStarted() {
    for (const auto& button : buttons)
        for (const auto& picture : button->GetAllBelow<Engine::Image>(true)) pictures.push_back(picture);
    dolls = Engine::World::Find<ModifiedCharactersFactory>();
}

bool CloudsInView::IsClearOfButtons(const Rect& puffs) const {
    return std::ranges::none_of(pictures, [&](const auto& picture) {
        return picture && picture->IsShown() && puffs.Overlaps(picture->Bounds());
    });
}

bool CloudsInView::IsClearOfHeads(const Rect& puffs) const {
    return std::ranges::none_of(dolls->ActiveDollsInLocation(), [&](const auto& doll) {
        return puffs.Overlaps(PersonageCloudController::HeadOf(*doll->transform));
    });
}

float CloudsInView::LeanOf(const PersonageCloudController& cloud) const {
    const Rect view = Engine::Camera::Main()->View();
    const Vec2 doll = cloud.transform->Parent()->Position();
    const auto isWhole = [&](const Rect& puffs) {
        return view.Contains(puffs.Min()) && view.Contains(puffs.Max()) && IsClearOfButtons(puffs);
    };
    if (!view.Contains(doll) || isWhole(cloud.PuffsAt(0))) return 0;

    const float now = cloud.Lean() == 0 ? 0 : std::copysign(swaying, cloud.Lean());
    const float side = doll.x < view.Center().x + now ? 1 : -1; // towards the middle
    for (const bool mindsOthers : {true, false})
        for (const float way : {side, -side})
            for (float lean = step; lean <= furthest; lean += step) {
                const Rect puffs = cloud.PuffsAt(lean * way);
                if (isWhole(puffs) && (!mindsOthers || IsClearOfHeads(puffs))) return lean * way;
            }
    return 0;
}

} // namespace Location
