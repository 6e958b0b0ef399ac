#include "RealClub.h"
#include "TemporaryFolder.h"
#include "characters/closet/ItemData.h"
#include "characters/looks/SkinController.h"
#include "engine/device/Preferences.h"
#include "foundation/economy/ContentItem.h"
#include "foundation/records/SaveSystem.h"
#include "location/core/panel/CharactersUI.h"
#include "location/core/scene/ClubLessons.h"

#include <set>

// What becomes of her clothes in the doll maker and in the fitting room.

namespace Location {
namespace {

using Game::Scripts::CharactersModule::Slot;
using OwnDolls = Game::Scripts::SaveModule::SaveSystem::LocationCharactersSkinsSaveSystem;
namespace Preferences = Engine::Preferences;

void Choose(RealClub& club, ItemType kind) { club.Touch(World::Find<ItemData>()->ButtonOf(kind)); }

/// Of the kind that is seen.
void Tap(RealClub& club, const FittingScene::SkinItemButton& thing) {
    thing.GetAbove<Engine::ScrollView>()->Reveal(*Engine::Rectangle::Of(*thing.object));
    club.Touch(thing);
}

void PutOn(RealClub& club, const std::string& hat) {
    Choose(club, ItemType::Hat);
    for (const auto& thing : World::Find<ItemData>()->Items(ItemType::Hat))
        if (thing->Skin() == hat) return Tap(club, *thing);
}

enum class End { Done, BackKey, Quit, KilledInBackground };

/// She gets two calls while she dresses a doll, and goes on; then she ends it in one of these ways.
struct Interrupted : testing::TestWithParam<End> {
    const TemporaryFolder device;

    Interrupted() { SwitchOn(); }
    ~Interrupted() override { Preferences::Open(); }

    void SwitchOn() { Preferences::Open(device / "store.db"); }
    static void GetCalls(RealClub& club) {
        for (int call = 0; call < 2; ++call) {
            World::Pause(true);
            World::Pause(false);
            club.Run(0.5);
        }
    }
    static void EndIt(RealClub& club) {
        switch (GetParam()) {
        case End::Done:
            return club.Touch("Done");
        case End::BackKey:
            Engine::Keys::Press(Engine::Keys::back);
            club.Frame();
            Engine::Keys::Release(Engine::Keys::back);
            return club.Frame();
        case End::Quit:
            return World::Quit();
        case End::KilledInBackground:
            World::Pause(true);
            Preferences::Open(); // what is saved later doesn't reach the device
        }
    }
};

TEST_P(Interrupted, ADollInTheMakerIsThereOnceAsSheWasLast) {
    {
        RealClub club(LocationType::SPORT_CLUB, {.keepsStore = true});
        club.Touch("/Club/UI/Toggle");
        club.Touch("/Club/UI/Strip/Dolls/View/Content/New");
        club.Run(1.2);
        PutOn(club, "hats/red_cap");
        GetCalls(club);
        EXPECT_EQ(club.Get<Engine::InputField>("Field").GetText(), "") << "she may want to type one";
        PutOn(club, "hats/blue_beret");
        EndIt(club);
    }
    SwitchOn();
    RealClub club(LocationType::SPORT_CLUB, {.keepsStore = true});
    const auto dolls = OwnDolls::Load().CharactersSkins;
    ASSERT_EQ(dolls.size(), 1u);
    EXPECT_EQ(dolls[0]->GetSkinNameInSlot(Slot::Hat), "hats/blue_beret");
    EXPECT_GE(dolls[0]->Name().size(), 3u);
    EXPECT_EQ(std::ranges::count(World::Find<Game::BottomPanel::LoadDollManager>()->characters,
                                 Character::Avatar, [](const auto& card) { return card->Character; }),
              1);
}

TEST_P(Interrupted, ADollComesFromTheFittingRoomInWhatSheWoreLast) {
    {
        RealClub club(LocationType::SPORT_CLUB, {.keepsStore = true});
        ASSERT_TRUE(club.EnterGame("/Zones/Fitting/Entrance", "FittingScene"));
        club.Run(10);
        PutOn(club, "hats/red_cap");
        GetCalls(club);
        PutOn(club, "hats/blue_beret");
        EndIt(club);
    }
    SwitchOn();
    RealClub club(LocationType::SPORT_CLUB, {.keepsStore = true});
    EXPECT_EQ(OwnDolls::Load().CharactersSkins.size(), 1u);
    ASSERT_EQ(club.Dolls().size(), 1u);
    EXPECT_EQ(club.Dolls()[0]->skinsController->Skin()->GetSkinNameInSlot(Slot::Hat), "hats/blue_beret");
}

INSTANTIATE_TEST_SUITE_P(By, Interrupted,
                         testing::Values(End::Done, End::BackKey, End::Quit, End::KilledInBackground),
                         [](const auto& end) { return Engine::EnumName(end.param); });

TEST(FittingRoom, KeepsNobodyWhenItWasOpenedByItself) {
    Engine::Play room({.scene = "FittingScene", .club = "SPORT_CLUB"});
    World::Pause(true);
    EXPECT_TRUE(OwnDolls::Load(LocationType::SPORT_CLUB).CharactersSkins.empty());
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
