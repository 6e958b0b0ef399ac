#pragma once

#include "Hand.h"
#include "minigames/water/ice_cream/game/SceneInitializer.h"
#include "minigames/water/ice_cream/tools/AssemblyParts.h"

// Plays by touches alone.
namespace IceCream {

using Engine::Hand, Engine::Play, Engine::SpriteRenderer;

struct Slot {
    std::string name, tray;
};

/// In the order in which they are filled.
inline const Slot slots[] = {{"Cone", "Cones"}, {"Ball1", "Tubs"},    {"Ball2", "Tubs"},
                             {"Ball3", "Tubs"}, {"Syrup", "Bottles"}, {"Sprinkle", "Bowls"}};

constexpr const char* done = "/Finish/Done";

inline Ref<Engine::Sprite> Picture(const std::string& path) {
    return World::FindObject(path)->Get<SpriteRenderer>()->sprite;
}

inline void AwaitFirstStep(Play& game) {
    ASSERT_TRUE(game.RunUntil([&] { return game["/Tools/Cones/Waffle/Hint"].IsShown(); }));
    game.Run(0.6);
}

/// Looks at the cloud, and brings what it shows for this slot, or something else.
inline void Fill(Play& game, Hand& hand, const Slot& slot, bool asWished) {
    for (const auto& tool : game["/Tools/" + slot.tray].GetAllBelow<AAssemblyPart>()) {
        if ((tool->GetPartData()->sprite == Picture("/Cloud/Wish/" + slot.name)) != asWished) continue;
        const Object& target = game["/IceCream/Parts/" + slot.name];
        hand.Press(*tool->object);
        for (int frame = 0; frame < 45; ++frame) hand.Steer(target);
        hand.Release();
        return game.Run(0.7);
    }
    FAIL() << "nothing on the counter for " << slot.name;
}

inline void Build(Play& game, Hand& hand, int matches) {
    AwaitFirstStep(game);
    for (const Slot& slot : slots) Fill(game, hand, slot, matches-- > 0);
}

inline void Serve(Play& game, Hand& hand) {
    hand.Tap(game.InView(done));
    hand.Drag("/IceCream", "/Client/Hands");
}

} // namespace IceCream
