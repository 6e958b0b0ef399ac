#pragma once

#include "Hand.h"
#include "minigames/drawing_art/find_the_doll/FindTheDollController.h"

// Plays by touches alone.
namespace ArtClub::FindTheDoll {

using Engine::Camera, Engine::Hand, Engine::Play;

using Doll = Ref<DollController>;
inline std::vector<Doll> Crowd() { return World::FindAll<DollController>(); }
inline Vec3 CameraAt() { return Camera::Main()->transform->Position(); }
inline bool IsSearching() { return World::FindObject("Viewfinder")->Get<Engine::Canvas>()->IsEnabled(); }
inline float AsideOf(const Doll& doll) { return doll->transform->Position().x - CameraAt().x; }

inline Vec2 PlaceOf(const Doll& doll) {
    const Vec3 screen = Camera::Main()->WorldToScreen(doll->transform->Position() + Vec3{0, 2.2f, 0});
    return {screen.x, screen.y};
}

/// Those whose portrait is not ticked yet, the nearest first.
inline std::vector<Doll> Sought() {
    std::vector<Doll> sought;
    for (const auto& head : World::FindAll<UIHead>())
        for (const Doll& doll : Crowd())
            if (!head->IsFinded() && head->ID() == doll->dollSkinSetter->ID()) sought.push_back(doll);
    std::ranges::sort(sought, {}, [](const Doll& doll) { return std::abs(AsideOf(doll)); });
    return sought;
}

/// Drags the sky when she is out of view, and else taps her.
inline void GoFor(Play& game, Hand& hand, const Doll& doll) {
    const float aside = AsideOf(doll);
    if (std::abs(aside) > 11)
        hand.Drag({640, 540}, {aside > 0 ? 200.f : 1080.f, 540});
    else
        hand.Tap(PlaceOf(doll));
    game.Run(0.5);
    game.RunUntil([] { return Camera::Main()->halfHeight > 6.49f; });
}

inline bool FindUntil(Play& game, size_t left) {
    Hand hand(game);
    for (int tries = 0; tries < 100 && Sought().size() > left; ++tries) GoFor(game, hand, Sought().front());
    return Sought().size() == left;
}

} // namespace ArtClub::FindTheDoll
