#include "characters/looks/SkinIcon.h"

#include "characters/closet/SkinItemButton.h"
#include "characters/looks/SkeletonAnimationInitializer.h"
#include "characters/looks/SkinSetter.h"

namespace Game::Scripts::CharactersModule {

COMPONENT(SkinIcon, Component)

constexpr float largest = 1.5f;   // of its size on a doll, or small things look coarse
constexpr float largestJewel = 3; // those are drawn finer
constexpr float largestEye = 3;   // which is all that tells one pair from another
constexpr float oneEye = 0.37f;   // of the width of a pair

/// What makes it plain what the thing is.
static std::vector<const char*> AlsoSeen(ItemType itemType) {
    if (itemType == ItemType::Skin) return {"front_iris/front_iris_0", "front_mouth/front_mouth_0"};
    if (itemType == ItemType::Hair)
        return {"front_head/front_light_head", "front_iris/front_iris_0", "front_mouth/front_mouth_0"};
    if (itemType == ItemType::Brows) return {"front_iris/front_iris_0"};
    return {};
}

static void FillWith(Engine::UiSkeleton& skeleton, const Rect& seen, float largestScale) {
    if (seen.width <= 0 || seen.height <= 0) return;
    const Vec2 room = Engine::Rectangle::Of(*skeleton.object->Parent())->Size() / Engine::uiUnits;
    const float scale = std::min({room.x / seen.width, room.y / seen.height, largestScale});
    skeleton.transform->SetScale({scale, scale, 1});
    skeleton.Get<Engine::Rectangle>()->SetAnchoredPosition(seen.Center() * (-scale * Engine::uiUnits));
}

void FillWith(Engine::UiSkeleton& skeleton, float largestScale) {
    FillWith(skeleton, skeleton.PosedBounds(), largestScale);
}

void SkinIcon::OnStarted() {
    if (!skin.empty())
        Show(skin, itemType);
    else if (const auto item = GetAbove<FittingScene::SkinItemButton>())
        Show(item->Skin(), item->ItemType());
}

void SkinIcon::Show(const std::string& shownSkin, ItemType shownType) {
    const bool isNothing = shownSkin.find("null") != std::string::npos;
    if (nothing) nothing->SetActive(isNothing);
    const bool isJewel = shownType == ItemType::Earring || shownType == ItemType::Bracelets;
    if (velvet) velvet->SetActive(!isNothing && (isJewel || shownType == ItemType::Beads));
    skeleton->object->SetActive(!isNothing);
    if (isNothing) return;

    Engine::Skeleton& doll = skeleton->GetSkeleton();
    HideShadow(doll);
    SkinSetter setter(skeleton);
    setter.SetSkin(shownSkin);
    for (const char* part : AlsoSeen(shownType)) setter.SetSkin(part);
    setter.ApplySkin();
    if (isJewel)
        for (const char* other : {"earring_r", "bracelet_r"}) doll.Show(other, "");

    Rect seen = skeleton->PosedBounds();
    const bool isPair = shownType == ItemType::Eyes || shownType == ItemType::Brows;
    if (isPair) seen.width *= oneEye; // the rectangle cuts the other one off
    FillWith(*skeleton, seen, isPair ? largestEye : isJewel ? largestJewel : largest);
}

} // namespace Game::Scripts::CharactersModule
