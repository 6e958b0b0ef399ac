/*
 * Dresses a skeleton in a single thing and scales it to fill the rectangle above. Show first
 * settles whether there is anything to show, then dresses the doll, hides what is not wanted and
 * measures last, so that the bounds fit the final pictures. For some kinds the bounds are narrowed
 * before FillWith turns them into scale and position.
 */
#include "characters/looks/SkinIcon.h"

#include "characters/closet/SkinItemButton.h"
#include "characters/looks/SkeletonAnimationInitializer.h"
#include "characters/looks/SkinSetter.h"

namespace Game::Scripts::CharactersModule {

COMPONENT(SkinIcon, Component)

constexpr float largest = 1.5f;  // of its size on a doll, or small things look coarse
constexpr float largestFine = 3; // jewels and eyes are drawn finer
constexpr float oneEye = 0.37f;  // of the width of a pair
constexpr float temple = 0.08f;  // of the width of glasses

/// What makes it plain what the thing is.
static std::vector<const char*> AlsoSeen(ItemType itemType) {
    // These parts are set along with the thing and count in the measured bounds too.
    if (itemType == ItemType::Skin) return {"front_iris/front_iris_0", "front_mouth/front_mouth_0"};
    if (itemType == ItemType::Hair)
        return {"front_head/front_light_head", "front_iris/front_iris_0", "front_mouth/front_mouth_0"};
    if (itemType == ItemType::Brows) return {"front_iris/front_iris_0"};
    if (itemType == ItemType::Glasses) return {"front_iris/front_brown_plain"};
    return {};
}

static void FillWith(Engine::UiSkeleton& skeleton, const Rect& seen, float largestScale) {
    // Empty bounds would mean a division by zero; scale and position stay as they were.
    if (seen.width <= 0 || seen.height <= 0) return;
    const Vec2 room = Engine::Rectangle::Of(*skeleton.object->Parent())->Size() / Engine::uiUnits;
    // The tightest limit wins: room of 3 by 2 for a picture of 1 by 4 gives 3 and 0.5, so the
    // scale is 0.5.
    const float scale = std::min({room.x / seen.width, room.y / seen.height, largestScale});
    skeleton.transform->SetScale({scale, scale, 1});
    // Moves the centre of what is seen to the anchor. It is scaled too, hence the factor: a centre
    // at x 2 with scale 0.5 shifts by -1 unit.
    skeleton.Get<Engine::Rectangle>()->SetAnchoredPosition(seen.Center() * (-scale * Engine::uiUnits));
}

/// Without what looks the same on all of its kind, so that the rest gets larger. The rectangle cuts that off.
static Rect WhatMatters(Rect seen, ItemType itemType) {
    // Keeps the left part: a pair 100 wide counts as 37.
    if (itemType == ItemType::Eyes || itemType == ItemType::Brows) seen.width *= oneEye;
    if (itemType == ItemType::Glasses) {
        // Takes the same off both sides: glasses from 0 to 100 count from 8 to 92.
        seen.x += seen.width * temple;
        seen.width *= 1 - 2 * temple;
    }
    return seen;
}

void FillWith(Engine::UiSkeleton& skeleton, float largestScale, float lowest) {
    Rect seen = skeleton.PosedBounds();
    // With bounds from -10, 30 high, and `lowest` at -4, 6 are cut off: they start at -4 and are
    // 24 high. The default `lowest` cuts nothing.
    const float below = std::max(lowest - seen.y, 0.f);
    seen.y += below;
    seen.height -= below;
    FillWith(skeleton, seen, largestScale);
}

void SkinIcon::OnStarted() {
    if (!skin.empty())
        Show(skin, itemType);
    else if (const auto item = GetAbove<FittingScene::SkinItemButton>())
        Show(item->Skin(), item->ItemType());
}

void SkinIcon::Show(const std::string& shownSkin, ItemType shownType) {
    // The word may stand anywhere in the name.
    const bool isNothing = shownSkin.find("null") != std::string::npos;
    if (nothing) nothing->SetActive(isNothing);
    const bool isJewel = shownType == ItemType::Earring || shownType == ItemType::Bracelets;
    if (velvet) velvet->SetActive(!isNothing && (isJewel || shownType == ItemType::Beads));
    skeleton->object->SetActive(!isNothing);
    if (isNothing) return;

    Engine::Skeleton& doll = skeleton->GetSkeleton();
    HideShadow(doll);
    // Made without a catalogue, it borrows no skin data, so there is nothing to release when it
    // goes.
    SkinSetter setter(skeleton);
    setter.SetSkin(shownSkin);
    for (const char* part : AlsoSeen(shownType)) setter.SetSkin(part);
    setter.ApplySkin();
    // One of a pair is enough. It is hidden before measuring, so that it does not widen the
    // bounds.
    if (isJewel)
        for (const char* other : {"earring_r", "bracelet_r"}) doll.Show(other, "");

    const bool isEye = shownType == ItemType::Eyes || shownType == ItemType::Brows;
    FillWith(*skeleton, WhatMatters(skeleton->PosedBounds(), shownType),
             isJewel || isEye ? largestFine : largest);
}

} // namespace Game::Scripts::CharactersModule
