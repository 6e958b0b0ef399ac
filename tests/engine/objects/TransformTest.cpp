/*
 * Checks how places, angles and scales pass between parents and children, in small scenes that
 * Play builds from JSON text. World values are compared to within 1e-4, because turns and scales
 * leave rounding behind. The last test follows the moved flag, which stays up until it is cleared.
 */
#include "Play.h"

namespace Engine {

namespace {
void ExpectNear(Vec3 a, Vec3 b) {
    EXPECT_NEAR(a.x, b.x, 1e-4);
    EXPECT_NEAR(a.y, b.y, 1e-4);
    EXPECT_NEAR(a.z, b.z, 1e-4);
}
} // namespace

TEST(Transform, HalfTurnsAndNegativeScalesMirrorWhatIsBelow) {
    Play game(R"({ "Doll": { "at": [5, 1], "turn": [0, 180, 0], "children": { "Hand": { "at": [2, 1] } } },
                   "Mirror": { "scale": [-1, 1, 1], "children": { "Hand": { "at": [2, 1] } } } })");
    // The half turn about y flips x, so 5 - 2 = 3, while y adds up to 1 + 1 = 2.
    ExpectNear(game["Doll"].Find("Hand")->transform->Position(), {3, 2});
    ExpectNear(game["Mirror"].Find("Hand")->transform->Position(), {-2, 1});
    ExpectNear(game["Doll"].transform->Angles(), {0, 180, 0});
}

TEST(Transform, AxesOfScaleZeroLeaveTheOthersAtWork) {
    Play game(R"({ "Flat": { "at": [1, 1], "scale": [2, 2, 0] }, "Thing": { "at": [5, 7, 3] } })");
    Object& thing = game["Thing"];
    thing.SetParent(&game["Flat"]);
    // x is (5 - 1) / 2 = 2 and y is (7 - 1) / 2 = 3. Nothing can be divided by the z scale of 0,
    // so z becomes 0.
    ExpectNear(thing.transform->LocalPosition(), {2, 3, 0});
    ExpectNear(thing.transform->Position(), {5, 7, 0});
    thing.transform->SetX(9);
    ExpectNear(thing.transform->LocalPosition(), {4, 3, 0});
}

TEST(Transform, NewParentsKeepWhatIsAskedFor) {
    Play game(
        R"({ "Room": { "at": [10, 0], "turn": 90, "scale": 2 }, "A": { "at": [1, 0] }, "B": { "at": [1, 0] }, "C": { "at": [1, 0] } })");
    Object& room = game["Room"];
    // A needs the local place 0, 4.5 to stay where it was. B's 1, 0 is doubled and turned to 0, 2
    // from the room, and C lands on the room's origin.
    game["A"].SetParent(&room, Keep::World);
    game["B"].SetParent(&room, Keep::Local);
    game["C"].SetParent(&room, Keep::Zero);
    ExpectNear(room.Find("A")->transform->Position(), {1, 0});
    ExpectNear(room.Find("A")->transform->WorldScale(), {1, 1, 1});
    const Ref<Object> copy = Copy(*room.Find("A"), &room, Keep::World);
    ExpectNear(copy->transform->Position(), {1, 0});
    ExpectNear(copy->transform->WorldScale(), {1, 1, 1});
    ExpectNear(room.Find("B")->transform->Position(), {10, 2});
    ExpectNear(room.Find("C")->transform->Position(), {10, 0});
    // A is below the room already, so this would close a circle of parents.
    EXPECT_THROW(room.SetParent(room.Find("A").Get()), std::logic_error);
    room.Find("B")->SetParent(&room, Keep::Zero); // also where it is already
    ExpectNear(room.Find("B")->transform->Position(), {10, 0});
}

TEST(Transform, KnowsThatItHasMoved) {
    Play game(R"({ "Room": { "children": { "A": {}, "B": {} } } })");
    Transform& a = *game["Room"].Find("A")->transform;
    a.ClearMoved();
    a.object->SetSiblingIndex(1);
    EXPECT_FALSE(a.HasMoved());
    game["Room"].transform->Move({1, 0});
    EXPECT_TRUE(a.HasMoved());
    a.ClearMoved();
    EXPECT_FALSE(a.HasMoved());
}

} // namespace Engine
