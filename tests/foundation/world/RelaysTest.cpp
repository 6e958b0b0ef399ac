#include "Play.h"

using namespace Engine;

TEST(DestroyRelay, TellsWhenItsObjectGoesButNotWhenItIsHidden) {
    Play game(R"({ "Lamp": {},
        "Fuse": { "DestroyRelay": { "DestroyedEvent": { "call": "/Lamp.SetActive", "with": false } } } })");
    const Object& lamp = game["Lamp"];
    Object& fuse = game["Fuse"];
    fuse.SetActive(false);
    game.Frame();
    EXPECT_TRUE(lamp.IsActive());
    Destroy(&fuse);
    game.Frame();
    EXPECT_FALSE(lamp.IsActive());
}

TEST(LookAtObject, KeepsFacingWhatMoves) {
    Play game(R"({ "Bird": {}, "Eye": { "at": [1, 0], "LookAtObject": { "looakAtObject": "/Bird" } } })");
    const Transform& eye = *game["Eye"].transform;
    for (const Vec3 place : {Vec3(4, 0, 4), Vec3(-2, 4, 0)}) {
        game["Bird"].transform->SetPosition(place);
        game.Frame();
        EXPECT_LT(Distance(eye.ToWorld({0, 0, 5}), place), 1e-3f);
    }
}
