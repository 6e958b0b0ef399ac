#include "game/AutoPlayer.h"

#include "RealClub.h"
#include "framework/scenes/SceneLoader.h"
#include "location/core/doll/PersonageActivity.h"

using namespace Location;
using KOZ::SceneLoader;

TEST(AutoPlayer, FillsAnEmptyClubAndPlaysWithItsDolls) {
    RealClub club(LocationType::SPORT_CLUB);
    int onPlaces = 0, handed = 0;
    size_t mostDolls = 0;
    Connections links;
    PersonageActivity::onSetOnTaker.Add(
        &links, [&](TakerType, PersonageController& doll) { onPlaces += !doll.goOnTakerFromRaycast; });
    PersonageController::activityTaken.Add(&links, [&](Activity&) { ++handed; });
    AutoPlayer child(1);
    club.RunUntil(
        [&] {
            child.Play();
            if (SceneLoader::IsLoadingLevel()) return false;
            if (SceneLoader::GetCurrentScene() == KOZ::Scenes::SportClubLocation)
                mostDolls = std::max(mostDolls, club.Dolls().size());
            else
                SceneLoader::SwitchToScene(KOZ::Scenes::SportClubLocation);
            return mostDolls >= 5 && onPlaces >= 5 && handed >= 3;
        },
        900);
    EXPECT_GE(mostDolls, 5u);
    EXPECT_GE(onPlaces, 5);
    EXPECT_GE(handed, 3);
}
