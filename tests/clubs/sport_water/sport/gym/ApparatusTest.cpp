#include "RealClub.h"
#include "location/Club.h"

namespace Location::SportClub {
namespace {

/// One thing, and hands that hold on until it is taken away. `more`: further fields of the thing.
std::string WithHands(std::string_view type, std::string_view kind, std::string_view more = "") {
    return Text(R"("It": { "at": [3, 2], "picture": "props/gift", "BoxCollider": { "trigger": true },
        "DistanceSoundVolumeController": {}, "ShadowHider": { "shadow": "Shadow" }, "children": { "Shadow": {} },
        "Location.SportClub.)",
                type, R"(": { "indexDarg": 5, "activityType": ")", kind, "\"", more, R"( } },
        "Hands": { "at": [-3, 0], "BoxCollider": { "trigger": true }, "children": { "Palm": {} },
        "ActivityTaker": { "takerType": "PERSONAGE", "activityPosition": "Palm", "activitiesTypes": [")",
                kind, R"("] } })");
}

TEST(Apparatus, AWhistleSoundsOnlyIfSheKeepsItForHalfASecond) {
    for (const bool isKept : {true, false}) {
        Club club(WithHands("SportInventarActivity", "WHISTLE"));
        club.Drag("It", "Hands");
        club.Run(0.4);
        EXPECT_FALSE(RealClub::IsHeard("SFX_referee_whistle"));
        if (!isKept) club.Get<ActivityTaker>("Hands").ResetAllActivities();
        club.Run(0.2);
        EXPECT_EQ(RealClub::IsHeard("SFX_referee_whistle"), isKept);
    }
}

TEST(Apparatus, LoopsNeedSomethingThatFadesThem) {
    const std::array<const char*, 3> cases[] = {
        {"RollerShoesActivity", "ROLLER_SHOES", "SFX_roller_skate_loop"},
        {"SportInventarActivity", "JUMP_ROPE", "SFX_rope_jump_loop"}};
    for (const auto& [type, kind, sound] : cases)
        for (const bool isFaded : {true, false}) {
            SCOPED_TRACE(kind);
            Club club(WithHands(type, kind, isFaded ? R"(, "distanceSoundVolumeController": ".")" : ""));
            club.Drag("It", "Hands");
            EXPECT_EQ(RealClub::IsHeard(sound), isFaded);
            club.Get<ActivityTaker>("Hands").ResetAllActivities();
            club.Run(0.1);
            EXPECT_FALSE(RealClub::IsHeard(sound));
        }
}

TEST(Apparatus, AWeightLeavesItsShadowAndThuds) {
    Club club(WithHands("SportInventarActivity", "WEIGHT", R"(, "shadowHider": ".")"));
    const Object& shadow = club["Shadow"];
    club.Press("It");
    EXPECT_FALSE(shadow.IsActive());
    club.Move(club.Point({6, 0}));
    club.Release();
    EXPECT_TRUE(shadow.IsActive());
    EXPECT_TRUE(RealClub::IsHeard("SFX_weight_drop"));
}

} // namespace
} // namespace Location::SportClub
