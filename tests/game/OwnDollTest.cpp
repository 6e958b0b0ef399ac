#include "RealClub.h"

namespace Location {
namespace {

/// What is seen of her hair and clothes; hats make room for what the game puts on her.
std::set<std::string> Looks(const Object& doll) {
    std::set<std::string> looks = RealClub::PicturesOf(doll);
    std::erase_if(looks, [](const std::string& picture) {
        return std::ranges::none_of(std::array{"hair/", "outfits/", "shoes/"}, [&](const char* part) {
            return picture.find(part) != std::string::npos;
        });
    });
    return looks;
}

struct Way {
    LocationType club;
    const char *entrance, *scene, *doll;
};

struct OwnDoll : testing::TestWithParam<std::tuple<Way, Character>> {};

TEST_P(OwnDoll, IsSheWhoPlays) {
    const auto& [way, who] = GetParam();
    RealClub club(way.club);
    PersonageController& ana = club.Bring(way.entrance, who);
    const auto looks = Looks(*ana.object);
    ASSERT_FALSE(looks.empty());
    ASSERT_TRUE(club.EnterGame(ana, way.entrance, way.scene));
    EXPECT_EQ(Looks(club[way.doll]), looks);
    const Ref<Object> pictures = World::FindObject("/Gallery/Pictures/Content");
    if (!pictures) return;
    club.Tap(*pictures->Children().front());
    ASSERT_TRUE(club.RunUntilScene("NumbersPainting"));
    EXPECT_EQ(Looks(club["/Painter"]), looks);
}

INSTANTIATE_TEST_SUITE_P(
    All, OwnDoll,
    testing::Combine(
        testing::Values(Way{LocationType::DANCE_CLUB, "/Zones/Deck/Entrance", "DJGame", "/Dj"},
                        Way{LocationType::DRAW_CLUB, "/Zones/Atelier/Entrance", "FreePainting", "/Painter"},
                        Way{LocationType::DRAW_CLUB, "/Zones/Workshop/Entrance",
                            "NumbersPainting_SelectPicture", "/Quay/Painter"},
                        Way{LocationType::DRAW_CLUB, "/Zones/Paper/Entrance", "Scrapbooking", "/Doll"}),
        testing::Values(Character::Avatar, Character::Mona)),
    [](const auto& test) {
        return Text(std::get<Way>(test.param).scene, Engine::EnumName(std::get<Character>(test.param)));
    });

} // namespace
} // namespace Location
