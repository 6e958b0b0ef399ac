#include "location/life/wishes/CloudsInView.h"

#include "engine/draw/Camera.h"
#include "location/core/entrances/EntryPointController.h"
#include "location/life/wishes/PersonageCloudController.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location {

COMPONENT(CloudsInView, Component)

constexpr float furthest = 110, step = 5; // degrees
constexpr float furthestFromOther = 50;   // the same: further off it would seem to be hers
constexpr float pictured = 0.7f;          // of the puffs: what shows the wish
constexpr float swaying = 1.5;            // units; who walks to and fro in the middle doesn't swing her cloud

void CloudsInView::OnStarted() {
    for (const auto& button : buttons)
        for (const auto& picture : button->GetAllBelow<Engine::Image>(true)) pictures.push_back(picture);
    for (const auto& entrance : Engine::World::FindAll<EntryPointController>())
        if (const auto sign = entrance->object->Find("Sign/Picture"))
            signs.push_back(sign->Get<Engine::SpriteRenderer>());
    dolls = Engine::World::Find<ModifiedCharactersFactory>();
}

float CloudsInView::CeilingOver(const Rect& thing) const {
    float ceiling = Engine::Camera::Main()->View().Max().y;
    for (const auto& picture : pictures) {
        if (!picture || !picture->IsShown()) continue;
        const Rect button = picture->Bounds();
        if (button.x < thing.Max().x && thing.x < button.Max().x) ceiling = std::min(ceiling, button.y);
    }
    return ceiling;
}

bool CloudsInView::IsClearOfHeads(const Rect& puffs) const {
    return std::ranges::none_of(dolls->ActiveDollsInLocation(), [&](const auto& doll) {
        return puffs.Overlaps(PersonageCloudController::HeadOf(*doll->transform));
    });
}

bool CloudsInView::IsClearOfSigns(const Rect& puffs) const {
    return std::ranges::none_of(
        signs, [&](const auto& sign) { return sign && sign->IsShown() && puffs.Overlaps(sign->Bounds()); });
}

Ref<PersonageCloudController> CloudsInView::Before(const PersonageCloudController& cloud,
                                                   const Rect& puffs) const {
    const Vec2 half = (puffs.Max() - puffs.Min()) * (pictured / 2);
    const Rect picture = Rect::Between(puffs.Center() - half, puffs.Center() + half);
    const float foot = cloud.transform->Parent()->Position().y;
    for (const auto& doll : dolls->ActiveDollsInLocation()) {
        const auto other = doll->wishController->cloudController;
        if (other->IsShowed() && doll->transform->Position().y < foot &&
            picture.Overlaps(other->PuffsAt(other->Lean())))
            return other;
    }
    return nullptr;
}

bool CloudsInView::IsWhole(const Rect& puffs) const {
    const Rect view = Engine::Camera::Main()->View();
    return view.Contains(puffs.Min()) && view.Contains(puffs.Max()) && puffs.Max().y <= CeilingOver(puffs);
}

/// Of two dolls side by side, the one behind shows her wish beside that of the other.
float CloudsInView::LeanFrom(const PersonageCloudController& before,
                             const PersonageCloudController& cloud) const {
    const float away = cloud.transform->Parent()->Position().x - before.transform->Parent()->Position().x;
    const float side = away + std::clamp(cloud.Lean(), -swaying, swaying) > 0 ? 1 : -1;
    for (float lean = step; lean <= furthestFromOther; lean += step) {
        const Rect puffs = cloud.PuffsAt(lean * side);
        if (IsWhole(puffs) && IsClearOfSigns(puffs) && IsClearOfHeads(puffs) && !Before(cloud, puffs))
            return lean * side;
    }
    return 0;
}

float CloudsInView::LeanOf(const PersonageCloudController& cloud) const {
    const Rect view = Engine::Camera::Main()->View(), upright = cloud.PuffsAt(0);
    const Vec2 doll = cloud.transform->Parent()->Position();
    if (!view.Contains(doll)) return 0;
    if (IsWhole(upright)) {
        const auto before = Before(cloud, upright);
        return before ? LeanFrom(*before, cloud) : 0;
    }
    const float now = std::clamp(cloud.Lean(), -swaying, swaying);
    const float side = doll.x < view.Center().x + now ? 1 : -1; // towards the middle
    enum { Anything, Faces, Nothing };                          // what it may hide
    for (const int hidden : {Nothing, Faces, Anything})
        for (const float way : {side, -side})
            for (float lean = step; lean <= furthest; lean += step) {
                const Rect puffs = cloud.PuffsAt(lean * way);
                if (IsWhole(puffs) && (hidden == Anything || IsClearOfSigns(puffs)) &&
                    (hidden != Nothing || IsClearOfHeads(puffs)))
                    return lean * way;
            }
    return 0;
}

} // namespace Location
