#include "Play.h"

#include "framework/scenes/SceneLoader.h"
#include "location/core/scene/ClubLessons.h"

using namespace Engine;

namespace {

/// A game, and what she taps in it before she wants to leave.
struct Visit {
    const char *scene, *first = nullptr, *back = "/Frame/Exit/Safe/Back";
};

void PrintTo(const Visit& visit, std::ostream* out) { *out << visit.scene; }

class TapsOnBack : public testing::TestWithParam<Visit> {
protected:
    /// The scene in which she is after so many presses, each 1 s after the last one.
    static std::string LeadTo(int presses, double seconds) {
        Opening opening{.scene = GetParam().scene};
        for (const char* lesson : Location::ClubLessons::all) opening.store.emplace_back(lesson, 1);
        Play game(opening);
        if (GetParam().first) game.Touch(GetParam().first);
        const Spot back = game.InView(GetParam().back);
        for (int i = 0; i < presses; ++i) {
            game.Press(back);
            game.Run(seconds);
            game.Release();
            game.Run(1);
        }
        game.RunUntil([] { return !KOZ::SceneLoader::IsLoadingLevel(); });
        return KOZ::SceneLoader::GetCurrentSceneName();
    }
};

} // namespace

/// At the same place there is the club's way out.
TEST_P(TapsOnBack, LeadWhereOneLeads) {
    const std::string expected = LeadTo(1, 0.1);
    EXPECT_EQ(LeadTo(3, 0.1), expected);
    EXPECT_EQ(LeadTo(3, 1), expected) << "by long presses";
}

INSTANTIATE_TEST_SUITE_P(Games, TapsOnBack,
                         testing::Values(Visit{"Bowling"}, Visit{"ColorsInOrder"}, Visit{"ColorsInOrder2"},
                                         Visit{"DJGame"}, Visit{"DanceBattle"}, Visit{"Drums"},
                                         Visit{"FindTheDoll"}, Visit{"FreePainting"}, Visit{"Guitar"},
                                         Visit{"Gymnastics"}, Visit{"Hoops"}, Visit{"IceCreamCreation"},
                                         Visit{"MixColors"}, Visit{"MusicVideo", "/Stories/New"},
                                         Visit{"NumbersPainting", nullptr, "/UI/Safe/Back"},
                                         Visit{"NumbersPainting_SelectPicture"}, Visit{"Piano"},
                                         Visit{"RurerEdar_ConnectPair"}, Visit{"Scrapbooking"},
                                         Visit{"Snake"}, Visit{"Soccer"}, Visit{"StackJump"}, Visit{"Tennis"},
                                         Visit{"Trumpet"}, Visit{"Volleyball"}, Visit{"WaterColorSort"},
                                         Visit{"WaterGun"}, Visit{"WaterSlide"}),
                         [](const auto& row) { return std::string(row.param.scene); });
