#include "game/AutoPlayer.h"

#include "RealClub.h"
#include "framework/scenes/SceneLoader.h"
#include "location/Club.h"
#include "location/core/doll/PersonageActivity.h"

using namespace Location;
using KOZ::SceneLoader;

TEST(AutoPlayer, FillsAnEmptyClubAndPlaysWithItsDolls) {
    RealClub club(LocationType::SPORT_CLUB);
    int onPlaces = 0, handed = 0, besideThumb = 0;
    size_t mostDolls = 0;
    Connections links;
    PersonageActivity::onSetOnTaker.Add(&links, [&](TakerType, PersonageController& doll) {
        if (doll.goOnTakerFromRaycast) return;
        ++onPlaces;
        besideThumb += std::ranges::any_of(Engine::Fingers::All(), &Engine::Finger::isResting);
    });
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
            return mostDolls >= 5 && onPlaces >= 5 && handed >= 3 && besideThumb >= 3;
        },
        900);
    EXPECT_GE(mostDolls, 5u);
    EXPECT_GE(onPlaces, 5);
    EXPECT_GE(handed, 3);
    EXPECT_GE(besideThumb, 3) << "one hand holds the tablet, and the other plays on";
}

/// Five minutes of random taps and drags. No doll gets stuck, and nothing is lost.
TEST(Doll, StandsAChildsTouch) {
    Club club(Text(chair, ",", soda));
    std::vector<PersonageController*> dolls;
    for (int i = 0; i < 6; ++i) dolls.push_back(&club.Add(Text("Doll", i), float(i) * 3 - 8));
    AutoPlayer child(5);
    for (int frame = 0; frame < 300 * 60; ++frame) {
        child.Play();
        club.Frame();
        for (PersonageController* doll : dolls)
            if (!doll->object->IsShown()) club.BringBack(*doll);
    }
    Engine::Fingers::ReleaseAll();
    club.Run(30);
    for (PersonageController* doll : dolls) EXPECT_TRUE(club.WalksWithin(*doll, 20)) << doll->object->name;
    EXPECT_LT(Distance(club["Soda"].transform->Position(), Vec3(-5, 0)), 0.01f);
    EXPECT_EQ(Log::Counted().exceptions, 0);
}
