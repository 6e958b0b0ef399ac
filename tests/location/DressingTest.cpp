#include "RealClub.h"
#include "characters/closet/ItemData.h"
#include "characters/looks/SkinController.h"
#include "engine/device/Preferences.h"
#include "foundation/economy/ContentItem.h"
#include "location/core/scene/ClubLessons.h"

#include <set>

// What becomes of her clothes in the doll maker and in the fitting room.

namespace Location {
namespace {

using Game::Scripts::CharactersModule::Slot;
namespace Preferences = Engine::Preferences;

/// Of the kind that is seen.
void Tap(RealClub& club, const FittingScene::SkinItemButton& thing) {
    thing.GetAbove<Engine::ScrollView>()->Reveal(*Engine::Rectangle::Of(*thing.object));
    club.Touch(thing);
}

/// A club with the dolls who are there from the beginning.
struct FirstDolls : RealClub {
    explicit FirstDolls(const std::string& scene) : RealClub(Visit(scene)) {}

    static Engine::Opening Visit(const std::string& scene) {
        Engine::Opening visit{.scene = scene, .store = {{"ResourceCount-Diamonds", 0}}};
        for (const char* lesson : ClubLessons::all) visit.store.emplace_back(lesson, 1);
        return visit;
    }
};

TEST(FittingRoom, GivesADollBackWhatSheCameInAlsoIfItWasNeverBought) {
    const std::pair<const char*, const char*> rooms[] = {{"SportClubLocation", "/Zones/Fitting/Entrance"},
                                                         {"RurerEdarLocation", "/Zones/Dressing/Entrance"}};
    std::set<std::string> takenBack;
    for (const auto& [scene, entrance] : rooms) {
        FirstDolls club(scene);
        for (size_t doll = 0; doll < club.Dolls().size(); ++doll) {
            ASSERT_TRUE(club.EnterGame(club.Dolls()[doll], entrance, "FittingScene"));
            club.Run(1);
            auto& closet = *World::Find<ItemData>();
            for (const auto& kind : World::FindAll<Controllers::CategoryButton>()) {
                const auto& things = closet.Items(kind->CategoryToShow());
                const auto own = std::ranges::find_if(things, [&](const auto& thing) {
                    return closet.IsWorn(*thing) && !thing->template Get<Common::ContentItem>()->IsItemFree();
                });
                if (own == things.end()) continue;
                club.Touch(kind);
                const auto other = std::ranges::find_if(things, [&](const auto& thing) {
                    return !closet.IsWorn(*thing) && thing->template Get<Common::ContentItem>()->IsItemFree();
                });
                Tap(club, **other);
                EXPECT_FALSE(closet.IsWorn(**own));
                Tap(club, **own);
                EXPECT_TRUE(closet.IsWorn(**own)) << (*own)->Skin();
                takenBack.insert((*own)->Skin());
            }
            club.Run(10);
            club.Touch("Done");
            ASSERT_TRUE(club.RunUntilScene(scene));
        }
    }
    EXPECT_GE(takenBack.size(), 7u);
}

TEST(FittingRoom, WhoDoesNotComeThereKeepsTheStoreOfAnEarlierVersionAsItWas) {
    const std::string own = "LocationCharactersSkins_SPORT_CLUB", dress = "outfits/green_tracksuit",
                      noah = R"({"CharactersSkins":[{"_id":1,"_name":"Noah","_skinSlots":[{"_slot":2,)"
                             R"("SkinName":"outfits/green_tracksuit"}]}]})";
    RealClub club(LocationType::SPORT_CLUB,
                  {.store = {{own, noah}, {"LocationOnSceneAvatarsSkins_SPORT_CLUB", noah}}});
    ASSERT_EQ(club.Dolls().size(), 1u);
    EXPECT_EQ(club.Dolls()[0]->skinsController->Skin()->GetSkinNameInSlot(Slot::Dress), dress);
    World::Pause(true);
    EXPECT_EQ(Preferences::GetString(own), noah);
    EXPECT_FALSE(Preferences::Has("Content Item - " + dress)) << "only once she comes to change";
}

} // namespace
} // namespace Location
